/*
 * Gives the interface tests their canvas and the builders that hang boxes, components and
 * scrolling lists on it. Add builds on Box, and List builds on Add: a masked window, a line layout
 * in it, then the buttons.
 */
namespace Vortelin.Tests;

/// <summary>A game with one empty canvas, and short ways to put elements on it.</summary>
public abstract class UiTest : EngineTest
{
    protected static readonly Vector2 Middle = Screen.Size / 2;

    protected UiTest() => Root = Node.Create("Screen").Attach(new Canvas());

    protected Canvas Root { get; }

    /// <summary>
    /// A size left null keeps what a new node has, so a caller can stretch the box afterwards.
    /// </summary>
    protected static UiRect Box(Node parent, float? width = null, float? height = null)
    {
        var rect = parent.AddChild("Box").Rect;
        if (width is not null)
            rect.Width = width.Value;
        if (height is not null)
            rect.Height = height.Value;
        return rect;
    }

    protected static T Add<T>(Node parent, T component, float? width = null, float? height = null)
        where T : Component => Box(parent, width, height).Node.Attach(component);

    /// <summary>A view of 400 by 400 on a line of buttons of that size.</summary>
    protected static ScrollView List(Node parent, Axis axis, int count)
    {
        var isVertical = axis == Axis.Vertical;
        var viewport = Add(parent, new Mask(), 400, 400);
        var content = Add(viewport, new LineLayout(axis)).Rect;
        // The content takes its size from the buttons, so five of them make it 2000 long.
        content.Hugs = true;
        // Pinned at the top left, the content grows away from its start, and offset 0 shows the
        // first button.
        content.Pivot = content.AnchorMin = content.AnchorMax = Anchor.TopLeft;
        for (var i = 0; i < count; i++)
            Add(content, new Button(), 400, 400);
        return viewport.Node.Attach(
            new ScrollView
            {
                Content = content,
                Vertical = isVertical,
                Horizontal = !isVertical,
            }
        );
    }

    protected static void AssertNear(Rect expected, Rect actual)
    {
        // The distances of two opposite corners are added, so a wrong size is caught as well as a
        // wrong place.
        var error = Vector2.Distance(expected.Min, actual.Min) + Vector2.Distance(expected.Max, actual.Max);
        Assert.True(error < 0.02f, $"Expected {expected}, got {actual}.");
    }
}
