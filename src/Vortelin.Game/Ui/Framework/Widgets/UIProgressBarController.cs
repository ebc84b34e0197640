namespace Vortelin.Game;

/// <summary>The bar of the mount and pet screens, filled from the left.</summary>
public sealed class UIProgressBarController : Component
{
    public required Image imageFill;

    /// <summary>Held between 0 and 1. Progress towards a goal of nothing shows as empty.</summary>
    public float fillAmount
    {
        get => imageFill.FillAmount;
        set => imageFill.FillAmount = float.IsNaN(value) ? 0 : Maths.Clamp01(value);
    }
}
