namespace Vortelin.Engine;

/// <summary>Cuts its node's children off at the edges of its rectangle, for the eye and for the pointer.</summary>
public sealed class Mask : UiComponent
{
    /// <summary>Over how much of its height, from the upper edge down, they fade in.</summary>
    public float FadeAbove { get; set; }

    /// <summary>Over how much of its height, down to the lower edge, they fade out.</summary>
    public float FadeBelow { get; set; }
}
