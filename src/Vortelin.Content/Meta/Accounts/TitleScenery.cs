using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The evening sky behind the title and the registration: stars, floating islands and drifting clouds.</summary>
public static class TitleScenery
{
    private const string Sheet = "Title/Scenery/";

    private static readonly (float X, float Y, float Size)[] Twinkles =
    [
        (-310, 190, 44),
        (296, 232, 34),
        (-170, 590, 28),
        (330, 520, 40),
        (-338, 500, 30),
        (120, 610, 22),
    ];

    /// <param name="withIslands">False leaves out the far islands, for a screen that has its own at their height.</param>
    public static Node Sky(bool withIslands = true) =>
        Stack(
                Surface(Sheet + "Sky").Fill(),
                Kit.Picture(Sheet + "Stars").At(Anchor.Top),
                Stack([.. Twinkles.Select(Twinkle)]).Fill(),
                Stack(withIslands ? FarIslands() : []).Fill(),
                Drifting(Picture("Cloud", 220, 0.25f).On(Anchor.Center, 0, 30), seconds: 90, startAt: 0.12f),
                Drifting(Picture("Cloud", 320, 0.4f).On(Anchor.Center, 0, -190), seconds: 60, startAt: 0.8f),
                Picture("CloudBank", 1100, 0.5f).At(Anchor.Bottom, 70, 60).Swaying(width: 40, seconds: 14)
            )
            .Fill()
            .Named("Sky");

    /// <summary>The clouds at the foot of the screen, which go in front of whatever stands in the sky.</summary>
    public static Node Clouds() => Picture("CloudBank", 900).At(Anchor.Bottom, 0, -10).Swaying(width: -36, seconds: 10);

    /// <summary>The slowly turning swirl of light that the game is named after.</summary>
    public static Image Vortex(float size)
    {
        var vortex = Picture("Vortex", size).On(Anchor.Center);
        vortex.Node.Attach(new RotateSelf { direction = 1, speed = 9 });
        return vortex;
    }

    public static Image Picture(string name, float width, float alpha = 1)
    {
        var picture = Kit.Picture(Sheet + name).Named(name).Tint(Color.White.SetAlpha(alpha));
        var size = picture.Sprite?.Size ?? Vector2.One;
        return picture.Size(width, width * size.Y / size.X);
    }

    private static Node[] FarIslands() =>
        [
            Picture("Tower", 190, 0.8f).On(Anchor.Center, 290, 150).Bobbing(height: 9, seconds: 5.5f),
            Picture("Grove", 170, 0.7f).On(Anchor.Center, -296, 120).Bobbing(height: 7, seconds: 4.6f),
        ];

    /// <param name="startAt">How far across the screen it is at first, from 0 to 1.</param>
    private static Node Drifting(Node node, float seconds, float startAt)
    {
        const float span = 1120;
        void Place(float progress) =>
            node.Rect.AnchoredPosition = node.Rect.AnchoredPosition with
            {
                X = span * ((progress + startAt) % 1 - 0.5f),
            };
        return node.Playing(_ => new Clip("Drift", seconds).Track(Place, (0, 0), (seconds, 1, Ease.Linear)).Loop());
    }

    private static Node Twinkle((float X, float Y, float Size) star, int index) =>
        Picture("Twinkle", star.Size).On(Anchor.Center, star.X, star.Y).Breathing(0.3f, seconds: 1.8f + 0.45f * index);
}
