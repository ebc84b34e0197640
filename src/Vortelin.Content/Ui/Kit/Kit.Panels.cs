namespace Vortelin.Content;

public static partial class Kit
{
    public const float CellSize = 120;

    private const float DialogWidth = 660;
    private const float DialogGap = 24;
    private const float HeaderHeight = 124;

    /// <summary>Darkens the screen behind a dialog and keeps the pointer from it.</summary>
    public static Image Dimmer(float alpha = 0.7f) =>
        new Node("Dimmer").Attach(new Image { Color = Palette.Night.SetAlpha(alpha) }).Fill();

    /// <summary>Covers its parent unseen and keeps the pointer from what lies behind.</summary>
    public static Image Blocker() => Dimmer(0).Named("Blocker");

    /// <summary>The place behind a full screen, whose sky goes on beside it.</summary>
    public static Image Backdrop(Place place = Place.Evening)
    {
        var page = Surface($"Places/Pages/{place}").Fill().Named("Backdrop");
        return page.With(Beside.Sky(page));
    }

    /// <summary>A raised box; like all boxes here, it is a column of its children.</summary>
    public static Node Panel(params Node[] children) => Box("panel", 24, children);

    /// <summary>A sunken box, for what a panel or a dialog presents.</summary>
    public static Node Inset(params Node[] children) => Box("inset", 18, children);

    /// <summary>A light box, for an entry of a list.</summary>
    public static Node Card(params Node[] children) => Box("card", 16, children);

    /// <summary>A card that stands out, such as the player's own row in a ranking.</summary>
    public static Node LitCard(params Node[] children) => Box("litCard", 16, children);

    /// <summary>A box of cream paper, for speech and tips. Write on it with <see cref="Writing"/>.</summary>
    public static Node Paper(params Node[] children) => Box("paper", 24, children);

    /// <summary>The point under a <see cref="Paper"/> that shows who speaks.</summary>
    public static Image PaperTail(float x = 0) => Decoration("paperTail").Size(48, 30).On(Anchor.Bottom, x, -8);

    /// <summary>A bar across the bottom of a screen; a row of its children.</summary>
    public static Node Footer(params Node[] children) =>
        Line(Surface("Ui/Kit/footer"), Axis.Horizontal, DefaultGap, children)
            .Padding(new Edges(24, 24, 24, 20))
            .Named("Footer");

    /// <summary>A banner behind a title.</summary>
    public static Node Ribbon(Label title)
    {
        // The tails grow with a taller ribbon, since stretching would kink them.
        var cloth = Decoration("ribbon");
        cloth.ArtScale = float.PositiveInfinity;
        return Line(cloth, Axis.Horizontal, 0, [title])
            .Padding(new Edges(66, 6, 66, 26))
            .MinSize(400)
            .Height(104)
            .Hug();
    }

    /// <summary>A box in the middle of the screen, as tall as its children.</summary>
    public static Node Dialog(float width, params Node[] children) =>
        Box("dialog", new Edges(36, 40, 36, 46), children).Gap(DialogGap).Width(width).At(Anchor.Center);

    /// <summary>A dialog with its title on a ribbon and, if one is given, a <see cref="CloseButton"/> on its corner.</summary>
    public static Node Dialog(Label title, Button? close, params Node[] children)
    {
        var dialog = Dialog(DialogWidth, children).Padding(new Edges(36, 76, 36, 46));
        dialog.Add(Ribbon(title).Width(510).On(Anchor.Top, 0, -6).Grouped(out var ribbon));
        if (close is null)
        {
            dialog.Attach(new CoveredTitle(ribbon));
            return dialog;
        }
        dialog.Add(close.On(Anchor.TopRight, -31, -18).Grouped(out var corner));
        dialog.Attach(new CoveredTitle(ribbon, corner));
        return dialog;
    }

    public static Node Page(Label title, Button? back, params Node[] children) =>
        Page(Place.Evening, title, back, children);

    /// <summary>A whole screen: a backdrop, a <see cref="Header"/>, and a column of its children in the rest.</summary>
    public static Node Page(Place place, Label title, Button? back, params Node[] children) =>
        Column(
                gap: 0,
                Backdrop(place),
                Header(title, back),
                Column(gap: 20, children).Named("Body").Padding(24).Align(Anchor.Top).Grow()
            )
            .Fill()
            .Named("Page");

    /// <summary>A bar with a title and, if one is given, a <see cref="BackButton"/> at its left.</summary>
    public static Node Header(Label title, Button? back)
    {
        var header = Line(Surface("Ui/Kit/header"), Axis.Horizontal, 0, [title]);
        header.Padding(new Edges(124, 0, 124, 10)).Height(HeaderHeight).Named("Header");
        return back is null ? header : header.With(back.At(Anchor.Left, 20, 5));
    }

    /// <summary>A square frame around an icon, with a count in its corner if a label is given.</summary>
    public static Image Cell(CellFrame frame, Image icon, Label? count = null, float size = CellSize)
    {
        var cell = Cell(frame, size).With(icon.Fill(size * 0.14f));
        return count is null
            ? cell
            : cell.With(count.Align(Anchor.Right).Across(Anchor.Bottom, size * 0.07f, size * 0.11f));
    }

    /// <summary>An empty square frame. Code changes its rarity by giving it another of the <see cref="CellSprites"/>.</summary>
    public static Image Cell(CellFrame frame = CellFrame.Plain, float size = CellSize) =>
        new Node("Cell").Attach(new Image { Sprite = CellSprite(frame), CatchesPointer = false }).Size(size);

    public static Sprite? CellSprite(CellFrame frame) => Art(frame.ToString().ToLowerInvariant() + "Cell");

    /// <summary>The frames by rarity, from common to legendary.</summary>
    public static Sprite[] CellSprites() =>
        [.. Enum.GetValues<CellFrame>().Where(frame => frame != CellFrame.Plain).Select(CellSprite).OfType<Sprite>()];

    /// <summary>A golden outline around its parent, for what is chosen.</summary>
    public static Image Selection() => Decoration("selection").Fill(-7);

    /// <summary>An icon and a number side by side: a price or a reward.</summary>
    public static Node Amount(Image icon, Label number) => Row(gap: 8, icon, number).Named("Amount");

    public static Node Amount(string icon, Label number) => Amount(Icon(icon, number.FontSize * 1.4f), number);

    /// <summary>A dark capsule with an icon over its left end: a balance or a timer.</summary>
    public static Node Counter(Image icon, Label number) =>
        Line(
                Decoration("pill"),
                Axis.Horizontal,
                0,
                [number.Align(Anchor.Right).Grow(), icon.Size(60).On(Anchor.Left, 22)]
            )
            .Padding(new Edges(Left: 60, Right: 20))
            .MinSize(180)
            .Height(54)
            .Hug()
            .Named("Counter");

    public static Node Counter(string icon, Label number) => Counter(Icon(icon), number);

    private static Node Box(string art, Edges padding, Node[] children) =>
        Line(Surface($"Ui/Kit/{art}"), Axis.Vertical, DefaultGap, children).Padding(padding).Named(art);
}
