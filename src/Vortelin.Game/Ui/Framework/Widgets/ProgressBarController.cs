namespace Vortelin.Game;

/// <summary>A bar that says how far it is, as "value/maximum", and can fill gradually.</summary>
public sealed class ProgressBarController : Component
{
    private const float FillSeconds = 0.4f;

    public required ProgressBar slider;
    public required Label txtProgress;

    /// <summary>Raised when a gradual fill reaches the maximum.</summary>
    public Action? onReachMaxBar;

    private Tween? filling;

    /// <summary>The value in the text, which may lie beyond the bar's range.</summary>
    public float currentValue { get; private set; }

    public float maxValue
    {
        get => slider.Max;
        set => slider.Max = value;
    }

    public void Init(float min, float max)
    {
        // The lower limit makes way first, so that the two never cross.
        slider.Min = Math.Min(slider.Min, min);
        (slider.Max, slider.Min) = (max, min);
    }

    public void SetValue(float value, bool animated = false)
    {
        filling?.Kill();
        if (animated)
            filling = Tween.Value(currentValue, value, FillSeconds, Fill).Linear().For(this);
        else
            UpdateValue(value);
    }

    /// <summary>Nothing in the game uses it at present.</summary>
    public void ShowTextProgress() => txtProgress.Node.SetActive(true);

    /// <summary>Nothing in the game uses it at present.</summary>
    public void HideTextProgress() => txtProgress.Node.SetActive(false);

    private void Fill(float value)
    {
        if (currentValue < maxValue && value >= maxValue)
            onReachMaxBar?.Invoke();
        UpdateValue(value);
    }

    private void UpdateValue(float value)
    {
        slider.Value = currentValue = value;
        txtProgress.Text = $"{(int)value:N0}/{(int)maxValue:N0}";
    }
}
