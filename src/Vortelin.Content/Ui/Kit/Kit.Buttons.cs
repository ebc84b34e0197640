namespace Vortelin.Content;

public static partial class Kit
{
    private const string ClickSound = "buttonClicked";

    /// <summary>A button with a label, which is its <see cref="Engine.Button.Label"/>, after an icon if one is given.</summary>
    public static Button Button(Tone tone, string? key = null, string? icon = null) =>
        Button(tone, Captioned(Text(key).Sized(34), icon)).Named(key ?? "Button");

    /// <summary>A button around a column of anything, such as a caption over an <see cref="Amount(string, Label)"/>.</summary>
    public static Button Button(Tone tone, Node first, params Node[] more) =>
        Raised(tone, [first, .. more], new Edges(26, 8, 26, 10)).MinSize(200, 100);

    /// <summary>A button for the rows of a list.</summary>
    public static Button SmallButton(Tone tone, string? key = null, string? icon = null) =>
        SmallButton(tone, Captioned(Text(key).Sized(26), icon)).Named(key ?? "Button");

    public static Button SmallButton(Tone tone, Node first, params Node[] more) =>
        Raised(tone, [first, .. more], new Edges(18, 6, 18, 8)).MinSize(150, 76);

    /// <summary>The button that a screen is for, with a second line if a label is given.</summary>
    public static Button BigButton(string? key, Label? subLabel = null)
    {
        var caption = Title(key).Sized(54);
        var button = subLabel is null ? Button(Tone.Main, caption) : Button(Tone.Main, caption, subLabel);
        return button.MinSize(350, 128).Named(key ?? "Button");
    }

    /// <summary>A button that shows a price, under a caption if a key is given.</summary>
    public static Button PriceButton(Tone tone, Image currency, Label price, string? key = null)
    {
        var amount = Amount(currency.Size(price.FontSize * 1.4f), price);
        return key is null ? Button(tone, amount) : Button(tone, Caption(key), amount).Named(key);
    }

    /// <summary>A square button with an icon.</summary>
    public static Button IconButton(string icon, Tone tone = Tone.Quiet, float size = 84) =>
        Raised(tone, [Icon(icon, size * 0.58f)], padding: 0).Size(size, size + 8).Named(Path.GetFileName(icon));

    public static Button CloseButton() => IconButton(UiIcon.Close, Tone.Danger, 76).Named("Close");

    public static Button BackButton() => IconButton(UiIcon.Back, Tone.Info).Named("Back");

    /// <summary>The entry to a feature: a large icon on a tile, with a caption over its lower edge.</summary>
    public static Button TileButton(Image icon, Label caption, float size = 100) =>
        Tappable(Decoration("panel"), icon.Fill(size * 0.13f), caption.On(Anchor.Bottom, 0, -2)).Size(size);

    /// <summary>Makes a stack of anything a button, which shrinks a little while it is pressed.</summary>
    public static Button Tappable(params Node[] children) => Shrinking(new Button(), children);

    /// <summary>An unseen, silent button over its parent: "tap anywhere".</summary>
    public static Button TapArea() => new Node("TapArea").Attach(new Button()).Fill();

    /// <summary>The face of a button. Code changes a button's tone by giving its <see cref="Engine.Button.Image"/> one.</summary>
    public static Sprite? ButtonSprite(Tone tone) => Art(ToneArt(tone, "Face"));

    private static Node Captioned(Label label, string? icon) => icon is null ? label : Amount(icon, label);

    private static Button Raised(Tone tone, Node[] content, Edges padding)
    {
        var face = Decoration(ToneArt(tone, "Face")).Named("Face").Grow();
        var dimFace = Decoration(ToneArt(Tone.Quiet, "Face")).Named("DimFace").Fill();
        dimFace.Enabled = false;
        Line(face, Axis.Vertical, 0, [dimFace, .. content]).Padding(padding);
        var lip = Decoration(ToneArt(tone, "Face")).Named("Lip").Fill(new Edges(Top: RaisedLook.LipHeight));
        var body = Column(gap: 0, lip, face).Padding(new Edges(Bottom: RaisedLook.LipHeight)).Named("Body");

        var node = new Node("Button").With(body).Hug();
        var button = node.Attach(new Button { ClickSound = ClickSound, Image = face });
        node.Attach(new RaisedLook(face, lip, dimFace) { Control = button, Body = body.GetOrAttach<CanvasGroup>() });
        return button;
    }

    private static T Shrinking<T>(T button, Node[] children)
        where T : Button
    {
        var body = Stack(children).Named("Body");
        var node = new Node(typeof(T).Name).With(body);
        node.Attach(button).ClickSound = ClickSound;
        node.Attach(new ShrinkingLook { Control = button, Body = body.GetOrAttach<CanvasGroup>() });
        return button;
    }
}
