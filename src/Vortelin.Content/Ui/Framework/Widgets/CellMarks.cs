using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>
/// The marks of a cell, each in the same place whatever the cell shows: the stars astride its upper edge, and along its foot,
/// from the left, the element or the kind, what is new or locked, and the level or the count. The picture stands clear of them.
/// </summary>
public static class CellMarks
{
    /// <summary>The share of a cell that is its foot.</summary>
    public const float FootShare = 0.28f;

    /// <summary>The share that a picture keeps from the sides.</summary>
    public const float Margin = 0.07f;

    private const float FootMiddle = 0.18f;

    private const float SmallestText = 22;

    /// <summary>A picture between the stars and the foot, for a controller to fill.</summary>
    public static Image Picture(float size, bool hasFoot = true) =>
        Kit.Picture()
            .Wide()
            .Fill(new Edges(size * Margin, size * 0.1f, size * Margin, size * (hasFoot ? FootShare : 0.1f)));

    /// <summary>The dark plate on which the marks of the foot stand.</summary>
    public static Image Foot(float size) =>
        Surface("Ui/Kit/cellFoot").Across(Anchor.Bottom).Height(size * FootShare).Named("Foot");

    public static Label Level(float size) =>
        Caption()
            .Sized(Math.Max(SmallestText, size * 0.18f))
            .Align(Anchor.Right)
            .Height(size * 0.25f)
            .Across(Anchor.Bottom, size * (FootMiddle - 0.125f), size * 0.12f);

    /// <summary>The element's or the kind's icon.</summary>
    public static Image Kind(float size) =>
        Icon(size: size * 0.24f).On(Anchor.BottomLeft, size * 0.19f, size * FootMiddle);

    public static Image Lock(float size) => Icon(UiIcon.Lock, size * 0.24f).On(Anchor.Bottom, 0, size * FootMiddle);

    public static Image New(float size) =>
        Icon(MenuArt.Sheet + "redBadge", size * 0.22f).On(Anchor.Bottom, 0, size * FootMiddle);

    /// <summary>For a controller that shows the first few, with <c>ShowFirst</c>.</summary>
    public static Node Stars(float size, out IReadOnlyList<Node> stars)
    {
        var row = Placed(Widgets.StarRow(out stars, StarSize(size)), size);
        stars.ShowFirst(0);
        return row;
    }

    public static UIStarList StarList(float size) => Placed(Widgets.StarList(StarSize(size)), size);

    private static float StarSize(float cellSize) => cellSize * 0.27f;

    private static T Placed<T>(T row, float size)
        where T : EngineObject => row.Gap(-size * 0.1f).On(Anchor.Top);
}
