namespace Vortelin.Content;

/// <summary>Chainable settings for any element of a screen, be it a node or a component. Each returns the element.</summary>
public static class Placement
{
    extension<T>(T element)
        where T : EngineObject
    {
        /// <summary>Keeps hold of an element in the middle of a declaration.</summary>
        public T As(out T link) => link = element;

        /// <summary>Names the node, for code and walkthroughs that find it by name.</summary>
        public T Named(string name) => Change(element, rect => rect.Node.Name = name);

        /// <summary>Starts switched off.</summary>
        public T Hidden() => Change(element, rect => rect.Node.SetActive(false));

        /// <summary>Adds children.</summary>
        public T With(params Node[] children) => Change(element, rect => rect.Node.Add(children));

        public T Size(float width, float height) => element.Width(width).Height(height);

        public T Size(float side) => element.Size(side, side);

        public T Width(float width) => Change(element, rect => rect.Width = width);

        public T Height(float height) => Change(element, rect => rect.Height = height);

        public T MinSize(float width = 0, float height = 0) =>
            Change(element, rect => rect.MinSize = new Vector2(width, height));

        /// <summary>Takes a share of the spare room along its row or column.</summary>
        public T Grow(float share = 1) => Change(element, rect => rect.Grow = share);

        /// <summary>Is only as large as its content, instead of filling its place.</summary>
        public T Hug() => Change(element, rect => rect.Hugs = true);

        /// <summary>Fills its place, as a button does not by itself.</summary>
        public T Wide() => Change(element, rect => rect.Hugs = false);

        /// <summary>Floats inside its parent against an <see cref="Anchor"/>, moved by x to the right and y up.</summary>
        public T At(Vector2 anchor, float x = 0, float y = 0) => Pin(element, anchor, anchor, new Vector2(x, y));

        /// <summary>Floats with its middle on an <see cref="Anchor"/> of its parent, as a badge does on a corner.</summary>
        public T On(Vector2 anchor, float x = 0, float y = 0) => Pin(element, anchor, Anchor.Center, new Vector2(x, y));

        /// <summary>Floats over the whole of its parent, less a margin.</summary>
        public T Fill(Edges margin = default) => Change(element, rect => rect.Stretch(margin));

        /// <summary>Floats across the width of its parent, against the top, the middle or the bottom.</summary>
        public T Across(Vector2 anchor, float y = 0, float margin = 0) =>
            Change(
                element.At(anchor, 0, y),
                rect =>
                {
                    rect.SetAnchors(anchor.SetX(0), anchor.SetX(1));
                    rect.OffsetMin = rect.OffsetMin.SetX(margin);
                    rect.OffsetMax = rect.OffsetMax.SetX(-margin);
                }
            );

        /// <summary>The room between the edges of a row, column, grid or panel and its children.</summary>
        public T Padding(Edges padding) => Change(element, rect => rect.Node.Require<LayoutGroup>().Padding = padding);

        public T Padding(float horizontal, float vertical) =>
            element.Padding(new Edges(horizontal, vertical, horizontal, vertical));

        /// <summary>The room between the children of a row, column or panel.</summary>
        public T Gap(float gap) => Change(element, rect => rect.Node.Require<LineLayout>().Spacing = gap);

        /// <summary>Gathers a label's text, or a layout's children, at an <see cref="Anchor"/>.</summary>
        public T Align(Vector2 anchor) =>
            Change(
                element,
                rect =>
                {
                    if (rect.Node.Get<Label>() is { } label)
                        label.Alignment = anchor;
                    else
                        rect.Node.Require<LayoutGroup>().Alignment = anchor;
                }
            );

        /// <summary>Cuts its children off at its edges.</summary>
        public T Clipped() => Change(element, rect => rect.Node.Attach(new Mask()));

        public T Rotated(float degrees) => Change(element, rect => rect.Node.LocalRotation = degrees);

        /// <summary>Gives it a group by which it can be faded or disabled as a whole.</summary>
        public T Grouped(out CanvasGroup group)
        {
            group = NodeOf(element).GetOrAttach<CanvasGroup>();
            return element;
        }
    }

    internal static Node NodeOf(EngineObject element) => element as Node ?? ((Component)element).Node;

    private static T Change<T>(T element, Action<UiRect> change)
        where T : EngineObject
    {
        change(NodeOf(element).Rect);
        return element;
    }

    private static T Pin<T>(T element, Vector2 anchor, Vector2 pivot, Vector2 offset)
        where T : EngineObject
    {
        var rect = NodeOf(element).Rect;
        rect.IgnoresLayout = true;
        rect.Hugs = true;
        rect.SetAnchors(anchor, anchor);
        rect.Pivot = pivot;
        rect.AnchoredPosition = offset;
        return element;
    }
}
