/*
 * Runs a boss and its two minions as one fight. InstallExtras spawns the pair, Drop brings them
 * down beside the boss, SetUpAttack sets them going, and SetUpDie dismisses them. The boss starts
 * roaming once and goes on through its attacks and pauses, so its attack routines only trigger
 * clips and wait. Guns fire in the OnShot methods, which are there for animation events. In the
 * raid form the same actions run as combos with breaks between them.
 */
namespace Vortelin.Game;

/// <summary>Roams without a stop between two minions, which it sends across the field for as long as both live.</summary>
public class MiniBoss35Controller : RoamingMiniBoss<MiniBoss35Controller.State>
{
    public new enum State
    {
        ShotSpread = 0,
        ShotSpreadAndPursue = 1,
        MinionShot = 2,
    }

    private const float positionY = 3.5f;
    private const float MinionHeight = positionY - 1.5f;
    private const float MinionX = 2.2f;

    public required Guns guns;
    public required ITemplate<Miniboss35MinionController> minionPrefab;
    public float attackSpeedShootSpreadAndPursue = 0.5f;
    public float delayBetweenAttackBehaviors = 2;
    public float minionMoveToOtherSideAndShotDuration = 10;
    public float delayAfterFirstSpreadShootAttack = 0.4f;
    public float delayAfterSecondSpreadShootAttack = 0.7f;

    private Miniboss35MinionController[] _minionControllers = [];
    /// <summary>
    /// Counts the spreads fired so far. It isn't reset between attacks, so the alternation carries
    /// over from one to the next.
    /// </summary>
    private int lastSpreadGunIndex;

    /// <summary>
    /// A range of a single value keeps its roaming at one height, above the minions at 3.5 - 1.5 =
    /// 2.
    /// </summary>
    public MiniBoss35Controller() => positionYRange = new(positionY);

    public override TypeEnemy typeEnemy => TypeEnemy.MiniBoss_35;

    protected override float DropHeight => positionY;

    /// <summary>Which of the two spread guns fires first.</summary>
    protected virtual int FirstSpreadGun => 1;

    public override void InstallExtras()
    {
        base.InstallExtras();
        _minionControllers = [SpawnMinion(-MinionX, order: 0), SpawnMinion(MinionX, order: 10)];
    }

    public override void SetUpDie()
    {
        // The minions go only while the boss still counts as alive, so this has to come before the
        // base call, and a repeated call doesn't dismiss them again.
        if (IsAlive)
            Array.ForEach(_minionControllers, Dismiss);
        base.SetUpDie();
    }

    /// <summary>
    /// Starting from gun 1, the count gives (1 + 0) % 2 = 1, then (1 + 1) % 2 = 0, and so on. The
    /// raid form starts from gun 0.
    /// </summary>
    public void OnShotSpread1AnimEventTriggered() =>
        guns.Spreads[(FirstSpreadGun + lastSpreadGunIndex++) % 2].SetUpShot();

    public void OnShotSpreadAndPursueAnimEventTriggered() => guns.SpreadAndPursue.SetUpShot();

    protected virtual void Dismiss(Miniboss35MinionController minion) => minion.SetUpDie();

    protected override IEnumerator Drop()
    {
        yield return null;
        // These tweens aren't waited for, so the minions come down alongside the boss's own drop.
        foreach (var minion in _minionControllers)
            minion.Node.TweenY(MinionHeight, DropSeconds);
        yield return base.Drop();
    }

    protected override Routine SetUpAttack()
    {
        foreach (var minion in _minionControllers)
            minion.Run();
        return base.SetUpAttack();
    }

    protected override IEnumerator DoAction()
    {
        // DoAction runs again for each action, while the roaming from the last one is still going,
        // so it is started only if it isn't.
        if (!IsRoaming)
            StartMoveAround();
        return base.DoAction();
    }

    protected override IEnumerator Perform(State chosen) =>
        chosen switch
        {
            State.ShotSpread => DoubleSpreads(),
            State.ShotSpreadAndPursue => Volleys("ShotSpreadAndPursue", 2, 4, attackSpeedShootSpreadAndPursue),
            _ => SendMinionsAcross(),
        };

    /// <summary>
    /// One fallen minion is enough to rule out the crossing for the rest of this life, as a dead
    /// minion is hidden. The other two attacks are always allowed.
    /// </summary>
    protected override bool CanPerform(State next) =>
        next != State.MinionShot || _minionControllers.All(minion => minion.Node.IsActive);

