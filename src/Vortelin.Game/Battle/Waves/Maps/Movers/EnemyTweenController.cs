/*
 * Plays a list of tweens from one routine, each after its own delay and, if it asks, after the end
 * of the step before it. Begin raises the immortality and attack events just before a tween is
 * made, and the tween's callbacks raise the later ones. Steps can overlap, so completion comes
 * from counting ended tweens, not from reaching the end of the list.
 */
namespace Vortelin.Game;

/// <summary>A step of an <see cref="EnemyTweenController"/>.</summary>
public sealed class CustomTweenAnim : MoverStep
{
    /// <summary>Starts the movement.</summary>
    public required Func<Tween> _tween;
    public LoopMode _loopMode;

    /// <summary>Otherwise it overlaps the step before it.</summary>
    public bool _waitForPrevious;
}

/// <summary>A mover that plays tweens. It is complete when all of them are.</summary>
public sealed class EnemyTweenController : BaseEnemyBehaviourController
{
    public List<CustomTweenAnim> _listTween = [];

    private readonly List<Tween> running = [];
    private int _countComplete;

    public override void Run() => StartRoutine(PlaySteps());

    public override void ForceStop()
    {
        StopAllRoutines();
        running.ForEach(tween => tween.Kill());
        running.Clear();
    }

    private IEnumerator PlaySteps()
    {
        Tween? previous = null;
        foreach (var step in _listTween)
        {
            if (step._waitForPrevious && previous != null)
                yield return previous.WaitForEnd();
            yield return Wait.Seconds(step._delayPlayTime);

            Begin(step);
            previous = step._tween()
                .Looped(Math.Max(step._countLoop, 1), step._loopMode)
                .OnLoop(() => Perform(step._actionOnCompleteOneLoop))
                .OnComplete(() => TweenComplete(step));
            running.Add(previous);
        }
    }

    private void TweenComplete(CustomTweenAnim step)
    {
        // The completion action is performed only by a step without a loop action, so a step that
        // sets both uses just the loop one.
        if (step._actionOnCompleteOneLoop == ActionEnemyBehaviour.NONE)
            Perform(step._actionOnComplete);
        if (++_countComplete == _listTween.Count)
            Complete();
    }
}
