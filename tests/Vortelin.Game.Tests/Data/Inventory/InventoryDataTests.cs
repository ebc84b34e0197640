/*
 * Tests the inventory as the place where grants arrive, prices are paid, eggs hatch and old
 * equipment data is repaired. Items are granted through AddStackableItem or AddEquipment, and
 * results are read from whichever part of the player's data should have received them. Time-based
 * cases move the test clock and then ask for a recalculation.
 */
using Currency = Vortelin.Game.PriceInfo.Currency;
using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Tests;

public class InventoryDataTests : GameTest
{
    /// <summary>
    /// Data is looked up on every use, so a test that restarts the game reads the current inventory
    /// and not one it held before.
    /// </summary>
    private static InventoryData Inventory => Data.inventoryData;

    /// <summary>
    /// Both gold and goldCollected must feed the one gold balance.
    /// </summary>
    [Theory]
    [InlineData(ItemID.gold, Currency.gold)]
    [InlineData(ItemID.goldCollected, Currency.gold)]
    [InlineData(ItemID.diamond, Currency.diamond)]
    [InlineData(ItemID.socialPoint, Currency.socialPoint)]
    [InlineData(ItemID.medal, Currency.medal)]
    [InlineData(ItemID.bossRaidCoin, Currency.BossCoin)]
    public void A_granted_currency_can_be_spent_exactly(ItemID item, Currency currency)
    {
        Inventory.AddStackableItem(item, 50);
        Assert.True(Inventory.CanBuyWithPrice(new PriceInfo(currency, 50)));
        // Affording 50 but not 51 pins the balance to exactly what was granted.
        Assert.False(Inventory.CanBuyWithPrice(new PriceInfo(currency, 51)));

        Inventory.ConsumeCash(new PriceInfo(currency, 50));
        Assert.Equal(0, DataHelper.BalanceOf(Player, currency));
    }

    [Fact]
    public void Fortune_tokens_are_paid_through_the_balance_helpers_only()
    {
        Inventory.AddStackableItem(ItemID.FortuneToken, 5);

        Inventory.ConsumeCash(new PriceInfo(Currency.fortuneToken, 5));
        // ConsumeCash has left all 5 tokens in place. Taking 2.9 must then leave 3, since 3 can be
        // paid and 4 cannot: the cost counts as 2, its fraction dropped.
        Player.UpdateBalance(Currency.fortuneToken, -2.9f);

        Assert.True(Player.IsEnoughBalance(Currency.fortuneToken, 3));
        Assert.False(Player.IsEnoughBalance(Currency.fortuneToken, 4));
    }

    [Fact]
    public void Grants_reach_their_owners()
    {
        Inventory.AddStackableItem(ItemID.originalMountSoulStone, 2);
        Inventory.AddStackableItem(ItemID.SoulStone_Brivel_09, 3);
        Inventory.AddStackableItem(ItemID.Shard_Riroravu_94, 4);
        Inventory.AddStackableItem(ItemID.Shard_Riroravu_94, 4);
        Inventory.AddStackableItem(ItemID.stamina, 5);
        // The amount is meant to overshoot the top VIP level, so the check needs no exact
        // threshold.
        Inventory.AddStackableItem(ItemID.vipPoint, 10_000_000);

        Assert.Equal(2, Data.mountData.GetMountDetail(IMountInfo.MountType.Brivel_00)?.soulStone);
        Assert.Equal(3, Data.mountData.GetMountDetail(IMountInfo.MountType.Brivel_09)?.soulStone);
        // The list pattern matches only a single entry, so the two grants of 4 must merge into one
        // stack of 8.
        Assert.True(Data.petData.petShards is [{ petType: IPetInfo.PetType.Pet_94, quantity: 8 }]);
        Assert.Equal(GameInformation.instance.levelUpInfos.maxStamina + 5, Player.staminaInfo.stamina);
        Assert.True(GameInformation.instance.vipInfo.isVipLevelMaxed(Player.vipData.vipLevel));
    }

    [Theory]
    [InlineData("1", 2)]
    [InlineData("0", 0)]
    public void Shop_chests_stack_only_while_the_remote_switch_is_on(string setting, int held)
    {
        // With two dollar signs only double braces insert a value; the single ones stay as JSON.
        // The switch must be set before the grant that reads it.
        SetRemoteValues($$"""{ "enableStackChestInShop": "{{setting}}" }""");

        Inventory.AddStackableItem(ItemID.petEgg1, 2);

        Assert.Equal(held, Player.GetStackableItemNum(ItemID.petEgg1));
    }

    [Fact]
    public void An_egg_hatches_in_its_time_even_after_the_clock_was_turned_back()
    {
        Inventory.AddStackableItem(ItemID.goldEgg, 1);
        Inventory.AddStackableItem(ItemID.silverEgg, 1);
        Inventory.eggStoreData.HatchEgg(0);
        Assert.False(Inventory.eggStoreData.canHatchEgg);

        // The restart puts the clock seven days back while an egg is hatching; the remaining wait
        // must not grow by that week.
        RestartGame(away: TimeSpan.FromDays(-7));
        var nest = Inventory.eggStoreData;
        // Stopping 30 s short of the hatch time must leave the egg hatching. The minute added
        // below takes it 30 s past the end. Moving the clock alone is not enough: the nest updates
        // in ReCalculateHatchTime.
        TestClock.Move(TimeSpan.FromSeconds(nest.slots[0].HatchTime - 30));
        nest.ReCalculateHatchTime();
        Assert.Equal(1, nest.numberOfHatchingEgg);

        TestClock.Move(TimeSpan.FromMinutes(1));
        nest.ReCalculateHatchTime();
        // One hatched egg, one new egg and six empty slots make eight in all; hatching is allowed
        // again because no egg is in progress.
        Assert.Equal(
            (1, 1, 6, true),
            (nest.numberOfHatchedEgg, nest.numberOfNewEgg, nest.numberOfEmptySlot, nest.canHatchEgg)
        );
    }

