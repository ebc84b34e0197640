/*
 * Checks when ads may show, what they pay, and how the game recovers once they end. Some tests use
 * the game's own tip cards, which run on game time and are closed with the back button. Others put
 * ScriptedAds in place of the network, where an ad ends when the test reports it. The base class
 * is told not to start the game, because remote values, a replaced network or a broken save must
 * be in place before StartGame.
 */
namespace Vortelin.Tests;

public class AdTests() : GameTest(startsGame: false)
{
    private static AdsMediation Ads => AdsMediation.Instance;

    /// <summary>
    /// A card lasts 5 seconds: closed after 4.5 it pays nothing, after 5.1 it pays once. In both
    /// cases the time scale must be back at 1.
    /// </summary>
    [Theory]
    [InlineData(4.5f, 0)]
    [InlineData(5.1f, 1)]
    public void A_rewarded_card_pays_only_when_watched_to_its_end(float secondsWatched, int expected)
    {
        StartGame();
        var rewards = 0;
        Ads.ShowRewardedVideo(() => rewards++);
        RunSeconds(secondsWatched);
        PressBack();
        Assert.Equal((expected, 1f), (rewards, Time.Scale));

        // A later ad without a reward of its own doesn't pay the one that was skipped.
        Ads.ShowRewardedVideo();
        RunSeconds(5.1f);
        PressBack();
        Assert.Equal(expected, rewards);
        Assert.True(Ads.IsRewardedVideoReady());
    }

    [Fact]
    public void Watched_tips_are_replaced_in_minutes_and_neither_by_a_restart_nor_later_if_the_clock_is_put_right()
    {
        StartGame();
        // The tips are watched on a clock that runs 400 days ahead, so whatever is noted about
        // them carries a date far in the future.
        TestClock.Move(TimeSpan.FromDays(400));
        // Three watched cards use up the stock.
        for (var tip = 0; tip < 3; tip++)
        {
            Ads.ShowRewardedVideo();
            RunSeconds(5.1f);
            PressBack();
        }
        Assert.False(Ads.IsRewardedVideoReady());
        RestartGame();
        RunSeconds(5);
        Assert.False(Ads.IsRewardedVideoReady());

        // With the clock put right, 70 seconds are too few for a new tip, but 6 more minutes are
        // enough. A wait that was bound to the wrong date would last 400 days.
        TestClock.Move(TimeSpan.FromDays(-400));
        RunSeconds(70);
        Assert.False(Ads.IsRewardedVideoReady());
        TestClock.Move(TimeSpan.FromMinutes(6));
        RunSeconds(70);
        Assert.True(Ads.IsRewardedVideoReady());
    }

    [Fact]
    public void Without_a_rule_every_free_chest_comes_singly_and_waits_as_long_as_the_remote_values_say()
    {
        // The rule list is itself JSON inside a string, and it is empty here, so the amounts fall
        // back to one chest each.
        SetRemoteValues("""{ "customRewardRuleByStage": "[]", "freeEggDroneCountdownTime": 77 }""");
        StartGame();

        Assert.Equal(77, RewardAdHelper.TimeChestDroneNormal);
        Assert.Equal(
            [1, 1, 1, 1, 1],
            [
                RewardAdHelper.NumAddFreeNormalDroneChest,
                RewardAdHelper.NumAddFreePremimumDroneChest,
                RewardAdHelper.NumAddFreeNormalEquipmentChest,
                RewardAdHelper.NumAddFreePremimumEquipmentChest,
                RewardAdHelper.NumAddFreeShipShardChest,
            ]
        );
    }

