namespace Vortelin.Content;

/// <summary>
/// The elements that every screen is made of. Each call builds a loose node; where it returns a component, that
/// stands for its node. See "Screens" in docs/content.md.
/// </summary>
public static partial class Kit
{
    /// <summary>The room between neighbours unless a layout says otherwise.</summary>
    public const float DefaultGap = 16;

    /// <summary>The strip at the top of the menu that the bar of currencies covers.</summary>
    public const float TopBarHeight = 92;

    /// <summary>Makes a node the root of a screen: a canvas of the screen's size.</summary>
    /// <param name="order">Higher is on top. With 0, a screen inside another canvas is drawn as part of that.</param>
    public static Canvas Canvas(Node node, int order = 0) =>
        node.Size(Screen.Width, Screen.Height).At(Anchor.Center).Attach(new Canvas { SortingOrder = order });

    public static Node Row(params Node[] children) => Row(DefaultGap, children);

    public static Node Row(float gap, params Node[] children) => Line(new Node("Row"), Axis.Horizontal, gap, children);

    public static Node Column(params Node[] children) => Column(DefaultGap, children);

    public static Node Column(float gap, params Node[] children) =>
        Line(new Node("Column"), Axis.Vertical, gap, children);

    /// <param name="columns">With 0, as many as fit.</param>
    public static Node Grid(int columns, Vector2 cell, float gap, params Node[] children)
    {
        var node = new Node("Grid");
        node.Attach(
            new GridLayout
            {
                Columns = columns,
                CellSize = cell,
                Spacing = new Vector2(gap),
                Alignment = Anchor.Top,
            }
        );
        return node.With(children);
    }

    /// <summary>Cells that wrap into centred rows, as a handful of rewards do.</summary>
    public static Node Flow(Vector2 cell, float gap, params Node[] children)
    {
        var node = Grid(0, cell, gap, children).Named("Flow");
        node.Require<GridLayout>().AlignsShortRow = true;
        return node;
    }

    /// <summary>Children on top of each other, the last in front. Without any it is a place for code to fill.</summary>
    public static Node Stack(params Node[] children) => new Node("Stack").With(children);

    /// <summary>Takes the spare room of a row or column, pushing its neighbours apart.</summary>
    public static Node Spacer() => new Node("Spacer").Grow();

    /// <summary>A fixed stretch of nothing.</summary>
    public static Node Space(float length) => new Node("Space").Size(length);

    /// <summary>Shows creatures, sprites and particles, which are measured in world units, inside a screen.</summary>
    /// <param name="holder">The node to put them in; its origin is the middle of the stage.</param>
    /// <param name="zoom">At 1 an art pixel is a canvas unit.</param>
    public static Node Stage(out Node holder, float zoom = 1)
    {
        holder = new Node("Holder") { Scale = new Vector2(zoom * Sprite.PixelsPerUnit) };
        return new Node("Stage").With(holder);
    }

    /// <summary>A stage around one world object.</summary>
    public static Node Stage(Node actor)
    {
        var stage = Stage(out var holder);
        holder.Add(actor);
        return stage;
    }

    private static Node Line(Node node, Axis axis, float gap, Node[] children)
    {
        node.Attach(new LineLayout(axis) { Spacing = gap });
        return node.With(children);
    }
}
