/*
 * Picks among side shots, a roaming spray and a hunt from above. Perform maps the chosen state to
 * a routine, and that routine paces the attack with triggers and waits. The bullets come from the
 * public OnShot methods, which are there for animation events, so trigger names, clips and
 * handlers have to stay matched.
 */
namespace Vortelin.Game;

/// <summary>Fires from either side, sprays all round, and hunts its target from above with big shots.</summary>
public sealed class MiniBoss49Controller : RoamingMiniBoss<MiniBoss49Controller.State>
{
    public new enum State
    {
        ShotLeftAndRight = 0,
        ShotSpreadAround = 1,
        ShotBigBullet = 2,
    }

    public required GunController gunLeft;
    public required GunController gunRight;
    public required GunController gunAround;
    public required GunController gunBig;
    public float attackSpeedShootLeftAndRight = 2.5f;
    public float attackSpeedShootSpreadAround = 2.5f;
    public float attackSpeedShootBigBullet = 2.5f;
    public float delayBetweenAttackBehaviors = 1;

    public override TypeEnemy typeEnemy => TypeEnemy.MiniBoss_49;

    protected override float DropSeconds => 0.75f;

    public void OnShotLeftAnimEventTriggered() => gunLeft.SetUpShot();

    public void OnShotRightAnimEventTriggered() => gunRight.SetUpShot();

    public void OnShotSpreadAroundAnimEventTriggered() => gunAround.SetUpShot();

    public void OnShotBigBulletAnimEventTriggered() => gunBig.SetUpShot();

    protected override IEnumerator Perform(State chosen) =>
        chosen switch
        {
            State.ShotLeftAndRight => SideShots(),
            State.ShotSpreadAround => Roam(Volleys("ShotSpreadAround", 6, 7, attackSpeedShootSpreadAround)),
            _ => Hunt(),
        };

    protected override float PauseBefore(State next) => delayBetweenAttackBehaviors;

    private IEnumerator SideShots()
    {
        for (var shots = Rng.Range(3, 5); shots > 0; shots--)
        {
            // Roaming starts before the wait and stops only after the clip has played, so it is
            // still moving when it shoots. Each shot picks its side afresh, and the same side can
            // come up several times running.
            StartMoveAround();
            yield return WaitForAttackByAttackSpeed(attackSpeedShootLeftAndRight);
            yield return Play(Rng.Value < 0.5f ? "ShotRight" : "ShotLeft");
            StopMoveAround();
        }
    }

    private IEnumerator Hunt()
    {
        // The target is checked before every dash. If it is gone, the hunt ends early with the
        // shots that were left unfired.
        for (var shots = Rng.Range(4, 6); shots > 0 && transformPlayer is { } target; shots--)
        {
            yield return DashAbove(target.Position.X);
            yield return Play("ShotBigBullet");
            yield return WaitForAttackByAttackSpeed(attackSpeedShootBigBullet);
        }
    }
}