    [Fact]
    public void Slots_extend_step_by_step_and_each_price_is_taken_once()
    {
        var steps = GameInformation.instance.extendSlotEquipmentInfo;
        Assert.Equal(ExtendEquipmentSlotResult.Status.NotEnoughDiamond, Extend());

        // The last step is the top size and has nothing left to buy, so its price is left out. The
        // sum is exact, so a price taken twice would run out of diamonds before the end.
        Player.Diamond = steps.SkipLast(1).Sum(step => step.priceInfoNeedToExtend.price);
        while (!Inventory.equipmentSlotHasExtendedMax)
            Assert.Equal(ExtendEquipmentSlotResult.Status.Successful, Extend());

        Assert.Equal((0, steps[^1].currentSlot), (Player.diamond, Inventory.limitEquipmentSlot));
        Assert.Equal(ExtendEquipmentSlotResult.Status.MaximumSlot, Extend());
    }

    [Fact]
    public void A_worn_piece_takes_no_slot_and_only_a_rarer_new_one_raises_the_badge()
    {
        var worn = AddWeapon(Rarity.Magical);
        Assert.True(Data.CheckHasEquipmentBetter());

        Data.mountData.currentMountDetail?.EquipEquipment(worn);
        // This rarer piece is removed again at once, and must not keep the badge lit afterwards.
        Inventory.RemoveEquipment(AddWeapon(Rarity.Rare));
        // The id must be 2 even though the removal has left only the worn piece in the inventory.
        Assert.Equal("2", AddWeapon(Rarity.Magical).id);
        Assert.Equal(1, Inventory.totalEquipmentsNotUsed);
        // An unworn Magical piece only equals the worn one, so the badge stays off until the Rare
        // one arrives below.
        Assert.False(Data.CheckHasEquipmentBetter());

        AddWeapon(Rarity.Rare);
        Assert.True(Data.CheckHasEquipmentBetter());
    }

    [Fact]
    public void Runaway_and_empty_stats_of_old_saves_are_drawn_again()
    {
        // A kind with secondary stats is needed, because the empty stat takes its id from that
        // pool and can then be drawn again from it.
        var info = Info.itemInfos.OfType<EquipmentInfo>().First(kind => kind.poolSecondaryStats.Count > 0);
        var empty = new EquipmentItemStatData { id = info.poolSecondaryStats[0].id };
        var runaway = new EquipmentItemStatData { id = EquipmentItemStatId.IncreaseMountFlatAttack, value = 99999 };
        Inventory.AddEquipment(new EquipmentItemData { infoId = info.id, substats = [empty] });
        AddWeapon(Rarity.Uncommon).substats.Add(runaway);
        (Inventory.didCheckFlatAttackInfinity, Inventory.didCheckZeroBaseValue) = (false, false);

        // The flags are cleared beforehand so that validation runs these repairs on the stats just
        // added.
        Inventory.ValidateData();

        Assert.NotEqual(0, empty.baseValue);
        Assert.InRange(runaway.value, Info.equipmentInfos.flatAttackMin, Info.equipmentInfos.flatAttackMax);
    }

    [Fact]
    public void A_low_flat_attack_is_repaired_once_and_keeps_its_growth()
    {
        var stat = new EquipmentItemStatData
        {
            id = EquipmentItemStatId.IncreaseMountFlatAttack,
            baseValue = 0.5f,
            value = 1,
        };
        AddWeapon(Rarity.Uncommon).substats.Add(stat);
        Inventory.didCheckFlatAttack = false;

        Inventory.ValidateData();
        Assert.True(stat.baseValue >= GameInformation.instance.equipmentInfos.flatAttackMin);
        // The stat began with a value of twice its base, 1 over 0.5. The repair must keep that
        // ratio: a new base of 3 would need a value of 6.
        Assert.Equal(2 * stat.baseValue, stat.value);

        // The base is made too low again, but the first pass counts as done, so the second must
        // leave 0.5 alone.
        stat.baseValue = 0.5f;
        Inventory.ValidateData();
        Assert.Equal(0.5f, stat.baseValue);
    }

    private static EquipmentItemData AddWeapon(Rarity rarity)
    {
        var piece = new EquipmentItemData { infoId = ItemID.Equipment_Weapon_00, rarity = rarity };
        Inventory.AddEquipment(piece);
        return piece;
    }

    /// <summary>
    /// The status stays null if no callback arrives, which matches no expected result; the callback
    /// must run before ExtendEquipmentSlot returns.
    /// </summary>
    private static ExtendEquipmentSlotResult.Status? Extend()
    {
        ExtendEquipmentSlotResult.Status? status = null;
        Inventory.ExtendEquipmentSlot(result => status = result.status);
        return status;
    }
}
