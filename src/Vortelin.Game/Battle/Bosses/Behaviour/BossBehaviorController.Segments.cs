namespace Vortelin.Game;

// The segments of the boss's health. At the end of each it reels, pays out, and starts its script afresh.
public sealed partial class BossBehaviorController
{
    /// <summary>In percent of the boss's full health.</summary>
    public List<int> hpSegments = [];

    /// <summary>The seconds of explosions at the end of a segment.</summary>
    public float cancelExploDuration = 0.6f;
    public IBossActionSO? cancelBehavior;
    public string? cancelAnimationName;
    public float cancelWaitTime = 1;

    private List<int> _currentHpSegments = [];

    /// <summary>The highest threshold not yet passed, or -1.</summary>
    public int CurrentHpSegment => _currentHpSegments.Count > 0 ? _currentHpSegments[0] : -1;

    private float SegmentHp => bossController.maxHp * CurrentHpSegment / 100;

    /// <summary>Cuts a loss so that it ends just below the present threshold: no hit passes two.</summary>
    public float LimitToSegment(float hpLost) =>
        CurrentHpSegment > 0 && bossController.hp - hpLost < SegmentHp
            ? Math.Max(0, bossController.hp - SegmentHp + 1)
            : hpLost;

    protected override void OnUpdate()
    {
        if (_isStarted && _currentHpSegments.Count > 0 && bossController.hp <= SegmentHp)
            CancelSegment();
    }

    private void CancelSegment()
    {
        _currentHpSegments.RemoveAt(0);
        Scheduler.Stop(coroutineOwner);
        _isStarted = bossController.canBeDamaged = false;
        HaltUnderlings();
        IBossController.FinishLesserEnemies();
        bossController.ShakeCamera();
        StopAllActions();
        bossController.ComeIntoView();
        DropItemsOnCancel(0);
        if (cancelAnimationName != null)
            bossController.myAnimator?.PlayNow(cancelAnimationName);
        if (cancelExploDuration > 0)
            bossController.StartExplode(bossController.Node, cancelExploDuration, IBossController.ShowerInterval);
        Run(DoContinueBehavior());
    }

    private IEnumerator DoContinueBehavior()
    {
        RunOnUnderlings(underlings.Where(underling => underling.Node.IsActive), cancelUnderlingAction);
        yield return DoActionSequence(cancelBehavior);
        yield return Wait.Seconds(cancelWaitTime);
        bossController.canBeDamaged = true;
        foreach (var underling in underlings)
            underling.canBeDamaged = true;
        StartBehavior();
    }
}
