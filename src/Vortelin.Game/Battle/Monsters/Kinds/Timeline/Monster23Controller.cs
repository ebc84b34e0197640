/*
 * Splits a shot in two: StartShot triggers the animation, whose event fires the gun.
 */
namespace Vortelin.Game;

/// <summary>Fires once for each entry of its timeline.</summary>
public sealed class Monster23Controller : TimelineMonster
{
    public required GunController gun;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_23;
    protected override IEnumerable<GunController> OwnGuns => [gun];

    public void StartShot() => Trigger(AnimatorConstants.Shot);

    public void OnAnimationShotEventTriggered() => gun.SetUpShot();

    public override void Retreat()
    {
        base.Retreat();
        // Cuts off a volley that is still running when the monster turns away.
        StopGuns();
    }
}
