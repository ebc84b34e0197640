namespace Vortelin.Content;

/// <summary>
/// Where a chapter's maps, landmark, chest and pack stand on its page of the world map, measured from the middle of the
/// page's lower edge. The road runs through the maps, from the middle of that edge to the middle of the upper one.
/// </summary>
internal sealed record WorldMapRoute(Vector2[] Maps, Vector2 Landmark, Vector2 Box, Vector2 Pack, PathType Road)
{
    /// <summary>Keeps a chapter's name clear of the tiles' captions.</summary>
    private const float SignReach = 95;

    /// <summary>
    /// In the order of the chapters. Whatever is read or tapped stays within 255 of the middle, so that it never
    /// scrolls under the screen's tiles, and leaves the middle free for the cages at both edges.
    /// </summary>
    private static readonly WorldMapRoute[] Routes =
    [
        Curved((-130, 260), (85, 375), (150, 585), (55, 785), (-125, 945)).Past((-145, 680), (158, 990), (170, 225)),
        Curved((150, 260), (0, 410), (-165, 530), (-125, 710), (-170, 900)).Past((145, 900), (152, 530), (-150, 270)),
        Straight((-165, 260), (-165, 450), (-165, 640), (10, 770), (175, 900))
            .Past((130, 540), (-165, 920), (165, 220)),
        Curved((100, 250), (180, 430), (170, 630), (20, 790), (-170, 850)).Past((-110, 580), (154, 930), (-150, 240)),
        Curved((165, 250), (-10, 320), (-175, 430), (70, 550), (175, 700)).Past((-130, 850), (156, 940), (-150, 230)),
        Straight((-170, 250), (60, 350), (60, 540), (180, 695), (180, 880)).Past((-135, 860), (-165, 500), (165, 210)),
        Curved((-175, 240), (175, 325), (-165, 430), (170, 515), (52, 665)).Past((-130, 945), (152, 975), (-170, 648)),
        Curved((150, 240), (175, 425), (-60, 560), (-175, 700), (-165, 890)).Past((125, 905), (-160, 400), (-150, 225)),
        Straight((-60, 250), (-170, 400), (130, 485), (-125, 700), (-175, 900))
            .Past((145, 900), (152, 300), (165, 130)),
        Curved((-40, 240), (-175, 380), (-180, 570), (-110, 760), (80, 880)).Past((110, 650), (-160, 960), (165, 260)),
        Straight((170, 250), (170, 435), (170, 620), (170, 805), (170, 990))
            .Past((-130, 700), (-165, 960), (-150, 330)),
        Curved((-170, 260), (10, 330), (175, 430), (170, 630), (160, 840)).Past((-120, 720), (-165, 990), (165, 240)),
    ];

    /// <summary>The chapter's name stands at the foot of its landmark.</summary>
    public Vector2 Sign => new(Math.Clamp(Landmark.X, -SignReach, SignReach), Landmark.Y - 170);

    public static WorldMapRoute Of(int stage) => Routes[stage % Routes.Length];

    /// <summary>The road's line on a page of this height.</summary>
    public List<Vector2> Trace(float pageHeight, bool endsHere, int steps)
    {
        // The points beyond the edges have the road cross them upright, where it meets the next page's.
        Vector2[] stops =
        [
            Maps[0].SetY(-Maps[0].Y),
            Vector2.Zero,
            .. Maps,
            new(0, pageHeight),
            Maps[^1].SetY(2 * pageHeight - Maps[^1].Y),
        ];
        var line = new Spline(stops, Road);
        var (from, to) = (line.DistanceOfPoint(1), line.DistanceOfPoint(stops.Length - (endsHere ? 3 : 2)));
        return
        [
            .. Enumerable
                .Range(0, steps + 1)
                .Select(step => line.PositionAt(Maths.Lerp(from, to, (float)step / steps))),
        ];
    }

    private static WorldMapRoute Curved(params ReadOnlySpan<(float X, float Y)> maps) =>
        Through(maps, PathType.CatmullRom);

    private static WorldMapRoute Straight(params ReadOnlySpan<(float X, float Y)> maps) =>
        Through(maps, PathType.Linear);

    private static WorldMapRoute Through(ReadOnlySpan<(float X, float Y)> maps, PathType road) =>
        new([.. maps.ToArray().Select(At)], default, default, default, road);

    private WorldMapRoute Past((float, float) landmark, (float, float) box, (float, float) pack) =>
        this with
        {
            Landmark = At(landmark),
            Box = At(box),
            Pack = At(pack),
        };

    private static Vector2 At((float X, float Y) place) => new(place.X, place.Y);
}
