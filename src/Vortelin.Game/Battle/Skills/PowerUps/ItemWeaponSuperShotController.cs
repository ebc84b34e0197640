/*
 * Maps the mount's type to one of its own weapon methods and calls it, so the same pickup gives a
 * different weapon to each listed type.
 */
using static Vortelin.Game.IMountInfo.MountType;

namespace Vortelin.Game;

/// <summary>Starts the temporary weapon that belongs to the mount's kind.</summary>
public sealed class ItemWeaponSuperShotController : PowerUpController
{
    public override TypePowerUp typePowerUp => TypePowerUp.SuperShot;

    protected override void Apply(IMountController mount)
    {
        // Counted before the lookup, so a type without a weapon still lengthens the dual-shot run.
        CountDualShot();
        // Only picks the method here; null stands for an unlisted type.
        Action? start = mount.mountDetail.mountType switch
        {
            Brivel_00 => mount.GetItemWeaponFireStorm,
            Brivel_01 => mount.GetItemWeaponFlyingLeaf,
            Brivel_02 => mount.GetItemWeaponIcePierce,
            Brivel_03 => mount.GetItemWeaponHomingLeaf,
            Brivel_04 => mount.GetItemWeaponSchoolFish,
            Brivel_05 => mount.GetItemWeaponTanuki,
            Brivel_06 => mount.GetItemWeaponIceBall,
            Brivel_07 => mount.GetItemWeaponThunderBall,
            Brivel_08 => mount.GetItemWeaponFireAir,
            Brivel_09 => mount.GetItemWeaponThorn,
            _ => null,
        };
        start?.Invoke();
    }
}
