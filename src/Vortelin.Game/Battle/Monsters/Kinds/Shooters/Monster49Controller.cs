/*
 * Uses one spiral gun for both hands: BeginShot picks the animation by side, and its event moves
 * the gun to that hand, sets turn and start angle, and fires.
 */
namespace Vortelin.Game;

/// <summary>Sweeps an arc of bullets with the hand on its own side of the field.</summary>
public sealed class Monster49Controller : ShootingMonster
{
    public required GunSpiralController gun;
    public required Node gunHolderOnLeft;
    public required Node gunHolderOnRight;

    private float baseStartAngle;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_49;
    protected override IEnumerable<GunController> OwnGuns => [gun];

    /// <summary>
    /// With a base of 180 and an angleZ of 90, this hand starts at 90 and the right one at 180.
    /// </summary>
    public void OnAnimShotLeftEvent() =>
        SweepFrom(gunHolderOnLeft, GunSpiralController.StyteRotate.counter_Clockwise, baseStartAngle - gun.angleZ);

    public void OnAnimShotRightEvent() =>
        SweepFrom(gunHolderOnRight, GunSpiralController.StyteRotate.clockwise, baseStartAngle);

    protected override void OnCreate()
    {
        base.OnCreate();
        // Kept because SweepFrom overwrites degreeStart with every shot.
        baseStartAngle = gun.degreeStart;
    }

    protected override void BeginShot(int count) =>
        Trigger(Position.X < 0 ? AnimatorConstants.ShotLeft : AnimatorConstants.ShotRight);

    private void SweepFrom(Node hand, GunSpiralController.StyteRotate direction, float startAngle)
    {
        (gun.styteRotate, gun.degreeStart, gun.Position) = (direction, startAngle, hand.Position);
        gun.SetUpShot();
    }
}
