namespace Vortelin.Engine;

/// <summary>
/// A component that draws. Renderers are drawn by layer, then by order, then the deepest node first, and at last in
/// the order in which they were enabled. A subclass that overrides the enable hooks must call these.
/// </summary>
public abstract class Renderer : Component
{
    internal RenderSlot Slot;

    public SortingLayer SortingLayer { get; set; }

    /// <summary>Within a layer, a higher order is drawn on top.</summary>
    public int SortingOrder { get; set; }

    public Color Color { get; set; } = Color.White;

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.SetAlpha(value);
    }

    /// <inheritdoc cref="Paint.FlashAmount"/>
    public float FlashAmount { get; set; }

    public Color FlashColor { get; set; } = Color.White;

    /// <inheritdoc cref="Paint.Additive"/>
    public bool Additive { get; set; }

    /// <summary>The nearest enabled group on this node or above it, which draws this renderer in the scene's place.</summary>
    public RendererGroup? Group
    {
        get
        {
            if (IgnoresGroups)
                return null;
            for (var node = Node; node is not null; node = node.Parent)
            {
                if (node.RendererGroup is { } group && !ReferenceEquals(group, this))
                    return group;
            }
            return null;
        }
    }

    /// <summary>Sorts with the whole scene even when there is a group above it.</summary>
    public bool IgnoresGroups { get; set; }

    protected Paint Paint =>
        new(Color)
        {
            FlashAmount = FlashAmount,
            FlashColor = FlashColor,
            Additive = Additive,
        };

    /// <summary>Adds this frame's quads. It must not change the game, since without a window it is hardly ever called.</summary>
    public abstract void Draw(DrawList list);

    protected override void OnEnable() => SceneDrawing.Add(this);

    protected override void OnDisable() => SceneDrawing.Remove(this);
}
