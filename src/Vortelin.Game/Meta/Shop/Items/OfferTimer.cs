namespace Vortelin.Game;

/// <summary>Counts down to the end of an offer. Switching it off stops it.</summary>
public sealed class OfferTimer : Component
{
    public required Label txtTime;

    private Routine? countdown;

    public static string FormatOffer(TimeSpan left) =>
        left.Days < 1 ? TimeText.Hours(left) : TimeText.ToTheMinute(left);

    /// <param name="onExpired">Never called from within this call.</param>
    public void Run(DateTime end, Func<TimeSpan, string> format, Action onExpired)
    {
        countdown?.Stop();
        Node.SetActive(true);
        if (Node.IsActive)
            countdown = StartRoutine(CountDown(end, format, onExpired));
    }

    private IEnumerator CountDown(DateTime end, Func<TimeSpan, string> format, Action onExpired)
    {
        while (ShopCounter.SecondsUntil(end) is > 0 and var seconds)
        {
            txtTime.Text = format(TimeSpan.FromSeconds(seconds));
            yield return Wait.Seconds(1);
        }
        yield return null;
        onExpired();
    }
}