    [Fact]
    public void Clicks_and_earnings_are_reported()
    {
        StartGame();
        RunUntil(() => ApplicationManager.instance.isInited);
        var ad = new AdInfo(AdFormat.Rewarded, "unit", "network", Revenue: 0.5);

        // The click count is part of the event's name, so the fifth click is logged as ad_click_5
        // and the stored counter stands at 5.
        for (var click = 0; click < 5; click++)
            AdsAnalytics.LogAdClicked(ad);
        AdsAnalytics.TrackAdRevenue(ad, "house");
        RunSeconds(2);

        var lines = ReadLog("analytics");
        Assert.Equal(5, CountAdjustStorage.Data.countAdClick);
        Assert.Contains(lines, line => line.Contains("ad_click_5"));
        Assert.Contains(lines, line => line.Contains("ad_impression") && line.Contains("value=0.5"));
    }

    [Fact]
    public void Interstitials_and_banners_are_off_until_the_remote_values_ask_for_them()
    {
        IsDeveloper = true;
        StartGame();
        List<string> traces = [];
        // Each refusal is logged with its reason after "Skip ad ". Collecting the messages shows
        // why an ad was held back, which the returned false can't tell.
        void Record(LogEntry entry) => traces.Add(entry.Message);
        Log.Written += Record;
        // Three battles have been played, but without remote values the limit is int.MaxValue, so
        // an ad that is otherwise due is still refused.
        MakeInterstitialDue();
        Ads.ShowBanner();
        Assert.False(Ads.IsShowingBanner || InterstitialAdHelper.CheckAndShowAds(null, null));

        SetRemoteValues("""{ "ad_show_frequency_v2": 3, "enable_banner_ads": 1 }""");
        Ads.ShowBanner();
        Assert.NotNull(Scenes.Find<TipBanner>());
        // The limit of 3 battles is now met, and the refusal comes from stage 2, which lies below
        // 3.
        Assert.False(InterstitialAdHelper.CheckAndShowAdsStoryMode(stage: 2, isWin: true, null, null));
        Data.isPayingUser = true;
        Assert.False(InterstitialAdHelper.CheckAndShowAds(null, null));
        Log.Written -= Record;
        Assert.Equal(
            [$"enterBattle = 3 < {int.MaxValue}", "current stage 2 < 3", "paid user"],
            traces.Where(trace => trace.Contains("Skip ad ")).Select(trace => trace.Split("Skip ad ")[1])
        );
    }

    [Theory]
    [InlineData(AdEvent.Closed, true)]
    [InlineData(AdEvent.DisplayFailed, false)]
    public void However_an_interstitial_ends_music_and_saving_come_back(AdEvent ending, bool isThanked)
    {
        var network = StartWithScriptedAds();
        MakeInterstitialDue();
        // The thanks may come as diamonds or as soul stones, so both are added up. Without a
        // current mount the stones count as 0.
        int Wealth() => Player.diamond + (Data.mountData.currentMountDetail?.soulStone ?? 0);
        var wealth = Wealth();
        var isFinished = false;

        InterstitialAdHelper.ShowAds(() => isFinished = true, null, null);
        // The scripted network leaves the ad open until it reports an end, so this sees the state
        // during the ad: no saving and no music.
        Assert.Equal((false, 0f), (ApplicationManager.enableSave, AudioManager.instance.musicVolumeScale));
        network.Report(ending, AdFormat.Interstitial);
        RunSeconds(0.5f);

        Assert.Equal((true, 1f), (ApplicationManager.enableSave, AudioManager.instance.musicVolumeScale));
        Assert.False(Ads.IsInterstitialShowing());
        // After a closed ad the player has been given something and the callback still waits.
        // After a failed one there is no gift and the callback has run.
        Assert.Equal((isThanked, !isThanked), (Wealth() > wealth, isFinished));
    }

    [Theory, InlineData(AdEvent.Closed), InlineData(AdEvent.DisplayFailed)]
    public void Whoever_waits_for_a_video_hears_of_its_end_even_if_it_was_never_shown(AdEvent ending)
    {
        var network = StartWithScriptedAds();
        var ends = 0;
        Ads.OnRewardedVideoAdClosed += () => ends++;

        // No event for an earned reward is reported, so the reward callback must stay silent while
        // the closing event still comes once.
        Ads.ShowRewardedVideo(() => Assert.Fail("It paid."));
        network.Report(ending, AdFormat.Rewarded);

        Assert.Equal(1, ends);
    }

