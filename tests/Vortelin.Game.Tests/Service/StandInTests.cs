namespace Vortelin.Tests;

public sealed class StandInTests : ServiceTest
{
    [Fact]
    public void Boards_are_empty_posts_accepted_and_the_player_welcomed()
    {
        Assert.Empty(
            Succeed<WSLeagueLeaderboardV2Response>(done =>
                Service.LoadLeagueLeaderboardV2(5, "d", null, "1", done)
            ).leaderboards
        );
        Assert.Empty(
            Succeed<WSBossRaidV2Response>(done =>
                Service.RequestBossRaidLeaderBoardData(5, "d", null, "1", done)
            ).leaderboards
        );
        Assert.True(
            Succeed<WSLeagueLeaderboardResponse>(done =>
                Service.LoadLeagueLeaderboard(5, "d", null, "1", done)
            ).timeLeft > 0
        );
        Assert.Equal(
            7,
            Succeed<WSLeagueRewardResponse>(done => Service.LoadOfflineLeagueEndReward(7, "d", null, done)).version
        );
        Assert.Equal(17, Succeed<WSLeagueSeasonPrizeResponse>(done => Service.LoadSeasonPrize(done)).prizeBoard?.Count);
        Assert.StartsWith(
            "Welcome",
            Succeed<WSAnnouncementResponse>(done => Service.GetAnnouncement(done)).announcement?[0].message
        );
        Succeed<WSBaseDataResponse>(done => Service.PostBossRaidData(1, new(), done));
        Succeed<WSBaseDataResponse>(done => Service.UpdateSocialIdOffline("d", "me", done));
        Ask<WSBaseDataResponse>(Service.MergeFBAccount);
        Assert.Equal(LoginType.Facebook, LoginPreferences.Type);
    }

    [Fact]
    public void Frames_are_answered_with_the_balance_after_paying_or_refused()
    {
        (Player.gold, Player.diamond) = (2500, 600);

        var hired = Succeed<WSBuyFrameResponse>(done => Service.HireFrame(FrameId.Gold, done));
        var bought = Succeed<WSBuyFrameResponse>(done => Service.BuyFrame(FrameId.Coffin, done));
        var tooDear = Await<WSBuyFrameResponse>(done => Service.BuyFrame(FrameId.Gold, done));
        Succeed<WSBaseDataResponse>(done => Service.EquipFrame(FrameId.Gold, done));
        Succeed<WSBaseDataResponse>(done => Service.UnEquipFrame(FrameId.Gold, done));

        Assert.Equal((1700, 600, 2500, 400), (hired.gold, hired.diamond, bought.gold, bought.diamond));
        Assert.Equal((false, "2002-You can't afford that frame yet."), (tooDear.Ok, tooDear.Error?.message));
        Assert.Equal((2500, 600), (Player.gold, Player.diamond));
        Assert.All(
            Info.frameInfo.frames,
            frame => Assert.True(frame is { sprFrame: not null, sprBackground: not null, myName: not "" })
        );
    }

    private static T Succeed<T>(Action<Action<bool, WSError?, T?>> operation)
        where T : class
    {
        var (ok, _, reply) = Await(operation);
        Assert.True(ok);
        return Assert.IsType<T>(reply);
    }
}
