namespace Vortelin.Content;

public static partial class Kit
{
    private const float ListGap = 12;

    /// <summary>Keeps the mask from cutting off outlines and badges.</summary>
    private const float ListMargin = 10;

    /// <summary>A scrolling column. It takes the spare height of a page; in a dialog, give it a height.</summary>
    public static ScrollView List(params Node[] rows) => List(content => new ScrollView { Content = content }, rows);

    /// <summary>A scrolling column driven by a subclass, which <paramref name="create"/> makes for the content.</summary>
    public static T List<T>(Func<UiRect, T> create, params Node[] rows)
        where T : ScrollView => Fading(Scroller(create, Column(ListGap, rows), Axis.Vertical));

    /// <summary>A scrolling grid.</summary>
    public static ScrollView GridList(int columns, Vector2 cell, float gap = ListGap, params Node[] cells) =>
        Fading(
            Scroller(content => new ScrollView { Content = content }, Grid(columns, cell, gap, cells), Axis.Vertical)
        );

    /// <summary>A row that scrolls sideways.</summary>
    public static ScrollView Strip(float height, params Node[] items) =>
        Scroller(content => new ScrollView { Content = content }, Row(ListGap, items), Axis.Horizontal).Height(height);

    /// <summary>Pages side by side, turned by dragging. It takes the spare room unless it is given a size.</summary>
    public static PagedView Pages(params Node[] pages)
    {
        var view = Scroller(content => new ScrollView { Content = content }, Row(gap: 0, pages), Axis.Horizontal);
        view.Content.Node.Padding(0);
        return view.Node.Grow().Named("Pages").Attach(new PagedView { View = view });
    }

    /// <summary>Scrolls any row, column or grid along an axis.</summary>
    public static T Scroller<T>(Func<UiRect, T> create, Node content, Axis axis)
        where T : ScrollView
    {
        var isVertical = axis == Axis.Vertical;
        var start = isVertical ? Anchor.Top : Anchor.Left;
        content.Named("Content").Padding(ListMargin).Align(start).At(start);
        content.Rect.SetAnchors(
            isVertical ? Anchor.TopLeft : Anchor.BottomLeft,
            isVertical ? Anchor.TopRight : Anchor.TopLeft
        );

        var node = Stack(Stack(content).Named("Viewport").Clipped()).Named("List");
        var view = node.Attach(create(content.Rect));
        (view.Horizontal, view.Vertical) = (!isVertical, isVertical);
        if (!isVertical)
            return view;

        var thumb = Patch(Color.White.SetAlpha(0)).Named("Thumb").Size(6, 0).On(Anchor.Right, -2);
        node.Grow().With(thumb).Attach(new ScrollThumb(view, thumb));
        return view;
    }

    private static T Fading<T>(T view)
        where T : ScrollView
    {
        view.Viewport.Node.Attach(new ScrollFade(view));
        return view;
    }

    /// <summary>Says why a list is empty. It floats in the middle of its parent; switch it off while there are rows.</summary>
    public static Node EmptyNote(string key, string icon = UiIcon.StarEmpty) =>
        Column(
                gap: 12,
                Stack(
                        Icon("Title/Scenery/Grove").Size(250, 190).At(Anchor.Bottom),
                        Icon(icon, 120).At(Anchor.Top).Bobbing(7, 2.4f)
                    )
                    .Size(250, 260),
                Body(key).Sized(28)
            )
            .Across(Anchor.Center, margin: 48)
            .Named("EmptyNote");
}
