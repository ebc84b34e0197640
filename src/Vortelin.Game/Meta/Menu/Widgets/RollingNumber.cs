namespace Vortelin.Game;

/// <summary>An amount that counts up or down to each new value.</summary>
public sealed class RollingNumber : Component
{
    private const float RollSeconds = 0.5f;

    public required Label label;

    /// <summary>A larger amount is told in millions.</summary>
    public int largestInFull = int.MaxValue;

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

    private void Show(int amount) =>
        label.Text =
            amount > largestInFull
                ? Loc.Format("Menu/Millions", Math.Floor(amount / 1e5) / 10)
                : StringUtils.FormatNumberCurrency(amount);
}
