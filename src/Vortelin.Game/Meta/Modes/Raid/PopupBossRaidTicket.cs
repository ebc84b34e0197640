/*
 * Fills the message popup with a ticket count and a text that a routine rewrites each second until
 * the time is up, when it closes the popup itself.
 */
namespace Vortelin.Game;

/// <summary>Says that today's raids are used up, and counts down to tomorrow's, with which it goes.</summary>
public sealed class PopupBossRaidTicket : PopupMessageController
{
    public required Label _textTicket;

    private Routine? _countdown;

    public void Init2(string strTitle, string strSubmitButton, TimeSpan timeSpan, string ticket, Action callbackClose)
    {
        // The message stays empty here because CountDown writes it.
        Init(strTitle, "", strSubmitButton, _onClose: callbackClose);
        _textTicket.Text = ticket;
        // A second call would otherwise leave two countdowns writing the same text.
        _countdown?.Stop();
        _countdown = StartRoutine(CountDown(DateTimeHelper.Instance.GetTimeNow() + timeSpan));
    }

    public override void Close()
    {
        _countdown?.Stop();
        base.Close();
    }

    private IEnumerator CountDown(DateTime end)
    {
        // Starts above zero so that the text is written at least once, even if the end has already
        // passed. Zero, too, stays on show for a second before the popup closes.
        var left = TimeSpan.MaxValue;
        while (left > TimeSpan.Zero)
        {
            left = TimeSpan.FromSeconds(ShopCounter.SecondsUntil(end));
            textMessage.Text = Loc.Format(
                "BossRaid/ReachAttemptLimit",
                $"{left.Hours:00}",
                $"{left.Minutes:00}",
                $"{left.Seconds:00}"
            );
            yield return Wait.Seconds(1);
        }
        CloseNow();
    }
}
