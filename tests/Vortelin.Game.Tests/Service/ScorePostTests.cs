using static Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Tests;

public sealed class ScorePostTests : ServiceTest
{
    [Fact]
    public void A_full_gift_box_pays_and_counts_once_and_only_a_few_times_a_day()
    {
        Data.missionData.currentMissions.Clear();
        var mission = new WSDailyMissionDetail(MissionInfomation.FirstDailyId + 1);
        (Data.missionData.dailyMissions, Data.missionData.currentDailyMissionDate) = ([mission], Now.Date);
        mission.GetMissionInfo()?.type = MissionInfomation.MissionValueType.OpenBattleGiftBox;
        var (box, state) = (Info.endlessModeInfo.dailyBattleGiftBoxInfo, Data.endlessModeRewardData);
        (state.currentPoint, state.receivedRewardToday) = (box.limitPoint - 20, box.max - 1);
        var goldBefore = Player.gold;

        var filled = PostEndless(new() { numMonstersKilled = 30 }).rewardData;
        var refused = PostEndless(new() { numMonstersKilled = box.limitPoint }).rewardData;

        Assert.Equal(
            (box.limitPoint - 20, box.limitPoint, false),
            (filled?.startPoint, filled?.endPoint, filled?.canGetMoreReward)
        );
        Assert.Equal(filled?.rewards?.Sum(reward => reward.QuantityOf(gold)), Player.gold - goldBefore);
        Assert.Equal((false, null, 0), (refused?.canGetCurrentReward, refused?.rewards, state.currentPoint));
        Assert.Equal(1, mission.currentValue);
    }

    [Fact]
    public void An_endless_egg_is_drawn_only_when_one_was_found_and_fits()
    {
        Assert.Equal(none, PostEndless(new()).egg);
        Assert.True(ItemInfo.IsItemAnEgg(PostEndless(new() { numberOfEgg = 1 }).egg));

        (Info.eggSilverWeightOverrideValue, Info.eggGoldWeightOverrideValue) = (0, 0);
        (Info.eggMagicalWeightOverrideValue, Info.eggSuperMagicalWeightOverrideValue) = (0, 1);
        Player.UnlockPerk(EggChangeDropRatePerk);
        Assert.Equal(SuperMagicalEgg, PostEndless(new() { numberOfEgg = 1 }).egg);

        FillNest();
        Assert.Equal(none, PostEndless(new() { numberOfEgg = 1 }).egg);
    }

    [Fact]
    public void An_unsent_score_waits_for_its_own_board()
    {
        using var server = new LoopbackServer { Behaviour = LoopbackServer.Manner.HangsUp };
        Service.serviceCheckVersionURL = server.Address;
        Data.leaderboardDataV2.InitValueOfflineIfNeeded();

        PostEndless(new() { score = 9000 });
        FinishRequests();
        server.Requests.Clear();
        server.Behaviour = LoopbackServer.Manner.Answers;
        PostRaid(new() { score = 40 });
        FinishRequests();
        PostEndless(new() { score = 10 });
        FinishRequests();

        Assert.Equal(
            ["/bossraid 40", "/game 9000"],
            server.Requests.Select(request => $"{request.Path} {request.Form["score"]}")
        );
        Assert.Equal((null, null), (Data.cachedBestTeam, Data.cachedBestBossRaidTeam));
    }

    [Fact]
    public void A_raid_pays_coins_for_each_bar_and_keeps_the_days_best()
    {
        var first = PostRaid(new() { score = 700, BossRaidMultiplier = 3 });
        var second = PostRaid(new() { score = 100 });

        Assert.Equal(3 * Info.bossRaidInfo.BossCoinPerHealthBar, first.rewards?.Single().QuantityOf(bossRaidCoin));
        Assert.Equal((0, 700, 0), (first.highScore, second.highScore, second.rewards?.Count));
    }

    [Theory]
    [InlineData(false, false, 0)]
    [InlineData(true, false, 1)]
    [InlineData(true, true, 0)]
    public void Only_a_maps_first_win_pays_and_its_egg_is_never_lost(bool isWin, bool wasCleared, int payments)
    {
        var story = Data.storyModeData;
        story.currentMap = wasCleared ? 1 : 0;
        story.SetMapSelectedData(0, 0, 0);
        story.mapInfoSelected = new MapInfo { rewards = [new(gold, 600), new(goldEgg, 1)] };
        FillNest();
        var goldBefore = Player.gold;

        var reply = Ask<WSPostScoreStoryModeResponse>(done =>
            Service.PostScoreStoryMode(new() { score = 55 }, isWin, done)
        );

        Assert.Equal(
            (600 * payments, 2 * payments, 55),
            (Player.gold - goldBefore, reply.rewards?.Count ?? 0, story.highScore[0])
        );
        Assert.Equal(payments, Data.mailBoxData.listMails.Count(mail => mail.reward?.QuantityOf(goldEgg) == 1));
    }

