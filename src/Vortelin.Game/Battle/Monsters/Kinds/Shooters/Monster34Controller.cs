/*
 * Alternates two shot animations through BeginShot, each with its own event method that fires the
 * gun on that side.
 */
namespace Vortelin.Game;

/// <summary>Fires with its left and its right gun in turn.</summary>
public sealed class Monster34Controller : ShootingMonster
{
    public required GunController gunLeft;
    public required GunController gunRight;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_34;
    protected override IEnumerable<GunController> OwnGuns => [gunLeft, gunRight];

    public void OnShotLeftTriggered() => gunLeft.SetUpShot();

    public void OnShotRightTriggered() => gunRight.SetUpShot();

    /// <summary>
    /// Even counts go left, so each new cycle starts there.
    /// </summary>
    protected override void BeginShot(int count) =>
        Trigger(count % 2 == 0 ? AnimatorConstants.ShotLeft : AnimatorConstants.ShotRight);
}
