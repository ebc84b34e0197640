/*
 * Runs a raid's clock in two steps that the caller starts: the countdown, then the finish show.
 * StartCountdown drives Countdown, which rewrites the label and ticks the needle after each wait,
 * brings the clock to the middle for the last ten seconds and then calls onFinished.
 * ShowBossRaidFinish only returns an enumerator, so nothing happens until the caller runs it as a
 * routine.
 */
namespace Vortelin.Game;

/// <summary>The raid's clock, which ends the battle when it runs out, and the show that follows.</summary>
public sealed class UIBossRaidTimerController : Component
{
    private const int FinalSeconds = 10;
    private const float MoveSeconds = 0.75f;
    private const float CornerScale = 0.65f;
    private const float GrowthStep = 0.05f;

    /// <summary>Any larger and the clock would hide the fight.</summary>
    private const float LargestScale = 1.7f;

    public required Label _textClock;
    public required CanvasGroup _panelClock;
    public required ClockController _needle;
    public required Node _targetPos;
    public required Node _targetPosMid;
    public required Image _shadow;
    public required Image _cachedBG;
    public required Node _panelFinish;
    public required string _sfxTick;
    public required string _sfxFinish;

    private Node ClockNode => _panelClock.Node;

    public void Show(int time)
    {
        _textClock.Text = $"{time}";
        ClockNode.SetActive(true);
        _panelClock.TweenAlpha(1, 0.5f).From(0);
    }

    /// <summary>Also stops the countdown.</summary>
    public void Hide()
    {
        // A stopped countdown never reaches its onFinished, so hiding the clock early also cancels
        // that call.
        StopAllRoutines();
        ClockNode.SetActive(false);
    }

    public void ShowShadow() => _shadow.TweenAlpha(0.6f, 0.2f);

    /// <summary>Sends the clock from the middle to its corner.</summary>
    public void RePosition()
    {
        _shadow.TweenAlpha(0, 0.25f);
        // The clock first swells to 1.35 in 0.6 s, then moves and shrinks together in 0.75 s.
        Tween
            .Sequence(ClockNode)
            .Then(ClockNode.TweenScale(1.35f, 0.6f))
            .Then(ClockNode.TweenLocalPosition(_targetPos.LocalPosition, MoveSeconds).Eased(Ease.InQuad))
            .With(ClockNode.TweenScale(CornerScale, MoveSeconds));
    }

    public void StartCountdown(int time, Action onFinished) => StartRoutine(Countdown(time, onFinished));

    /// <summary>Slows the battle to a stop under the finish banner, in real time.</summary>
    public IEnumerator ShowBossRaidFinish()
    {
        AudioManager.FadeMusic(1, to: 0.45f);
        yield return Wait.RealSeconds(0.5f);

        var pace = GamePlayManager.instance.timeScaleManager;
        _cachedBG.TweenAlpha(0.5f, 0.5f).Eased(Ease.InOutQuart).InRealTime();
        pace.TweenTimeScale(Time.Scale, 0, 0.5f);
        yield return Wait.RealSeconds(0.5f);

        // The slowing tween lasts as long as the wait above, so it is stopped first; a last step
        // of it could otherwise overwrite the zero.
        pace.StopTweenTimeScale();
        Time.Scale = 0;
        _panelFinish.SetActive(true);
        _panelFinish.TweenScale(1, 0.75f).From(new Vector2(0.4f)).Eased(Ease.OutBack).InRealTime();
        yield return Wait.RealSeconds(0.25f);

        AudioManager.PlaySound(_sfxFinish);
        yield return Wait.RealSeconds(2.5f);
        pace.Reset();
    }

    private IEnumerator Countdown(int current, Action onFinished)
    {
        var growth = 1f;
        while (current > 0)
        {
            yield return Wait.Seconds(1);
            _textClock.Text = $"{--current}";
            _needle.Tick();
            // Only a count that starts above 10 comes through here: from 10, the first tick
            // already gives 9.
            if (current == FinalSeconds)
            {
                RePosition2();
            }
            else if (current < FinalSeconds)
            {
                // The factor grows and also multiplies the scale already reached, so the growth
                // compounds: from 1, the targets are 1.05, 1.155, 1.33 and 1.59, and from 5
                // seconds left the cap of 1.7 holds.
                growth += GrowthStep;
                ClockNode.TweenScale(Math.Min(ClockNode.Scale.X * growth, LargestScale), 0.15f);
                AudioManager.PlaySound(_sfxTick);
            }
        }
        onFinished();
    }

    private void RePosition2()
    {
        ClockNode.TweenLocalPosition(_targetPosMid.LocalPosition, MoveSeconds);
        ClockNode.TweenScale(1, MoveSeconds);
    }
}
