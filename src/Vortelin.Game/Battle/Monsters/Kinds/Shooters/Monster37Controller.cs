/*
 * Fires two guns from one animation event, on the shooting cycle of the base class.
 */
namespace Vortelin.Game;

/// <summary>Fires a fan and, silently, a bullet that pursues.</summary>
public sealed class Monster37Controller : ShootingMonster
{
    public required GunController gunSpread;
    public required GunController gunPursue;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_37;
    protected override IEnumerable<GunController> OwnGuns => [gunSpread];

    public override void InstallExtras()
    {
        base.InstallExtras();
        // OwnGuns lists only gunSpread, so this one has to be installed separately.
        InstallGun(gunPursue);
    }

    public void OnAnimShotEvent()
    {
        gunSpread.SetUpShot();
        gunPursue.SetUpShot();
    }
}