    [Theory, InlineData(true, 0), InlineData(false, 2)]
    public void Won_chests_are_opened_when_they_cannot_be_stacked(bool stacksChests, int opened)
    {
        StackChests(stacksChests);
        Data.dungeonTowerOfTrialsData.currentRewards = [new(petEgg1, 2)];
        var petsBefore = Data.petData.listPetDetail.Count;

        var reply = Ask<WSPostScoreEventTowerOfTrialsResponse>(done =>
            Service.PostScoreEventTowerOfTrials(true, new(), done)
        );

        Assert.Equal(opened, Data.petData.listPetDetail.Count - petsBefore);
        Assert.Equal(opened, reply.rewards?.Count(reward => reward.AsPet != null));
    }

    [Fact]
    public void Each_tower_floor_costs_and_pays_once()
    {
        var tower = Data.dungeonTowerOfTrialsData;
        tower.SetFloors(UtilitiesForWebserviceOffline.GetNewListIdMapTowerOfTrials());
        tower.currentRewards = [.. tower.listMapInfo[0].rewards];
        var goldBefore = Player.gold;
        Player.staminaInfo.stamina = 20;
        WSPostScoreEventTowerOfTrialsResponse Post(bool isWin) =>
            Ask<WSPostScoreEventTowerOfTrialsResponse>(done =>
                Service.PostScoreEventTowerOfTrials(isWin, new() { score = 9 }, done)
            );

        Ask<WSStartDungeonEventResponse>(done => Service.StartEventTowerOfTrials(0, done));
        Assert.Equal(20 - tower.listMapInfo[0].staminaCost, Player.staminaInfo.stamina);
        Assert.Equal((null, 9, 0), (Post(isWin: false).rewards, tower.highScore, tower.currentMap));
        tower.listMapInfo.ForEach(_ => Post(isWin: true));

        Assert.Equal(0, Post(isWin: true).rewards?.Count);
        Assert.Equal(
            tower.listMapInfo.SelectMany(map => map.rewards).Sum(reward => reward.QuantityOf(gold)),
            Player.gold - goldBefore
        );
    }

    [Fact]
    public void What_a_raid_or_a_mail_brings_after_the_weeks_end_belongs_to_the_new_week()
    {
        var raid = BossRaidStorage.Instance.Data;
        raid.CheckForRefresh();
        raid.BossCoin = 500;
        TestClock.Move(TimeSpan.FromDays(7));

        PostRaid(new() { BossRaidMultiplier = 3, score = 70 });
        raid.CheckForRefresh();
        Assert.Equal((3 * Info.bossRaidInfo.BossCoinPerHealthBar, 70), (raid.BossCoin, raid.LeaderBoardData.HighScore));

        TestClock.Move(TimeSpan.FromDays(1));
        Data.inventoryData.AddStackableItem(bossRaidTicket, 1);
        raid.CheckForRefresh();
        Assert.Equal(raid.TotalAttempt + 1, raid.CurrentAttempt);
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void A_developers_test_battle_is_answered_and_credits_nothing(bool isWin, int rewards)
    {
        IsDeveloper = true;
        StartGame();
        TestGamePlay.StopSaving();
        var before = (Player.gold, Data.petData.listPetDetail.Count);

        var story = Ask<WSPostScoreStoryModeResponse>(done =>
            Service.PostScoreStoryMode(new() { score = 55 }, isWin, done)
        );
        var tower = Ask<WSPostScoreEventTowerOfTrialsResponse>(done =>
            Service.PostScoreEventTowerOfTrials(isWin, new() { score = 66 }, done)
        );

        Assert.Equal((55, 66), (story.highScore, tower.highScore));
        Assert.Equal((rewards, rewards), (story.rewards?.Count ?? 0, tower.rewards?.Count ?? 0));
        Assert.Equal(before, (Player.gold, Data.petData.listPetDetail.Count));
    }

    private static WSPostScoreResponse PostEndless(CollectionInfo tally) =>
        Ask<WSPostScoreResponse>(done => Service.PostScore(tally, done));

    private static WSPostScoreStoryModeResponse PostRaid(CollectionInfo tally) =>
        Ask<WSPostScoreStoryModeResponse>(done => Service.PostScoreBossRaid(tally, done));
}
