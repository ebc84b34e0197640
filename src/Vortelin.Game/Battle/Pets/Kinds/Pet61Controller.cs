/*
 * Repeats on the nested big-bullet gun the reset, arming and level-up that the base class gives
 * the main gun.
 */
namespace Vortelin.Game;

/// <summary>Boulderbud has a second gun, which its main gun sets off now and then.</summary>
public class Pet61Controller : PlainPetController
{
    public float bigGunDamageMultiplier = 1;

    /// <summary>
    /// The main gun must be a GunNormalSometimeShootBigBulletController, or the cast throws as soon
    /// as the pet is reset or armed.
    /// </summary>
    private IGunController gunWithBigBulletController =>
        ((GunNormalSometimeShootBigBulletController)gunController).gunWithBigBullet;

    public override void ResetData()
    {
        base.ResetData();
        gunWithBigBulletController.ResetData();
    }

    protected override void OnInstallGun()
    {
        base.OnInstallGun();
        Arm(gunWithBigBulletController, bigGunDamageMultiplier);
    }

    protected override void OnLevelUp()
    {
        base.OnLevelUp();
        RaiseLevelOf(gunWithBigBulletController, bigGunDamageMultiplier);
    }
}
