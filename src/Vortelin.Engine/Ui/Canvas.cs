namespace Vortelin.Engine;

/// <summary>
/// Draws the interface below its node, parents first, and offers it to the pointer. The outermost canvas covers the
/// camera's view and measures <see cref="Screen.Size"/>. One inside another is drawn in its turn while its
/// <see cref="Renderer.SortingOrder"/> is 0, and otherwise sorts with the whole scene.
/// </summary>
public sealed partial class Canvas : RendererGroup
{
    private bool wasOutermost;

    public Canvas() => SortingLayer = SortingLayer.UI;

    /// <summary>When false the pointer goes through everything that this canvas draws.</summary>
    public bool TakesInput { get; set; } = true;

    /// <summary>When false an outermost canvas stays where it is put, as a sign in the world does.</summary>
    public bool FollowsCamera { get; set; } = true;

    public UiRect Rect => Node.Rect;

    internal static Matrix3x2 ScreenToWorld => GameLoop.System<CanvasSystem>().ScreenToWorld;

    internal static Matrix3x2 WorldToScreen => Matrix3x2.Invert(ScreenToWorld, out var inverse) ? inverse : default;

    /// <summary>Whether it takes its own place in the drawing order.</summary>
    internal bool SortsItself => SortingOrder != 0 || IsOutermost;

    internal SortKey PlaceInOrder => new(SortingLayer, SortingOrder, Node.WorldDepth, Slot.Key.Serial);

    private bool IsOutermost => Node.Parent?.GetInParents<Canvas>() is null;

    internal void Cover(Rect view)
    {
        IgnoresGroups = SortsItself;
        if (FollowsCamera && IsOutermost)
        {
            wasOutermost = true;
            Rect.Size = Screen.Size;
            var scale = new Vector2(view.Width / Screen.Width) / (Node.Parent?.WorldScale ?? Vector2.One);
            if (Node.Scale != scale)
                Node.Scale = scale;
            Position = view.Center;
        }
        else if (wasOutermost)
        {
            wasOutermost = false;
            Node.Scale = Vector2.One;
            Rect.AnchoredPosition = Vector2.Zero;
        }
    }

    protected override void OnCreate()
    {
        Node.RendererGroup = this;
        Cover(Camera.Main.View);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        GameLoop.System<CanvasSystem>().Add(this);
        GameLoop.System<PointerRouter>();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        GameLoop.System<CanvasSystem>().Remove(this);
        // The creatures and effects on a disabled canvas must vanish with it, not return to the scene.
        Node.RendererGroup = this;
    }

    protected override void OnDestroy() => Node.RendererGroup = null;

    /// <summary>Whether a child has a canvas that is off or sorts itself, and so is not handled with its parent.</summary>
    private static bool IsApart(Node child) => child.Get<Canvas>() is { Enabled: false } or { SortsItself: true };
}
