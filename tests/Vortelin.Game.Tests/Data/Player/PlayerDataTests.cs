/*
 * Checks how a player's stamina, experience and perks change with play and with time, and how
 * DataHelper reads prices and stage offsets from text. The timed tests never wait: they move
 * TestClock, then make the call that looks at the time again. Expected amounts come from
 * GameInformation where they can, so a change of balance does not break them.
 */
using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Tests;

public class PlayerDataTests : GameTest
{
    private static TimeSpan Period => TimeSpan.FromSeconds(GameInformation.instance.levelUpInfos.timeFor1Stamina);

    /// <summary>
    /// Ten points are spent first, so ten is the most that can return: 3.5 periods give 3, and 1000
    /// periods still give 10.
    /// </summary>
    [Theory]
    [InlineData(0.5, 0)]
    [InlineData(3.5, 3)]
    [InlineData(1000, 10)]
    public void Stamina_comes_back_one_point_a_period_up_to_the_limit(double periods, int regained)
    {
        Player.ConsumeStamina(10);

        TestClock.Move(Period * periods);
        Player.reCaculateStamina();

        Assert.Equal(Player.maxStamina - 10 + regained, Player.staminaInfo.stamina);
        // The countdown is cleared exactly when stamina is full again.
        Assert.Equal(regained == 10, Player.timeToRegainStamina == PlayerData.zeroTime);
    }

    [Fact]
    public void A_clock_turned_back_delays_stamina_by_one_period_at_most()
    {
        Player.ConsumeStamina(10);

        TestClock.Move(TimeSpan.FromDays(-30));
        Player.reCaculateStamina();
        // The first recalculation must shorten a wait that now lies a month ahead. One and a half
        // periods then give one point: -10 + 1 = -9.
        TestClock.Move(Period * 1.5);
        Player.reCaculateStamina();

        Assert.Equal(Player.maxStamina - 9, Player.staminaInfo.stamina);
    }

    [Fact]
    public void Experience_carries_over_several_levels_and_is_dropped_at_the_top()
    {
        var info = GameInformation.instance;

        // A new player already has some experience, so it is subtracted to end exactly 7 into
        // level 3.
        Player.AddExp(info.GetExpForLevel(1) + info.GetExpForLevel(2) + 7 - Player.exp);
        Assert.Equal((3, 7), (Player.level, Player.exp));

        Player.AddExp(100_000_000);
        Assert.Equal((info.maxLevel, 0), (Player.level, Player.exp));
    }

    [Fact]
    public void The_instant_hatch_is_ready_at_once_and_again_after_its_delay()
    {
        var uses = 0;
        Player.UnlockPerk(ItemID.EggHatchPerk);

        Player.UseDailyEggHatch(() => uses++);
        // No time has passed, so this reset must not allow a second use.
        Player.ResetEggHatchPerk();
        Player.UseDailyEggHatch(() => uses++);
        Assert.Equal(1, uses);

        TestClock.Move(TimeSpan.FromSeconds(GameInformation.instance.eggHatchPerkDelay + 1));
        Player.UseDailyEggHatch(() => uses++);
        Assert.Equal(2, uses);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Perks_outlast_a_restart_only_with_the_premium_pass(bool paid)
    {
        Player.seasonPassData.paid = paid;
        Player.UnlockPerk(ItemID.GoldPerk);

        RestartGame();

        Assert.Equal(paid, Player.HasPerk(ItemID.GoldPerk));
    }

    [Fact]
    public void Price_texts_are_read_in_order_and_bad_entries_skipped()
    {
        // Currency names ignore case, an amount is required except for "iap", whose text is a pack
        // id, and an unknown currency throws.
        var prices = DataHelper.Convert("GOLD:500/token_2:3/diamond/iap:pack");

        Assert.Equal(
            [
                (PriceInfo.Currency.gold, 500, ""),
                (PriceInfo.Currency.fortuneToken, 3, ""),
                (PriceInfo.Currency.iap, 0, "pack"),
            ],
            prices?.Select(price => (price.currency, price.price, price.packId))
        );
        Assert.Null(DataHelper.Convert(""));
        Assert.Throws<ArgumentException>(() => DataHelper.Convert("beans:1"));
    }

    /// <summary>
    /// Stage 10 lies in both ranges and takes the first, 0.5. Stage 21 lies in none and gives 0.
    /// </summary>
    [Theory]
    [InlineData(10, 0.5f)]
    [InlineData(11, 1.5f)]
    [InlineData(21, 0)]
    public void An_offset_is_that_of_the_first_range_holding_the_stage(int stage, float expected) =>
        Assert.Equal(expected, DataHelper.OffsetAtStage("7,1:10:0.5,10:20:1.5", stage));
}
