namespace Vortelin.Tests;

/// <summary>What can be had every so often, by a clock that is set wrong and then put right.</summary>
public sealed class TimerTests : GameTest
{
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

    private delegate ref DateTime EndOf();

    private static VideoAdData Videos => Data.videoAdData;

    private static ShopData Shop => Data.shopData;

    private static ShopInfo Rules => Shop.myInfo;

    private static EggSlotData Nest => Data.inventoryData.eggStoreData.slots[0];

    private static TreasureLandData Land => Data.treasureHuntData.treasureLandDatas[0];

    /// <param name="wrongDays">
    /// By how much the clock is set wrong in turn. Each time, what is ready is taken, and the clock is put right.
    /// </param>
    [Theory]
    [InlineData(false, 400)]
    [InlineData(true, 60)]
    [InlineData(false, 400, 400, 400)]
    [InlineData(true, 400, 401)]
    [InlineData(true, -400)]
    [InlineData(false, -3, -3, -2)]
    [InlineData(false, 20, -3, 20)]
    public void A_wrong_clock_that_is_put_right_neither_gives_more_nor_blocks_anything(
        bool isGameClosed,
        params int[] wrongDays
    )
    {
        Nest.egg = ItemInfo.ItemID.goldEgg;
        foreach (var (end, seconds) in Timers.Values)
            end() = Now.AddSeconds(seconds() / 2);
        var due = Timers.ToDictionary(timer => timer.Key, timer => timer.Value.End());
        TestClock.Move(TimeSpan.FromSeconds(5));

        foreach (var days in wrongDays)
        {
            SetClock(days, isGameClosed);
            foreach (var (name, (end, seconds)) in Timers)
            {
                if (end() > Now)
                    continue;
                end() = Now.AddSeconds(seconds());
                due[name] = due[name].AddSeconds(seconds());
            }
            SetClock(-days, isGameClosed);
        }

        Assert.All(due, timer => Assert.Equal(0, (Timers[timer.Key].End() - timer.Value).TotalSeconds, 10.0));
    }

    [Fact]
    public void A_wait_ends_what_runs_and_a_clock_that_was_not_set_ahead_long_enough_changes_nothing()
    {
        var (end, seconds) = Timers["rare egg"];
        end() = Now.AddSeconds(seconds());
        var due = end();

        SetClock(1, isGameClosed: true);
        SetClock(-1, isGameClosed: true);
        Assert.Equal(0, (end() - due).TotalSeconds, 1.0);

        RestartGame(TimeSpan.FromSeconds(seconds()));
        Assert.True(end() <= Now);
    }

    [Theory]
    [InlineData(24, 0.05)]
    [InlineData(24, 4)]
    [InlineData(0, 0.05)]
    public void What_was_taken_in_time_or_hurried_along_waits_no_longer_than_the_clock_was_ahead(
        int hoursPlayed,
        double hoursAhead
    )
    {
        var (end, seconds) = Timers["rare egg"];
        end() = Now.AddDays(3);
        Pass(TimeSpan.FromDays(2));
        Pass(TimeSpan.FromHours(hoursPlayed));
        end() = Now.AddSeconds(seconds());

        Pass(TimeSpan.FromHours(-hoursAhead));

        Assert.InRange((end() - Now).TotalHours - seconds() / 3600, 0, hoursAhead + 0.001);
    }

    [Theory]
    [InlineData(12, -12, 10, 11)]
    [InlineData(25, -24, 1)]
    public void A_wait_counts_though_it_is_as_long_as_the_clock_once_went_back(int wait, params int[] steps)
    {
        var (end, _) = Timers["rare egg"];
        foreach (var hours in steps)
            Pass(TimeSpan.FromHours(hours));
        end() = Now.AddHours(wait - 1);

        Pass(TimeSpan.FromHours(wait));

        Assert.True(end() <= Now);
    }

