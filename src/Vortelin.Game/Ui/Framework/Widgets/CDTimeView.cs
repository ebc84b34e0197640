namespace Vortelin.Game;

/// <summary>A label that counts down to a time of the game's clock, and pulses red in the last three days.</summary>
public sealed class CDTimeView : Component
{
    private const float PulseSeconds = 0.5f;

    private static readonly TimeSpan AlertSpan = TimeSpan.FromDays(3);

    public required Label txtTimer;
    public Image? icon;
    public Color originColor = Color.White;
    public bool PlayAnimAlert = true;

    /// <summary>Leaves the units out during the last day.</summary>
    public bool NumberOnly;

    /// <summary>With <see cref="NumberOnly"/>, leaves the hours out during the last hour.</summary>
    public bool notShowHour;
    public DateTime EndTime;
    public Action? OnExpired;

    private Routine? countdown;
    private Tween? pulse;

    public bool IsLoaded { get; private set; }

    private TimeSpan Left => EndTime - DateTimeHelper.Instance.GetTimeNow();

    public void Load(DateTime endTime, Action? onExpired = null) =>
        (EndTime, OnExpired, IsLoaded) = (endTime, onExpired, true);

    /// <summary>Starts counting. Switching the view off stops it, so call this again whenever it is shown.</summary>
    public void Play()
    {
        if (!Node.IsActive)
            return;

        if (pulse != null)
        {
            pulse.Kill();
            Tint(originColor);
        }

        if (PlayAnimAlert && Left > TimeSpan.Zero && Left < AlertSpan)
            pulse = Tween.Value(originColor, Color.Red, PulseSeconds, Tint).Linear().Yoyo(Tween.Forever).For(this);
        countdown?.Stop();
        countdown = StartRoutine(CountDown());
    }

    private IEnumerator CountDown()
    {
        while (Left is { TotalSeconds: > 1 } left)
        {
            txtTimer.Text = Format(left);
            yield return Wait.Seconds(1);
        }

        txtTimer.Text = "00:00:00";
        OnExpired?.Invoke();
    }

    private string Format(TimeSpan left) =>
        left switch
        {
            { Days: > 0 } => $"{left.Days}d:{left.Hours}h:{left.Minutes}m",
            _ when !NumberOnly => $"{left.Hours}h:{left.Minutes}m:{left.Seconds}s",
            { Hours: 0 } when notShowHour => $"{left.Minutes}:{left.Seconds}",
            _ => $"{left.Hours}:{left.Minutes}:{left.Seconds}",
        };

    private void Tint(Color color)
    {
        txtTimer.Color = color;
        icon?.Color = color;
    }
}
