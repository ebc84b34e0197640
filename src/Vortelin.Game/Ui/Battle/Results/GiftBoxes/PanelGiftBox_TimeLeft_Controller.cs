/*
 * Updates a clock text once a second while enabled, then calls back when the time is up. Install
 * should come before the node is switched on, as enabling starts the count.
 */
namespace Vortelin.Game;

/// <summary>Counts down, while it is switched on, to when gift boxes can be won again.</summary>
public sealed class PanelGiftBox_TimeLeft_Controller : Component
{
    public required ClockController clock;
    public required Label txtTimeLeft;

    private DateTime timeToDate;
    private Action? onFinished;

    private static DateTime Now => DateTimeHelper.Instance.GetTimeNow();

    /// <param name="timeLeft">In seconds.</param>
    public void Install(int timeLeft, Action? onFinished = null) =>
        (timeToDate, this.onFinished) = (Now.AddSeconds(timeLeft), onFinished);

    protected override void OnEnable() => StartRoutine(DoActionShow());

    private IEnumerator DoActionShow()
    {
        while (timeToDate - Now is var span && span > TimeSpan.Zero)
        {
            txtTimeLeft.Text = TimeText.Clock(span);
            clock.Tick();
            yield return Wait.Seconds(1);
        }
        // If no time was left, the loop is skipped but the callback still runs, one yield later.
        yield return null;
        onFinished?.Invoke();
    }
}
