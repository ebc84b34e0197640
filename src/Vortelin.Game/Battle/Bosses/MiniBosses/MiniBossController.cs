namespace Vortelin.Game;

/// <summary>A mini-boss: it flies in and runs one attack routine beside the usual run.</summary>
public abstract class MiniBossController : ArmedBossController
{
    protected static readonly Vector2 Post = new(0, 3);

    public required BossAnimationEvent animationEvent;

    private Routine? actionAttack;

    protected virtual float EntranceSeconds => 1;

    public override void Run()
    {
        base.Run();
        actionAttack = StartRoutine(DoActionAttack());
    }

    public override void ResetData()
    {
        actionAttack?.Stop();
        animationEvent.ResetState();
        base.ResetData();
    }

    /// <summary>A random point of a line that is four units wide, and higher on the right by twice the rise.</summary>
    protected static Vector2 SpotOnSlant(float height = 3, float rise = 0.5f)
    {
        var along = Rng.Range(-1f, 1f);
        return new(2 * along, height + rise * along);
    }

    /// <summary>Starts a gun, and waits for the end of its shot.</summary>
    protected static Wait FireOut(GunController gun)
    {
        gun.SetUpShot();
        return Wait.While(() => gun.IsShooting);
    }

    /// <summary>The whole fight, from the entrance on.</summary>
    protected abstract IEnumerator DoActionAttack();

    protected virtual IEnumerator Enter()
    {
        yield return DoActionMoveWithDuration(Post, EntranceSeconds);
        Ready();
    }

    /// <summary>Enters, and then takes the attacks in turn for ever.</summary>
    protected IEnumerator FightInTurn(params Func<IEnumerator>[] attacks)
    {
        yield return Enter();
        for (var turn = 0; ; turn++)
            yield return attacks[turn % attacks.Length]();
    }

    /// <summary>As <see cref="FightInTurn"/>, with a break whenever the raid stage's combo time has been spent.</summary>
    protected IEnumerator RaidInTurn(Func<IEnumerator> takeBreak, params Func<IEnumerator>[] attacks)
    {
        yield return Enter();
        var turn = 0;
        yield return RaidCombos(() => attacks[turn++ % attacks.Length](), takeBreak);
    }

    protected IEnumerator BeginBreak(Vector2 spot)
    {
        Trigger("Move");
        return CallWavesAfter(DoActionMoveWithSpeed(spot, RaidRetreatSpeed));
    }

    /// <summary>Hops to a random spot on a slanted line across the field.</summary>
    protected IEnumerator Hop(float seconds) => HopTo(SpotOnSlant(height: 2, rise: 1), seconds);

    protected IEnumerator HopTo(Vector2 spot, float seconds)
    {
        Trigger("Move");
        return DoActionMoveWithDuration(spot, seconds);
    }

    /// <summary>Plays a clip up to the moment at which it shoots.</summary>
    protected IEnumerator WindUp(string trigger)
    {
        animationEvent.ResetState();
        Trigger(trigger);
        yield return animationEvent.WaitUntilActivate();
        animationEvent.ResetState();
    }
}
