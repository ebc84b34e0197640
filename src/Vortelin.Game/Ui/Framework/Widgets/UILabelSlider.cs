namespace Vortelin.Game;

/// <summary>A slider with its value written beside it. The owner answers each change with a <see cref="Refresh"/>.</summary>
public sealed class UILabelSlider : Component
{
    public required Slider slider;
    public required Label textValue;

    /// <summary>The value shown for each unit of the slider.</summary>
    public float valuePerUnit = 10;
    public string pattern = "{0}%";
    public Action<float>? callbackOnChangeValue;
    public Action<bool>? callbackOnClickToggleButton;

    private bool isRefreshing;

    public float totalValue { get; private set; }

    public float GetTotalValue(float sliderValue) => valuePerUnit * sliderValue;

    public void OnChangeValue(float sliderValue) => callbackOnChangeValue?.Invoke(GetTotalValue(sliderValue));

    public void OnClickToggleButton(bool isOn)
    {
        callbackOnClickToggleButton?.Invoke(isOn);
        Refresh();
    }

    /// <summary>Moves the slider and the text to a value, or back to the last one.</summary>
    public void Refresh(float? newTotalValue = null)
    {
        // Moving the slider tells the owner, who answers with a refresh.
        if (isRefreshing)
            return;

        isRefreshing = true;
        totalValue = newTotalValue ?? totalValue;
        slider.Value = totalValue / valuePerUnit;
        textValue.Text = string.Format(pattern, totalValue);
        isRefreshing = false;
    }

    protected override void OnCreate() => slider.Changed += OnChangeValue;
}
