/*
 * Attaches a PlayerManager to the given node and fills in what it spawns and times: the state
 * durations from the "mounts/durations" table, the aura templates and the weapons of its
 * additional gun launcher. The auras are handed over as templates, so their nodes are not put
 * together here.
 */
namespace Vortelin.Content;

public sealed partial class BattleScene
{
    /// <summary>
    /// The four attack auras are one ring in different palettes: Yellow is gold, Purple is violet,
    /// Blue is water and Green is wood. Their templates share one type, so don't count on the
    /// compiler to notice two that are swapped.
    /// </summary>
    private static PlayerManager BuildPlayerManager(Node node) =>
        node.Attach(
            new PlayerManager
            {
                startOffset = new(0, -8),
                timeDurationOfState = Tables.Load<TimeDurationOfMountState>("mounts/durations"),
                auraShotSlowly = new(MountAuras.Slowed),
                auraDoubleScore = new(MountAuras.DoubleScore),
                auraAtkPowerUp_Yellow = new(MountAuras.Yellow),
                auraAtkPowerUp_Purple = new(MountAuras.Purple),
                auraAtkPowerUp_Blue = new(MountAuras.Blue),
                auraAtkPowerUp_Green = new(MountAuras.Green),
                additionalGunLauncher = new()
                {
                    weaponX00 = new(Weapons.DancingSabre),
                    weaponX01 = new(Weapons.MagicalBolts),
                    weaponX02 = new(Weapons.PiercingSword),
                    weaponThunderBall = new(Weapons.ThunderBall),
                    weaponIceBall = new(Weapons.IceBall),
                    weaponIcePierce = new(Weapons.IcePierce),
                    weaponHomingLeaf = new(Weapons.HomingLeaf),
                    weaponThorn = new(Weapons.Thorn),
                    weaponFireStorm = new(Weapons.FireStorm),
                    weaponFireAir = new(Weapons.FireAir),
                    weaponFlyingLeaf = new(Weapons.FlyingLeaf),
                    weaponTanuki = new(Weapons.Tanuki),
                    weaponSchoolFish = new(Weapons.SchoolFish),
                    weaponSpreadShot = new(Weapons.SpreadShot),
                    weaponHomingShot = new(Weapons.HomingShot),
                },
            }
        );
}
