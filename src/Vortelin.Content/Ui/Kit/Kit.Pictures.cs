namespace Vortelin.Content;

public static partial class Kit
{
    private const float RaysDegreesPerSecond = -18;

    /// <summary>A sprite fitted into a square. Without a path it is empty until code gives it a sprite.</summary>
    public static Image Icon(string? path = null, float size = 56)
    {
        var icon = Picture(path).Size(size).Named("Icon");
        if (path == UiIcon.Video)
            icon.Node.Attach(new VideoIcon { image = icon, spriteWhenSpared = Sprite.Load(UiIcon.Gift) });
        return icon;
    }

    /// <summary>A sprite at its own size, or fitted into the size it is given.</summary>
    public static Image Picture(string? path = null)
    {
        var sprite = path is null ? null : Sprite.Load(path);
        return new Node("Picture")
            .Attach(
                new Image
                {
                    Sprite = sprite,
                    KeepAspect = true,
                    CatchesPointer = false,
                }
            )
            .Hug();
    }

    /// <summary>A sprite stretched over its place, in nine slices if it has a border. It stops the pointer.</summary>
    public static Image Surface(string path) => new Node("Surface").Attach(new Image { Sprite = Sprite.Load(path) });

    /// <summary>A rounded patch of flat colour.</summary>
    public static Image Patch(Color color) => Decoration("rounded").Tint(color);

    /// <summary>A white disc to tint; with <see cref="Image.FillAmount"/> it is a pie that fills clockwise.</summary>
    public static Image Disc(float size) => Dial("circle", size);

    /// <summary>A white ring to tint; with <see cref="Image.FillAmount"/> it closes clockwise.</summary>
    public static Image Ring(float size) => Dial("ring", size);

    /// <summary>A faint line between the parts of a column.</summary>
    public static Image Divider() => Patch(Color.White.SetAlpha(0.14f)).Height(4).Named("Divider");

    /// <summary>A soft light, floating in the middle of its parent. Put it before what it is to shine behind.</summary>
    public static Image Glow(float size, Color? color = null) =>
        Decoration("glow").Tint(color ?? Palette.Gold).Size(size).On(Anchor.Center);

    /// <summary>Slowly turning rays, floating in the middle of their parent, to go behind a prize.</summary>
    public static Image Rays(float size, Color? color = null)
    {
        var rays = Decoration("rays").Tint(color ?? Palette.Gold).Size(size).On(Anchor.Center);
        rays.Node.Attach(new RotateSelf { direction = 1, speed = RaysDegreesPerSecond });
        return rays;
    }

    /// <summary>A row of stars, of which the first few are lit. Its children are the stars' images.</summary>
    public static Node Stars(int count, int lit, float size = 44)
    {
        var stars = Enumerable.Range(0, count).Select(i => Icon(i < lit ? UiIcon.Star : UiIcon.StarEmpty, size).Node);
        return Row(gap: 2, [.. stars]).Named("Stars").Hug();
    }

    /// <summary>One of the dots under a paged view.</summary>
    public static Image Dot(bool isLit = false) =>
        Decoration("dot").Tint(isLit ? Palette.Gold : Palette.Muted).Size(24);

    /// <summary>A red notice on the top right corner of its parent, with a count or an exclamation mark.</summary>
    public static Node Badge(Label? count = null) =>
        Line(
                Decoration("badge").Node.On(Anchor.TopRight, -10, -8).Named("Badge"),
                Axis.Horizontal,
                0,
                [count ?? Caption().Showing("!")]
            )
            .Padding(9, 0)
            .MinSize(40)
            .Height(40);

    /// <summary>A small coloured tag for a word such as "New".</summary>
    public static Node Tag(Tone tone, Label text)
    {
        var tag = Decoration(ToneArt(tone, "Face"));
        tag.ArtScale = 0.6f;
        return Line(tag, Axis.Horizontal, 0, [text]).Padding(14, 0).Height(42).Hug().Named("Tag");
    }

    /// <summary>A sprite of the kit's own sheet, assets/art/Ui/Kit.svg.</summary>
    public static Sprite? Art(string name) => Sprite.Load($"Ui/Kit/{name}");

    private static string ToneArt(Tone tone, string piece) => tone.ToString().ToLowerInvariant() + piece;

    private static Image Decoration(string art) =>
        new Node(art).Attach(new Image { Sprite = Art(art), CatchesPointer = false });

    private static Image Dial(string art, float size)
    {
        var dial = Decoration(art).Size(size);
        dial.FillMethod = FillMethod.Clockwise;
        return dial;
    }
}
