namespace Vortelin.Game;

/// <summary>
/// A passive skill that gives its bonus only under a condition. It watches one gun and the battle, and writes its
/// running value into the host's bonus block.
/// </summary>
internal abstract class GunPassive
{
    private readonly List<Routine> routines = [];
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

    /// <summary>Leaves the battle's events. The gun clears its own callbacks.</summary>
    public void Disarm()
    {
        Unsubscribe();
        StopRoutines();
    }

    /// <summary>The host may gain no bonuses for now.</summary>
    public virtual void OnBonusesStopped() { }

    protected abstract bool IsEnabledBy(CharactorParameterBonus bonus);

    protected abstract void Subscribe();

    protected virtual void Unsubscribe() { }

    protected void Run(IEnumerator routine)
    {
        routines.RemoveAll(static running => !running.IsRunning);
        routines.Add(Gun.StartRoutine(routine));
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

    private static bool IsReady(IGunController gun) =>
        gun.Node.IsActive && gun is { parameterBonusFromHost: not null, canAddParameterBonus: true };
}
