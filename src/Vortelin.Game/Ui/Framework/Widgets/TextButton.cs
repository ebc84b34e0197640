namespace Vortelin.Game;

/// <summary>Rolls the amount on a button, such as a price, from one value to the next.</summary>
public sealed class TextButton : Component
{
    private const float RollSeconds = 0.3f;

    public required Button button;
    public required Label textValue;

    private int? currentValue;

    public void SetTextCurrency(int newValue, bool tween = false)
    {
        Tween.KillAll(textValue);
        if (tween && currentValue is { } shown)
            Tween.Count(shown, newValue, RollSeconds, Write).For(textValue);
        else
            Write(newValue);
        currentValue = newValue;
    }

    private void Write(int value) => textValue.Text = StringUtils.FormatNumberCurrency(value);
}
