namespace Vortelin.Game;

/// <summary>Blinks from place to place inside a rectangle, and can't be hurt or pushed on the way.</summary>
public abstract class MonsterMoveWithTeleportController : IMonsterController
{
    private const float AbsenceSeconds = 0.7f;

    /// <summary>Far out of view, where the monster waits between two places.</summary>
    private static readonly Vector2 defaultPos = new(0, 100);

    public ITemplate? appearEffectPrefab;
    public string? sfxAppear;
    public float xMin;
    public float xMax;
    public float yMin;
    public float yMax;

    private Vector2 arrival;
    private EffectController? effectMove;
    private Routine? handleMove;

    public bool isMoving => handleMove.IsActive;

    protected override bool CanBeKnockedBack => base.CanBeKnockedBack && !isMoving;
    protected override Ease PushEase => Ease.OutQuart;

    public override void Install(int hpLevel, int atkLevel, int index)
    {
        base.Install(hpLevel, atkLevel, index);
        Position = defaultPos;
    }

    public void Move()
    {
        if (!isMoving && state is not (State.retreat or State.die))
            handleMove = StartRoutine(Blink());
    }

    public void stopMove() => handleMove?.Stop();

    public override void Retreat()
    {
        if (isDestroyed || state is State.die or State.retreat)
            return;
        base.Retreat();
        stopMove();
        handleMove = StartRoutine(Vanish());
    }

    public override void SetUpDie()
    {
        // The effect lives no longer than the blink, and may be someone else's after it.
        if (isMoving)
            effectMove.OrNull()?.SelfDestruction();
        stopMove();

        // Poison can finish it while it is away, where nobody could collect what it drops.
        if (CanStartDying && Position == defaultPos)
            Position = arrival;
        base.SetUpDie();
        JumpToState();
    }

    private IEnumerator Blink()
    {
        arrival = new Vector2(Rng.Range(xMin, xMax), Rng.Range(yMin, yMax));
        PlaySound(sfxAppear);
        effectMove = Constant.IsInsideViewPort(arrival)
            ? Battle.effectManager.CreateEffectPoolOfEnemy(appearEffectPrefab, arrival)
            : null;

        canBeDamaged = false;
        knockBackTween?.Kill();
        yield return Play("FadeOut");
        Position = defaultPos;
        yield return Wait.Seconds(animatorSpeed > 0 ? AbsenceSeconds / animatorSpeed : 0.5f);

        (Position, canBeDamaged, effectMove) = (arrival, true, null);
        yield return Play("FadeIn");
    }

    private IEnumerator Vanish()
    {
        effectMove = null;
        yield return Play("FadeOut");
        Position = defaultPos;
        JumpToState();
        LeaveField();
    }

    private IEnumerator Play(string animatorState)
    {
        myAnimator?.SetTrigger(animatorState);
        yield return myAnimator?.WaitForFinish(animatorState);
    }
}