    [Fact]
    public void Saving_comes_back_when_there_is_no_save_to_credit()
    {
        // An unreadable save is written before the start, so that the closing of the ad finds no
        // player to credit.
        File.WriteAllText(Path.Combine(DataFolder, "PlayerInfo1.dat"), "garbage");
        StartGame();
        ApplicationManager.enableSave = false;
        var isFinished = false;
        InterstitialAdHelper.AdsOnInterstitialClosed(() => isFinished = true, null, null);
        RunSeconds(0.1f);
        Assert.True(isFinished && ApplicationManager.enableSave);
    }

    [Fact]
    public void Failed_loads_are_retried_ever_later_until_one_succeeds()
    {
        var network = StartWithScriptedAds();
        int SecondsUntilRetry()
        {
            // Both values are taken before the failure is reported, so a retry can't slip in
            // uncounted.
            var (loads, start) = (network.Loads, Time.Now);
            network.Report(AdEvent.LoadFailed, AdFormat.Rewarded);
            RunUntil(() => network.Loads > loads);
            return (int)Math.Round(Time.Now - start);
        }

        // The calls run from left to right, and each failure doubles the wait of the one before. A
        // success starts the row again at 2.
        Assert.Equal([2, 4, 8], [SecondsUntilRetry(), SecondsUntilRetry(), SecondsUntilRetry()]);
        network.Report(AdEvent.Loaded, AdFormat.Rewarded);
        Assert.Equal(2, SecondsUntilRetry());
    }

    /// <summary>
    /// A rule covers its last stage too: map 35 still has the rule up to 35, and 36 has the next
    /// one. Progress beyond the last rule, such as 1500 after 999, keeps that last rule. Paying
    /// players have rules of their own.
    /// </summary>
    [Theory]
    [InlineData(false, 35, 35)]
    [InlineData(false, 36, 999)]
    [InlineData(false, 1500, 999)]
    [InlineData(true, 10000, 9999)]
    public void The_reward_rule_follows_progress_and_payment(bool isPaying, int map, int expectedRule)
    {
        StartGame();
        (Data.isPayingUser, Data.storyModeData.currentMap) = (isPaying, map);
        Assert.Equal(expectedRule, RewardAdHelper.GetCurrentRule().toStage);
    }

    /// <summary>
    /// Fulfils the conditions on battles played and time passed, so that a refusal afterwards has
    /// another cause. The 3 battles match the frequency set through the remote values.
    /// </summary>
    private void MakeInterstitialDue()
    {
        Data.countGamePlayToShowVideoAds = 3;
        TestClock.Move(TimeSpan.FromMinutes(1));
        RunSeconds(10);
    }

    private ScriptedAds StartWithScriptedAds()
    {
        var network = new ScriptedAds();
        // The game takes its services when it starts, so the network is replaced before that.
        AdjustServices = services => services with { Ads = network };
        StartGame();
        return network;
    }

    /// <summary>
    /// A network that is ready at once and shows nothing. Events reach the game through Report
    /// alone, so a test decides when and how an ad ends.
    /// </summary>
    private sealed class ScriptedAds : IAdNetwork
    {
        public event Action<AdEvent, AdInfo>? Reported;

        /// <summary>
        /// Loads of any format are counted together, and a wait on this number ends with whichever
        /// comes first.
        /// </summary>
        public int Loads { get; private set; }

        public bool IsInitialized => true;

        public void Report(AdEvent adEvent, AdFormat format) => Reported?.Invoke(adEvent, new(format, "unit", "test"));

        public void Initialize(Action onInitialized) => onInitialized();

        public void Load(AdFormat format) => Loads++;

        public bool IsReady(AdFormat format) => true;

        public void Show(AdFormat format) { }

        public void HideBanner() { }
    }
}
