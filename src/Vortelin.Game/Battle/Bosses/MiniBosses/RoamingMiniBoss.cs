namespace Vortelin.Game;

/// <summary>
/// A mini-boss that drops in, roams the top of the field and switches between behaviours at random, never the same
/// twice running. Its script only plays clips; their events fire the guns.
/// </summary>
/// <typeparam name="TState">Its behaviours.</typeparam>
public abstract class RoamingMiniBoss<TState> : ArmedBossController
    where TState : struct, Enum
{
    protected const float DropStart = 10;
    private const float LandedSeconds = 1;

    public required float moveSpeed;
    public float moveSpeedQuickMultiplier = 4;

    /// <summary>The lowest and the highest that it roams.</summary>
    public Vector2 positionYRange = new(1.5f, 3.5f);
    public float positionXMax = 2;

    private Routine? moveAroundRoutine;
    private TState behavior;

    protected virtual float DropHeight => 3;
    protected virtual float DropSeconds => 0.2f;
    protected virtual TState FirstBehavior => default;
    protected float QuickSpeed => moveSpeed * moveSpeedQuickMultiplier;
    protected bool IsRoaming => moveAroundRoutine.IsActive;

    public override void InstallExtras() => behavior = FirstBehavior;

    public override void SetUpDie()
    {
        if (IsAlive)
            JumpToState();
        base.SetUpDie();
    }

    public void StartMoveAround()
    {
        StopMoveAround();
        moveAroundRoutine = StartRoutine(MoveAroundRoutine());
    }

    public void StopMoveAround() => moveAroundRoutine?.Stop();

    protected abstract IEnumerator Perform(TState chosen);

    /// <summary>The seconds between the last behaviour and this one.</summary>
    protected abstract float PauseBefore(TState next);

    protected virtual bool CanPerform(TState next) => true;

    protected override Routine SetUpIntro() => StartRoutine(IntroRoutine());

    protected override Routine SetUpAttack() => StartRoutine(AttackRoutine());

    protected virtual IEnumerator AttackRoutine()
    {
        while (true)
            yield return DoAction();
    }

    /// <summary>One behaviour, and the pause that leads to the next.</summary>
    protected virtual IEnumerator DoAction()
    {
        yield return Perform(behavior);
        var last = behavior;
        behavior = Rng.Pick(Array.FindAll(Enum.GetValues<TState>(), next => !next.Equals(last) && CanPerform(next)));
        yield return Pause(PauseBefore(behavior));
    }

    protected virtual IEnumerator Pause(float seconds) => Roam(WaitForSeconds(seconds));

    protected virtual IEnumerator Drop()
    {
        yield return Node.TweenPosition(ClearOfHealthBar(new(0, DropHeight)), DropSeconds).WaitForEnd();
    }

    /// <summary>A raid's break, in which it only waits.</summary>
    protected IEnumerator SitOutWaves()
    {
        StopMoveAround();
        yield return CallWavesAfter(DoActionMoveWithSpeed(Perch, RaidRetreatSpeed));
        yield return Wait.While(() => IsOnBreak);
    }

    protected IEnumerator Roam(IEnumerator meanwhile)
    {
        StartMoveAround();
        yield return meanwhile;
        StopMoveAround();
    }

    /// <summary>Starts a clip from the fewest to the most times, so many a second.</summary>
    protected IEnumerator Volleys(string trigger, int fewest, int most, float attackSpeed) =>
        Volleys(() => trigger, fewest, most, attackSpeed);

    protected IEnumerator Volleys(Func<string> pickTrigger, int fewest, int most, float attackSpeed)
    {
        for (var left = Rng.Range(fewest, most + 1); left > 0; left--)
        {
            Trigger(pickTrigger());
            yield return WaitForAttackByAttackSpeed(attackSpeed);
        }
    }

    /// <summary>Plays a clip to its end.</summary>
    protected IEnumerator Play(string trigger)
    {
        Trigger(trigger);
        if (myAnimator != null)
            yield return myAnimator.WaitForFinish(trigger);
    }

    /// <summary>Dashes to the top of its range, above a point.</summary>
    protected IEnumerator DashAbove(float x) => DoActionMoveWithSpeed(new(x, positionYRange.Y), QuickSpeed);

    protected float RandomHeight() => Rng.Range(positionYRange.X, positionYRange.Y);

    private IEnumerator IntroRoutine()
    {
        Trigger("Idle");
        yield return Wait.PhysicsStep;
        Position = new(0, DropStart);
        yield return Drop();
        yield return Wait.Seconds(LandedSeconds);
        Ready();
    }

    /// <summary>Each leg crosses to the other half of the field.</summary>
    private IEnumerator MoveAroundRoutine()
    {
        while (true)
        {
            var x = Rng.Range(Position.X < 0 ? 0 : -positionXMax, Position.X > 0 ? 0 : positionXMax);
            yield return DoActionMoveWithSpeed(new(x, RandomHeight()), moveSpeed);
        }
    }
}