    protected override float PauseBefore(State next) => delayBetweenAttackBehaviors;

    /// <summary>
    /// It only waits, so the roaming goes on through the pause.
    /// </summary>
    protected override IEnumerator Pause(float seconds) => WaitForSeconds(seconds);

    /// <summary>It is shown before it is installed, since a gun resets itself when it is first shown.</summary>
    private Miniboss35MinionController SpawnMinion(float x, int order)
    {
        var minion = Spawn(minionPrefab);
        minion.Position = new(x, DropStart);
        minion.Node.SetActive(true);
        minion.Install(hpLevel, atkLevel, order);
        // Ties the minion's bullets to the boss's own clean-up callback, so that they are cleared
        // with it.
        callbackDestroyAll += minion.RemoveBullets;
        return minion;
    }

    private IEnumerator DoubleSpreads()
    {
        for (var pairs = Rng.Range(3, 6); pairs > 0; pairs--)
        {
            // One clip is one spread, so the two triggers of a pair fire both guns, and 3 pairs
            // make 6 spreads.
            Trigger("ShotSpread");
            yield return WaitForSeconds(delayAfterFirstSpreadShootAttack);
            Trigger("ShotSpread");
            yield return WaitForSeconds(delayAfterSecondSpreadShootAttack);
        }
    }

    /// <summary>A crossing ends with its minion, if that falls.</summary>
    private IEnumerator SendMinionsAcross()
    {
        // Converting the array starts both crossings at once, and the wait below lasts until
        // neither is running.
        var crossings = Array.ConvertAll(
            _minionControllers,
            minion => minion.MoveToOtherSideAndShot(minionMoveToOtherSideAndShotDuration)
        );
        yield return Wait.While(() => Array.Exists(crossings, crossing => crossing.IsRunning));
    }

    /// <param name="Spreads">Two, which take turns.</param>
    public sealed record Guns(GunController[] Spreads, GunController SpreadAndPursue);
}

/// <summary>The raid form, whose minions leave without a sound or a coin.</summary>
public sealed class MiniBoss35BossRaidController : MiniBoss35Controller
{
    protected override int FirstSpreadGun => 0;

    /// <summary>
    /// A combo is made up of whole DoAction runs, so a break never cuts an attack short.
    /// </summary>
    protected override IEnumerator AttackRoutine() => RaidCombos(DoAction, SitOutWaves);

    protected override void Dismiss(Miniboss35MinionController minion) => minion.DestroyEnemy();
}

/// <summary>Crosses the field firing when its boss says so, and bursts into bullets when it dies.</summary>
public sealed class Miniboss35MinionController : IBossUnderlingController
{
    private const float ShotInterval = 1.5f;

    public required GunController gun;

    /// <summary>For its burst.</summary>
    public required GunController gunSpread;

    /// <summary>
    /// Bullets must be on the guns' save lists for RemoveBullets to find them later.
    /// </summary>
    public override void InstallExtras() => gun.canAddBulletToSaveList = gunSpread.canAddBulletToSaveList = true;

    public override void SetUpDie()
    {
        // Without this check, a second call during the dying would fire the burst again.
        if (!CanStartDying)
            return;
        JumpToState();
        gunSpread.SetUpShot();
        gunSpread.SetUpStopShot();
        base.SetUpDie();
    }

    public Routine MoveToOtherSideAndShot(float time) => StartRoutine(MoveToOtherSideAndShotRoutine(time));

    public void OnShotAnimEventTriggered() => gun.SetUpShot();

    public void RemoveBullets()
    {
        gun.RemoveAllBulletFromSaveList();
        gunSpread.RemoveAllBulletFromSaveList();
    }

    private IEnumerator MoveToOtherSideAndShotRoutine(float time)
    {
        var shooting = StartRoutine(ShootRoutine());
        // The goal is the mirrored x, so a minion at -2.2 crosses to 2.2, and the next crossing
        // takes it back.
        yield return DoActionMoveWithDuration(Position.SetX(-Position.X), time);
        // ShootRoutine has no end of its own and would go on firing after the crossing.
        shooting.Stop();
    }

    private IEnumerator ShootRoutine()
    {
        while (true)
        {
            // The first shot comes at once. A crossing of 10 seconds has room for about seven, at
            // 0, 1.5, 3 and so on up to 9.
            Trigger("Shot");
            yield return WaitForSeconds(ShotInterval);
        }
    }
}
