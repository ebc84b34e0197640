namespace Vortelin.Engine;

/// <summary>Fades, greys, disables or lets the pointer through everything on and below its node.</summary>
public sealed class CanvasGroup : UiComponent
{
    public float Alpha
    {
        get;
        set => field = Maths.Clamp01(value);
    } = 1;

    /// <summary>From 0 to 1: how far the images and labels lose their colours.</summary>
    public float GreyAmount { get; set; }

    /// <summary>When false the controls below it still catch the pointer, but do nothing.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>When false the pointer reaches what lies behind.</summary>
    public bool BlocksPointer { get; set; } = true;

    /// <summary>What the groups on a node and above it come to.</summary>
    internal static (float Alpha, bool Interactable, bool BlocksPointer) Combined(Node? node)
    {
        var (alpha, interactable, blocks) = (1f, true, true);
        for (; node is not null; node = node.Parent)
        {
            if (node.Get<CanvasGroup>() is not { Enabled: true } group)
                continue;
            alpha *= group.Alpha;
            interactable &= group.Interactable;
            blocks &= group.BlocksPointer;
        }
        return (alpha, interactable, blocks);
    }
}
