namespace Vortelin.Game;

/// <summary>An amount that counts up or down to each new value.</summary>
public sealed class RollingNumber : Component
{
    private const float RollSeconds = 0.5f;

    public required Label label;

    private int? value;

    /// <summary>The first value is shown at once.</summary>
    public void RollTo(int amount)
    {
        if (amount == value)
            return;
        Tween.KillAll(label);
        if (value is { } from)
            Tween.Count(from, amount, RollSeconds, Show).For(label);
        else
            Show(amount);
        value = amount;
    }

    private void Show(int amount) => label.Text = StringUtils.FormatNumberCurrency(amount);
}