    [Fact]
    public void A_day_away_after_a_clock_was_set_back_by_a_day_is_a_wait_if_the_computer_counted_it()
    {
        TestClock.ComputerStart = "first";
        var (end, _) = Timers["rare egg"];
        SetClock(-1, isGameClosed: false);
        end() = Now.AddHours(23);

        RestartGame(TimeSpan.FromDays(1));

        Assert.True(end() <= Now);
    }

    [Theory]
    [InlineData(0, 400, FrameAvailableState.None)]
    [InlineData(0, -400, FrameAvailableState.Hired)]
    [InlineData(10, 1, FrameAvailableState.Hired)]
    public void A_hired_frame_runs_on_when_the_clock_is_put_right(
        int daysAwayBefore,
        int days,
        FrameAvailableState meanwhile
    )
    {
        SetClock(daysAwayBefore, isGameClosed: true);
        FrameItemData hire = new() { availableState = FrameAvailableState.Hired, timeLeft = 199_999 };
        FrameItemData over = new() { expiredDate = Now.AddDays(-1) };
        Data.frameData.frames = [hire, over];

        SetClock(days, isGameClosed: false);
        Data.frameData.RefreshAllFramesState();
        Assert.Equal(meanwhile, hire.availableState);

        SetClock(-days, isGameClosed: false);
        Data.frameData.RefreshAllFramesState();
        Assert.Equal((FrameAvailableState.Hired, FrameAvailableState.None), (hire.availableState, over.availableState));
        Assert.Equal(199_999, (hire.expiredDate - Now).TotalSeconds, 1.0);
    }

    [Theory]
    [InlineData(4000, 0.5, 1)]
    [InlineData(4000, 0.5, 3)]
    [InlineData(4000, 20, 2)]
    [InlineData(59, 0.9, 1)]
    [InlineData(7, 0.4, 1)]
    [InlineData(1, 0.4, 1)]
    public void A_clock_that_starts_behind_takes_nothing_once_it_is_right(int daysBehind, double daysOff, int starts)
    {
        Data.frameData.frames = [new() { expiredDate = Now.AddDays(23) }];
        var due = Now.AddDays(23);
        QuitGame();
        var oldDate = TestClock.UtcNow.AddDays(daysOff - daysBehind);
        var right = TestClock.UtcNow.AddDays(daysOff);
        for (var start = 0; start < starts; start++)
        {
            TestClock.Set(oldDate);
            StartGame();
            if (start == 0)
                Data.frameData.frames.Add(new() { expiredDate = Now.AddDays(2) });
            TestClock.Move(TimeSpan.FromMinutes(10));
            Data.CheckAndFixDateTimeBug();
            if (start < starts - 1)
                QuitGame();
        }

        TestClock.Set(right);
        Data.CheckAndFixDateTimeBug();

        Assert.Equal(0, (Data.frameData.frames[0].expiredDate - due).TotalSeconds, 1.0);
        Assert.Equal(2, (Data.frameData.frames[1].expiredDate - Now).TotalDays, 0.05);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_was_bought_while_the_clock_was_behind_stays_when_it_is_put_right(bool isGameClosed)
    {
        SetClock(-1, isGameClosed);
        Data.frameData.frames.Add(new() { availableState = FrameAvailableState.Owned });
        var count = Data.frameData.frames.Count;

        SetClock(1, isGameClosed);

        Assert.Equal(count, Data.frameData.frames.Count);
        Assert.Equal(FrameAvailableState.Owned, Data.frameData.frames[^1].availableState);
    }

    private void Pass(TimeSpan time)
    {
        TestClock.Set(TestClock.UtcNow + time);
        Data.CheckAndFixDateTimeBug();
    }

    private void SetClock(int days, bool isGameClosed)
    {
        if (isGameClosed)
            QuitGame();
        TestClock.Set(TestClock.UtcNow.AddDays(days));
        if (isGameClosed)
            StartGame();
        else
            Data.CheckAndFixDateTimeBug();
    }
}
