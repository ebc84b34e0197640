/*
 * Chooses among three behaviours through its base class, starting with the swarm. Perform plays
 * clips, and their events call the OnShot methods that start the guns. Between behaviours it roams
 * for the same time whatever comes next.
 */
namespace Vortelin.Game;

/// <summary>Launches a swarm of small minions from the top, a few big ones, or volleys from its middle.</summary>
public sealed class MiniBoss39Controller : RoamingMiniBoss<MiniBoss39Controller.State>
{
    public new enum State
    {
        ShotAtMiddle = 0,
        ShotBigMinion = 1,
        ShotSmallMinion = 2,
    }

    private const int MiddleVolleys = 2;

    public required GunController _gunMiddle;
    public required GunController _gunBig;
    public required GunController _gunSmall;
    public float attackSpeedShootMidle = 1.25f;
    public float attackSpeedShootBigMinion = 1;
    public float delayAfterShootSmallMinion = 2.5f;
    public float delayBetweenAttackBehaviors = 1;

    public override TypeEnemy typeEnemy => TypeEnemy.MiniBoss_39;

    /// <summary>
    /// The base class takes this on installation; its own default would be the enum's zero,
    /// ShotAtMiddle.
    /// </summary>
    protected override State FirstBehavior => State.ShotSmallMinion;

    public void OnShotMiddleAnimEventTriggered() => _gunMiddle.SetUpShot();

    public void OnShotBigMinionAnimEventTriggered() => _gunBig.SetUpShot();

    public void OnShotSmallMinionAnimEventTriggered() => _gunSmall.SetUpShot();

    /// <summary>
    /// The upper bound of the whole-number range is left out, so there are 2 or 3 big minions.
    /// </summary>
    protected override IEnumerator Perform(State chosen) =>
        chosen switch
        {
            State.ShotAtMiddle => ShootAndRoam("ShotMiddle", MiddleVolleys, attackSpeedShootMidle),
            State.ShotBigMinion => ShootAndRoam("ShotBigMinion", Rng.Range(2, 4), attackSpeedShootBigMinion),
            _ => LaunchSwarm(),
        };

    protected override float PauseBefore(State next) => delayBetweenAttackBehaviors;

    private IEnumerator LaunchSwarm()
    {
        // It goes to the middle at the top of its range, (0, 3.5) by default, before the clip
        // starts.
        yield return DoActionMoveWithSpeed(new(0, positionYRange.Y), moveSpeed);
        yield return Play("ShotSmallMinion");
        yield return WaitForSeconds(delayAfterShootSmallMinion);
    }

    private IEnumerator ShootAndRoam(string trigger, int shots, float attackSpeed)
    {
        for (var shot = 0; shot < shots; shot++)
        {
            yield return Play(trigger);
            // It roams only while it waits, and Roam stops it afterwards, so the next clip starts
            // with the boss standing still.
            yield return Roam(WaitForAttackByAttackSpeed(attackSpeed));
        }
    }
}
