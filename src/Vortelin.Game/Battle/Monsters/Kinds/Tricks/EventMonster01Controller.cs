/*
 * Drives a monster through the states in currentState: Run enters Intro and starts the path, Idle
 * follows once it can be damaged, and a hit while Idle starts the rampage coroutine.
 * DoActionAttack stops the path and alternates dashes with blows, waiting for SetUpSwitchHand to
 * count the strikes of each blow in countAttack. At the end the monster resumes its path, or
 * leaves if Retreat was called meanwhile.
 */
namespace Vortelin.Game;

/// <summary>The monster of live events. It strolls along its path until it is hit, and then goes on a rampage.</summary>
public sealed class EventMonster01Controller : MonsterWithCustomPathController
{
    public enum MyState
    {
        None = 0,
        Intro = 1,
        Idle = 2,
        Retreat = 3,
        Attack = 4,
    }

    private const int BlowsPerRampage = 3;
    private const int StrikesPerBlow = 2;

    /// <summary>How far from the edges of the view its dashes end.</summary>
    private static readonly Vector2 DashMargin = new(1, 1.5f);

    public required GunController angryGun;
    public string? sfxShot;
    public string? sfxMove;
    public string? sfxAngry;
    public float speedWhenAngry = 10;
    public MyState currentState;

    private int countAttack;
    private Routine? actionAttack;

    public override TypeEnemy typeEnemy => TypeEnemy.EventMonster_01;

    public override void InstallExtras() => InstallGun(angryGun, sfxShot);

    public override void Run()
    {
        base.Run();
        Intro();
    }

    public void Intro()
    {
        // A repeated call finds the state already set and can't restart the path; ResetData opens
        // the way again.
        if (currentState != MyState.None)
            return;
        currentState = MyState.Intro;
        StartMove();
        StartRoutine(Scheduler.Delay(Wait.Until(() => canBeDamaged), SetUpIdle));
    }

    public void SetUpIdle()
    {
        // Retreat is left standing, so neither the end of the intro nor that of a rampage can
        // overwrite it.
        if (currentState is MyState.Intro or MyState.Attack)
            currentState = MyState.Idle;
    }

    public void SetUpAttack()
    {
        if (currentState != MyState.Idle || !IsAlive)
            return;
        currentState = MyState.Attack;
        PlaySound(sfxAngry);
        actionAttack = StartRoutine(DoActionAttack());
    }

    public void SetUpShot() => angryGun.SetUpShot();

    /// <summary>Ends a strike. The next is made with the other hand.</summary>
    public void SetUpSwitchHand()
    {
        Node.Scale = Node.Scale.SetX(-Node.Scale.X);
        // The first strike makes the count 1 and triggers another; the second makes it 2, which
        // frees the waiting rampage. Two flips also bring back the facing it began with.
        if (++countAttack < StrikesPerBlow)
            Trigger(AnimatorConstants.Attack);
    }

    public override void SetUpHit(IBulletInfo? bulletInfo, Vector2 posOfHit)
    {
        base.SetUpHit(bulletInfo, posOfHit);
        SetUpAttack();
    }

    public override void SetStatusEffect(IBulletInfo bulletInfo, Vector2 posOfHit) => RollAilments(bulletInfo);

    /// <summary>It can be slowed, but never frozen.</summary>
    public override StatusRoll SetStatusEffectCold(IBulletInfo bulletInfo)
    {
        var shot = bulletInfo.valueDetail;
        if (!bulletInfo.canSlowEnemy || currentColdResistance >= 100)
            return StatusRoll.None;
        if (!Roll(shot.slowChance))
            return StatusRoll.Missed;
        SetUpSlow(shot.timeSlow, GetActuallyPercentSpeedSlow(shot.percentSpeedSlow));
        return StatusRoll.Applied;
    }

    public override void SetUpGravitated(GravityInfo gravityInfo) { }

    /// <summary>A rampage is finished first.</summary>
    public override void Retreat()
    {
        // During Attack only the state changes here; DoActionAttack reads it at its end and calls
        // the base then.
        if (currentState is MyState.Intro or MyState.Idle)
            base.Retreat();
        currentState = MyState.Retreat;
    }

    public override void SetUpDie()
    {
        JumpToState();
        // Ends the dashes and animation triggers before the base begins the death.
        actionAttack?.Stop();
        base.SetUpDie();
    }

    public override void CountTotalEnemiesKilled()
    {
        base.CountTotalEnemiesKilled();
        Tally.numEventMonster01Killed++;
    }

    /// <summary>
    /// A death between two strikes leaves the scale mirrored, which must not carry over into the
    /// next life.
    /// </summary>
    public override void ResetData()
    {
        base.ResetData();
        (Node.Scale, currentState) = (Vector2.One, MyState.None);
    }

    protected override void OnPaceChanged()
    {
        base.OnPaceChanged();
        SlowGuns();
    }

    private static float EitherWay(float least, float most) => Rng.Range(least, most) * (Rng.Range(0, 2) == 0 ? -1 : 1);

    private IEnumerator DoActionAttack()
    {
        splineMove.Stop();
        Trigger(AnimatorConstants.Angry);
        yield return Wait.Seconds(0.2f);
        for (var blow = 0; blow < BlowsPerRampage; blow++)
        {
            yield return DoActionMoveAndWaitAttack();
            yield return DoActionMoveAndWaitAttack();
            // The count still holds 2 from the blow before, which would end the wait below at
            // once.
            countAttack = 0;
            Trigger(AnimatorConstants.Attack);
            yield return Wait.Until(() => countAttack >= StrikesPerBlow);
            Trigger(AnimatorConstants.Angry);
        }
        yield return Wait.Seconds(0.5f);

        Trigger(AnimatorConstants.Idle);
        SetUpIdle();
        if (currentState == MyState.Retreat)
            base.Retreat();
        else
            ResumeMoving();
    }

    /// <summary>One dash, to a point nearby in the upper half of the view.</summary>
    private IEnumerator DoActionMoveAndWaitAttack()
    {
        var (center, reach) = (Camera.Main.Position, Constant.HalfSizeOfCamera() - DashMargin);
        // The lower corner is level with the center: a reach of (4, 6) around (0, 0) gives x from
        // -4 to 4 and y from 0 to 6.
        var room = Rect.FromCorners(center - reach.SetY(0), center + reach);
        var destination = room.Clamp(Position + new Vector2(EitherWay(1, 2.5f), EitherWay(0.5f, 1)));
        PlaySound(sfxMove);
        while (!Constant.V2Equal(Position, destination))
        {
            yield return Wait.PhysicsStep;
            // slowFactor is read at each step, so a slow takes hold in mid-dash. At speed 10 and a
            // step of 0.02 seconds it covers 0.2 units, or 0.1 with a factor of 0.5.
            Position = Vector2.MoveTowards(Position, destination, speedWhenAngry * slowFactor * Time.FixedDelta);
        }
    }
}
