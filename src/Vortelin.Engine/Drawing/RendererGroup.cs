namespace Vortelin.Engine;

/// <summary>A renderer that takes one place in the drawing order and there draws the renderers below its node.</summary>
public abstract class RendererGroup : Renderer
{
    /// <summary>Where the members are to be sorted; null for a group that finds and orders them itself.</summary>
    internal virtual RenderQueue? Members => null;

    protected override void OnEnable()
    {
        base.OnEnable();
        Node.RendererGroup = this;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Node.RendererGroup = null;
    }
}

public sealed partial class Node
{
    internal RendererGroup? RendererGroup { get; set; }
}
