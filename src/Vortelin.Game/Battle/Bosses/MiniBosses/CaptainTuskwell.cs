/*
 * Switches between roaming volleys of the small gun and a hunt with the big one. Perform turns the
 * chosen state into a routine, which only sets animator triggers and waits. The guns fire in the
 * public OnShot methods, which are there for animation events to call, so a clip without its event
 * would play and shoot nothing.
 */
namespace Vortelin.Game;

/// <summary>Roams behind a stream of small shots, and then hunts its target from above with big ones.</summary>
public sealed class MiniBoss19Controller : RoamingMiniBoss<MiniBoss19Controller.State>
{
    public new enum State
    {
        ShotSmallBullet = 0,
        ShotBigBullet = 1,
    }

    public required GunController gunSmall;
    public required GunController gunBig;
    public float attackSpeedShootSmallBullet = 2.5f;
    public float attackSpeedShootBigBullet = 1;
    public float moveAroundDuration = 2;

    public override TypeEnemy typeEnemy => TypeEnemy.MiniBoss_19;

    public void OnShotSmallBulletAnimEventTriggered() => gunSmall.SetUpShot();

    public void OnShotBigBulletAnimEventTriggered() => gunBig.SetUpShot();

    protected override IEnumerator Perform(State chosen) =>
        chosen == State.ShotSmallBullet ? Roam(Volleys("ShotSmallBullet", 5, 8, attackSpeedShootSmallBullet)) : Hunt();

    protected override float PauseBefore(State next) => moveAroundDuration;

    private IEnumerator Hunt()
    {
        for (var shots = Rng.Range(2, 4); shots > 0; shots--)
        {
            // The target is looked up anew before each dash. Without one it goes to the middle, x
            // = 0, and still shoots.
            yield return DashAbove(transformPlayer?.Position.X ?? 0);
            Trigger("ShotBigBullet");
            yield return WaitForAttackByAttackSpeed(attackSpeedShootBigBullet);
        }
    }
}
