/*
 * Tests how the stats on worn equipment reach the mount in battle. One test installs stats
 * directly and inspects the float fields of the bonus object by reflection; the other dresses the
 * mount's record, restarts the battle and watches damage, extra weapon and ailment. The restart
 * must keep the team, since the dressed record would otherwise not be the one that flies.
 */
using static Vortelin.Game.EquipmentItemStatId;
using static Vortelin.Game.IMountInfo.MountType;

namespace Vortelin.Tests;

public sealed class GearTests : BattleTest
{
    /// <summary>These give a weapon, immunity or an ailment instead, or work outside battles.</summary>
    private static readonly EquipmentItemStatId[] NoBonus =
    [
        ShootDancingSabre,
        ShootMagicalBolts,
        ShootPiercingSword,
        SlowEnemyWhenAttack,
        BurnEnemyWhenAttack,
        PoisonEnemyWhenAttack,
        Immune,
        MonsterNumberIncrease,
        IncreaseMiningPowerOnEveryLand,
        IncreaseMiningPowerOnFireLand,
        IncreaseMiningPowerOnWaterLand,
        IncreaseMiningPowerOnWoodLand,
        DecreaseMiningTimeByPercent,
        DecreaseMiningTimeByMinune,
    ];

    [Fact]
    public void Every_stat_raises_a_bonus_of_its_own()
    {
        StartEmptyBattle(new() { Mode = GameSetting.GamePlayMode.Endless });
        // Fields are found by reflection, so a new float bonus is covered without a change here.
        var fields = typeof(CharactorParameterBonus).GetFields().Where(field => field.FieldType == typeof(float));
        var bonus = Mount.parameterBonus;
        Dictionary<string, EquipmentItemStatId> raised = [];
        foreach (var id in Enum.GetValues<EquipmentItemStatId>().Except(NoBonus))
        {
            // Clearing first leaves the current stat as the only source of a value. A stat that
            // raises no field or several fails at Assert.Single, and one that shares its field
            // with an earlier stat fails at TryAdd.
            bonus.ResetData();
            UtilitiesForHost.InstallEquipmentToHost(Mount, bonus, new() { id = id, value = 7 });
            var name = Assert.Single(fields, field => (float)field.GetValue(bonus)! != 0).Name;
            Assert.True(raised.TryAdd(name, id), $"{id} raises {name}, which is {raised[name]}'s.");
        }
    }

    [Theory]
    [InlineData(Brivel_00, BurnEnemyWhenAttack)]
    [InlineData(Brivel_02, SlowEnemyWhenAttack)]
    [InlineData(Brivel_01, PoisonEnemyWhenAttack)]
    public void What_a_mount_wears_hits_harder_fires_along_and_ails_its_enemies(
        IMountInfo.MountType kind,
        EquipmentItemStatId ailment
    )
    {
        StartEmptyBattle(new() { Mount = kind });
        // The damage without gear is read before anything is worn, as the base for the comparison
        // after the restart.
        var (bare, mount) = (Mount.gunController.currentDamageOfBullet, Mount.mountDetail);
        Wear(mount, ItemInfo.ItemID.Equipment_Weapon_00, IncreaseMountAttack, 50);
        Wear(mount, ItemInfo.ItemID.Equipment_Clothes_00, ailment, 100);
        Wear(mount, ItemInfo.ItemID.Equipment_Jewelry_00, ShootMagicalBolts, 100);

        StartEmptyBattle(new() { KeepsTeam = true });
        // An attack bonus of 50 percent may give at most 1.5 times the bare damage; the range
        // leaves room for a result slightly below that.
        Assert.InRange(Mount.gunController.currentDamageOfBullet, 1.4f * bare, 1.5f * bare);
        Assert.True(Battle.playerManager.additionalGunLauncher.weaponX01.controller is { isInstalled: true });

        var dummy = Dummy.Place(Mount.Position.X, Mount.Position.Y + 2);
        // The ailment has a value of 100 and the dummy stands straight ahead, so two seconds of
        // fire are enough for it to show.
        RunUntil(
            () =>
                ailment switch
                {
                    BurnEnemyWhenAttack => dummy.isBurned,
                    SlowEnemyWhenAttack => dummy.isSlow,
                    _ => dummy.isPoisoned,
                },
            timeLimit: 2
        );
    }

    private static void Wear(MountDetail mount, ItemInfo.ItemID kind, EquipmentItemStatId stat, float value)
    {
        // The stats that the new piece came with are replaced and its substats emptied, so that
        // only the given stat can affect the result.
        var piece = MenuCheats.GiveEquipment(kind, Rarity.Common);
        (piece.primaryStat, piece.substats) = (new() { id = stat, value = value }, []);
        mount.EquipEquipment(piece);
    }
}
