/*
 * Tests how equipment is upgraded, worn and sacrificed against the player's real data objects. Add
 * puts each piece into the inventory, sacrifices included, and Check turns the callback of
 * CheckUpgrade into a return value. Gold and diamonds are set before an upgrade or a check that
 * depends on them.
 */
using Status = Vortelin.Game.UpgradeEquipmentResult.Status;

namespace Vortelin.Tests;

public class EquipmentTests : GameTest
{
    [Fact]
    public void The_success_rate_grows_with_what_is_sacrificed()
    {
        Assert.Equal(72, Add(level: 3).UpgradeSuccessRate([Add(), Add(2, Rarity.Rare)]));
        Assert.Equal(100, Add().UpgradeSuccessRate([Add(12, Rarity.Legendary)]));
        Assert.Equal(0, Add().UpgradeSuccessRate([]));
        // A piece already at level 12 answers -1 instead of a rate, which sets it apart from the 0
        // given for no sacrifices.
        Assert.Equal(-1, Add(level: 12).UpgradeSuccessRate([Add()]));
    }

    /// <summary>
    /// The last row passes every check. Six sacrifices are refused although gold is 0 as well, so
    /// that check comes before gold; five get as far as the gold check and fail there with 499.
    /// </summary>
    [Theory]
    [InlineData(12, 1, 500, 5, Status.MaxLevel)]
    [InlineData(0, 6, 0, 5, Status.NotEnoughEquipmentSacrifice)]
    [InlineData(0, 5, 499, 5, Status.NotEnoughGold)]
    [InlineData(0, 1, 500, 4, Status.NotEnoughDiamond)]
    [InlineData(0, 1, 500, 5, Status.Successful)]
    public void The_first_failing_check_decides(int level, int sacrifices, int gold, int diamonds, Status expected)
    {
        (Player.gold, Player.Diamond) = (gold, diamonds);

        Assert.Equal(expected, Check(Add(level), [.. Enumerable.Range(0, sacrifices).Select(_ => Add())]));
    }

    [Fact]
    public void A_worn_piece_gives_its_stats_and_cannot_be_sacrificed()
    {
        var (mount, worn) = (Data.mountData.listMountDetail[0], Add());
        (Player.gold, Player.Diamond) = (500, 5);

        mount.EquipEquipment(worn);
        Assert.Equal([worn.primaryStat], mount.GetListStatFromEquipment());
        // One common sacrifice, 500 gold and 5 diamonds are enough for a level 0 piece, so only
        // the worn sacrifice can cause this refusal.
        Assert.Equal(Status.EquipmentSacrificeIsBeingEquipped, Check(Add(), [worn]));

        mount.UnEquipEquipment(worn);
        Assert.Empty(mount.GetListStatFromEquipment());
    }

    [Fact]
    public void An_upgrade_spends_its_price_and_sacrifices()
    {
        var piece = Add(level: 2);
        (Player.gold, Player.Diamond) = (700, 5);

        piece.Upgrade([Add(12, Rarity.Legendary), Add(12, Rarity.Legendary)], null);

        // Reaching level 3 also lifts the piece from Common to Uncommon and gives it its first
        // substat.
        Assert.Equal((3, Rarity.Uncommon, 1), (piece.level, piece.rarity, piece.substats.Count));
        Assert.Equal((0, 0), (Player.gold, Player.Diamond));
        Assert.Equal([piece], Data.inventoryData.equipments);
    }

    [Theory]
    [InlineData(ItemInfo.ItemID.Equipment_Weapon_03)]
    [InlineData(ItemInfo.ItemID.Equipment_Clothes_00)]
    [InlineData(ItemInfo.ItemID.Equipment_Jewelry_00)]
    public void Each_slot_is_filled_and_emptied_by_itself(ItemInfo.ItemID kind)
    {
        var (mount, piece) = (Data.mountData.listMountDetail[0], Add());
        piece.infoId = kind;
        mount.EquipEquipment(piece);
        Assert.True(mount.IsEquipEquipment(piece.id));
        // In the weapon row this other piece is of the same kind as the worn one, so taking it off
        // must go by the piece's identity and not by its slot.
        mount.UnEquipEquipment(Add());
        Assert.True(mount.IsEquipEquipment(piece.id));
        mount.UnEquipEquipment(piece);
        Assert.False(mount.IsEquipEquipment(piece.id));
    }

    [Fact]
    public void Taking_a_piece_to_the_top_is_an_achievement()
    {
        var piece = Add(level: 11);
        (Player.gold, Player.Diamond) = (100_000, 1000);
        piece.Upgrade([.. Enumerable.Range(0, 5).Select(_ => Add(12, Rarity.Legendary))], null);
        Assert.Equal(12, piece.level);
        // A missing achievement list yields null, which fails the comparison with 1.
        Assert.Equal(
            1,
            Data.achievementData.achievements?.First(detail =>
                detail.GetAchievementInfo()?.type == AchievementValueType.UpEquipmentTo12
            ).currentValue
        );
    }

    private static Status? Check(EquipmentItemData piece, List<EquipmentItemData> sacrifices)
    {
        // Null means that the callback never ran, so it cannot pass for a real status. This works
        // only while CheckUpgrade calls back before it returns.
        Status? status = null;
        piece.CheckUpgrade(sacrifices, result => status = result.status);
        return status;
    }

    private static EquipmentItemData Add(int level = 0, Rarity rarity = Rarity.Common)
    {
        var piece = new EquipmentItemData
        {
            infoId = ItemInfo.ItemID.Equipment_Weapon_03,
            level = level,
            rarity = rarity,
        };
        Data.inventoryData.AddEquipment(piece);
        return piece;
    }
}
