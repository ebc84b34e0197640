using System.Runtime.CompilerServices;

namespace Vortelin.Game;

/// <summary>
/// A passive skill that gives its bonus only under a condition. It watches one gun and the battle, and writes its
/// running value into the host's bonus block.
/// </summary>
internal abstract class GunPassive
{
    private readonly List<Routine> routines = [];
    private readonly Dictionary<Delegate, Delegate> guards = [];
    private (IGunController Gun, CharactorParameterBonus Bonus, CallbackInGamePlay Hub) armedWith;

    protected IGunController Gun => armedWith.Gun;
    protected CharactorParameterBonus Bonus => armedWith.Bonus;
    protected CallbackInGamePlay Hub => armedWith.Hub;

    /// <summary>Events are ignored while the gun is switched off or has lost its bonus block.</summary>
    protected bool IsAwake => Gun.Node.IsActive && Gun.parameterBonusFromHost != null;
    protected bool MayGrow => IsAwake && Gun.canAddParameterBonus;

    /// <summary>
    /// Whether this gun counts the battle's events for its host. All of a host's guns hear of each, and the bonus is one.
    /// </summary>
    protected bool MayCount => MayGrow && Bonus.armedGuns.Find(IsReady) == Gun;

    /// <summary>The passives that a host has, in the order in which they hear of an event.</summary>
    public static IEnumerable<GunPassive> EnabledBy(CharactorParameterBonus bonus)
    {
        GunPassive[] all =
        [
            new MissStreakPassive(),
            new BossFightPassive(),
            new ComboStrikePassive(),
            new SteadyAimPassive(),
            new BerserkPassive(),
            new StatusAfterMissPassive(),
            new BloodThirstPassive(),
            new CrowdPassive(),
            new SkillRushPassive(),
            new SkillStimulantPassive(),
            new SurroundedPassive(),
            new BleedingPassive(),
            new ThirdShotPassive(),
        ];
        return all.Where(passive => passive.IsEnabledBy(bonus));
    }

    public void Arm(IGunController gun, CharactorParameterBonus bonus, CallbackInGamePlay hub)
    {
        armedWith = (gun, bonus, hub);
        Subscribe();
    }

    /// <summary>Leaves the events of the gun and the battle. What has built up stays.</summary>
    public void Disarm()
    {
        Unsubscribe();
        StopRoutines();
    }

    /// <summary>The host may gain no bonuses for now.</summary>
    public virtual void OnBonusesStopped() { }

    /// <summary>The host may gain bonuses again.</summary>
    public virtual void OnBonusesResumed() { }

    /// <summary>Takes what has built up off the host.</summary>
    public virtual void Clear()
    {
        OnBonusesStopped();
        RefreshGuns();
    }

    protected abstract bool IsEnabledBy(CharactorParameterBonus bonus);

    protected abstract void Subscribe();

    protected abstract void Unsubscribe();

    /// <summary>
    /// What to subscribe in place of a handler, and to unsubscribe again. A passive whose handler fails is taken off its
    /// gun, as it would fail at every further event; whoever raised the event goes on.
    /// </summary>
    /// <param name="name">What the log calls the handler.</param>
    protected Action Guarded(Action handler, [CallerArgumentExpression(nameof(handler))] string name = "") =>
        GuardOf(handler, () => Try(static handler => handler(), handler, name));

    /// <inheritdoc cref="Guarded(Action, string)"/>
    protected Action<T> Guarded<T>(Action<T> handler, [CallerArgumentExpression(nameof(handler))] string name = "") =>
        GuardOf<Action<T>>(handler, value => Try(handler, value, name));

    /// <inheritdoc cref="Guarded(Action, string)"/>
    protected Action<T1, T2> Guarded<T1, T2>(
        Action<T1, T2> handler,
        [CallerArgumentExpression(nameof(handler))] string name = ""
    )
    {
        Action<(T1, T2)> ofPair = pair => handler(pair.Item1, pair.Item2);
        return GuardOf<Action<T1, T2>>(handler, (first, second) => Try(ofPair, (first, second), name));
    }

    protected void Run(IEnumerator routine)
    {
        routines.RemoveAll(static running => !running.IsRunning);
        routines.Add(Gun.StartRoutine(routine));
    }

    /// <summary>Starts a passive's only routine again if it has ended, as it does when the gun is switched off.</summary>
    protected void RunAgain(IEnumerator watch)
    {
        if (!routines.Exists(static running => running.IsRunning))
            Run(watch);
    }

    /// <summary>Has every gun of the host take up a change of the bonuses.</summary>
    protected void RefreshGuns()
    {
        foreach (var gun in Bonus.armedGuns)
        {
            gun.SetInfoAgain();
            gun.ApplyAttackSpeedMultiplier();
        }
    }

    protected void StopRoutines()
    {
        foreach (var routine in routines)
            routine.Stop();
        routines.Clear();
    }

    private T GuardOf<T>(T handler, T guard)
        where T : Delegate
    {
        if (!guards.TryGetValue(handler, out var known))
            guards[handler] = known = guard;
        return (T)known;
    }

    private void Try<T>(Action<T> handler, T value, string name)
    {
        try
        {
            handler(value);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{name} had trouble!");
            Gun.Remove(this);
        }
    }

    private static bool IsReady(IGunController gun) =>
        gun.Node.IsActive && gun is { parameterBonusFromHost: not null, canAddParameterBonus: true };
}
