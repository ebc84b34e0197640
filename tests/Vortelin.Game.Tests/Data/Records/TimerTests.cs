/*
 * Holds every countdown listed here to one rule: an end time may not lie further ahead than the
 * countdown's own length. The table pairs a reference to each stored end with a function for its
 * length, so one test can write, trigger and read them all alike. The check is triggered either by
 * a restart or by setting the server date. The common chests differ in that an overlong wait ends
 * at once instead of being cut to full length.
 */
namespace Vortelin.Tests;

/// <summary>What can be had every so often.</summary>
public sealed class TimerTests : GameTest
{
    /// <summary>
    /// Both halves are functions, so the records are looked up at each use. That way they are still
    /// the current ones after a restart, and a length changed by remote values is seen.
    /// </summary>
    private static readonly Dictionary<string, (EndOf End, Func<double> Seconds)> Timers = new()
    {
        ["egg video"] = (() => ref Videos.nextDestroyEggTime, () => Info.videoAdInfo.DelayEggDestroy),
        ["gold video"] = (() => ref Videos.nextEarnGoldTime, () => Info.videoAdInfo.DelayEarnGold),
        ["diamond video"] = (() => ref Videos.nextEarnDiamondTime, () => Info.videoAdInfo.DelayEarnDiamond),
        ["stamina video"] = (() => ref Videos.nextEarnWingTime, () => Info.videoAdInfo.DelayEarnWing),
        ["chest video"] = (() => ref Videos.nextEarnEggFreeChestTime, () => Info.videoAdInfo.DelayEarnFreeChest),
        ["gear video"] = (() => ref Videos.nextEarnEquimentFreeChestTime, () => Info.videoAdInfo.DelayEarnFreeChest),
        ["wheel video"] = (() => ref Videos.nextEarnLuckyWheelTime, () => Info.videoAdInfo.DelayEarnLuckyWheel),
        ["wheel"] = (() => ref Data.luckyWheelData.refreshTime, () => Data.luckyWheelData.myInfo.refreshTimeLeft),
        ["daily shop"] = (() => ref Shop.dailyShopV2.refreshTime, () => Rules.dailyShopInfo.refreshFreeTimeLeft),
        ["free egg"] = (() => ref Shop.nextFreeChestTime, () => Rules.freeEggCountdownTime),
        ["pet egg"] = (() => ref Shop.nextFreeDroneChest, () => Rules.GetFreeEggDroneCountdownTime),
        ["gear chest"] = (() => ref Shop.nextFreeEquipmentChest, () => Rules.GetFreeEggEquipmentCountdownTime),
        ["rare egg"] = (() => ref Shop.nextFreePremiumDroneChest, () => Rules.GetFreePremiumEggDroneCountdownTime),
        ["rare gear"] = (
            () => ref Shop.nextFreePremiumEquipmentChest,
            () => Rules.GetFreePremiumEggEquipmentCountdownTime
        ),
        ["shard chest"] = (() => ref Shop.nextFreeShipShardChest, () => Rules.GetFreeShipShardCountdownTime),
        ["nest"] = (() => ref Nest.endTime, () => Nest.HatchTime),
        ["hunting grounds"] = (() => ref Data.treasureHuntData.refreshTime, () => Info.treasureHuntInfo.refreshTime),
        ["hunt"] = (() => ref Land.endTime, () => Land.myInfo.time),
        ["stamina"] = (() => ref Player.timeToRegainStamina, () => Info.levelUpInfos.timeFor1Stamina),
    };

    /// <summary>
    /// Func cannot return by reference, and the tests assign straight through the call, as in end()
    /// = value.
    /// </summary>
    private delegate ref DateTime EndOf();

    private static VideoAdData Videos => Data.videoAdData;

    private static ShopData Shop => Data.shopData;

    private static ShopInfo Rules => Shop.myInfo;

    private static EggSlotData Nest => Data.inventoryData.eggStoreData.slots[0];

    private static TreasureLandData Land => Data.treasureHuntData.treasureLandDatas[0];

    /// <summary>Those of the common chests are over instead.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_wait_that_lies_further_ahead_than_its_own_length_is_pulled_back(bool isAtLoad)
    {
        // These must match the keys of the table. A name that matches none would make the test
        // expect a full wait for that chest.
        string[] common = ["free egg", "pet egg", "gear chest"];
        // The nest's length is its hatch time, so an egg is put in before that is read.
        Nest.egg = ItemInfo.ItemID.goldEgg;
        // Half a length is a valid wait, which the check has to leave as it is, give or take a
        // second.
        foreach (var (end, seconds) in Timers.Values)
            end() = Now.AddSeconds(seconds() / 2);
        var ends = Timers.ToDictionary(timer => timer.Key, timer => timer.Value.End());
        Look();
        Assert.All(ends, timer => Assert.Equal(0, (Timers[timer.Key].End() - timer.Value).TotalSeconds, 1.0));

        // Each wait is now a minute too long. One of 300 seconds is set to 360 and must come back
        // as 300, or as 0 for a common chest.
        foreach (var (end, seconds) in Timers.Values)
            end() = Now.AddSeconds(seconds() + 60);
        Look();
        Assert.All(
            Timers,
            timer =>
                Assert.Equal(
                    common.Contains(timer.Key) ? 0 : timer.Value.Seconds(),
                    (timer.Value.End() - Now).TotalSeconds,
                    2.0
                )
        );

        void Look()
        {
            if (isAtLoad)
                RestartGame();
            else
                ApplicationManager.instance.SetServerDate(Now);
        }
    }

    [Fact]
    public void A_wait_gets_shorter_with_the_value_that_sets_it()
    {
        // The wait starts at its full former length. Once the remote value makes that 40 seconds,
        // setting the date must cut the running wait too, not just later ones.
        Videos.nextDestroyEggTime = Now.AddSeconds(Info.videoAdInfo.DelayEggDestroy);
        SetRemoteValues("""{ "remain_time_reward_egg_destroy": "40" }""");

        ApplicationManager.instance.SetServerDate(Now);

        Assert.Equal(40, (Videos.nextDestroyEggTime - Now).TotalSeconds, 1.0);
    }
}
