namespace Vortelin.Game;

/// <summary>Fires bullets that burst at the muzzle into rays, which chase the target.</summary>
public sealed class GunShootAndExplodeController : GunPursueController
{
    protected override void Launch(BulletController bullet) =>
        Load(bullet, Position).ShootPet67RaysDirectly(targetLocked);
}
