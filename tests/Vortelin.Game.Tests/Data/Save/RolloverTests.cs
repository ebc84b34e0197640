/*
 * Plays a return to the game after the clock has moved by some days, forwards or backwards.
 * UseUpTheDay raises each daily count to one, ComeBack restarts the game and signs in again, and
 * DailyCounts shows what is left. A return on another day must reset all of this once, and a
 * second return on the same day must change nothing.
 */
namespace Vortelin.Tests;

/// <summary>A player with daily missions and a season under way comes back after the clock has moved.</summary>
public class RolloverTests : GameTest
{
    /// <summary>
    /// Runs before each case. Signing in comes first because its reply loads the data that the next
    /// lines change.
    /// </summary>
    public RolloverTests()
    {
        SignIn();
        Data.missionData.currentMissions.ForEach(mission => mission.isClaimedReward = true);
        Data.missionData.ResetDailyMission();
        ApplicationManager.instance.ResetSeasonPass();
    }

    /// <summary>
    /// 400 days span many seasons, yet the season number rises by just one. A clock turned back
    /// never starts a season.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(7, 0)]
    [InlineData(31, 1)]
    [InlineData(400, 1)]
    [InlineData(-1, 0)]
    [InlineData(-40, 0)]
    public void Everything_rolls_over_once(int days, int newSeasons)
    {
        var season = Player.seasonPassData.ID;
        UseUpTheDay();

        ComeBack(days);
        Assert.Equal([0, 0, 0, 0, 0], DailyCounts());
        Assert.Equal(Now.Date, Data.missionData.currentDailyMissionDate.Date);
        Assert.Equal(season + newSeasons, Player.seasonPassData.ID);
        // Matters most for a clock turned back 40 days, when the old refresh time would lie 40
        // days ahead.
        Assert.True(Data.luckyWheelData.refreshTime < Now.AddDays(2));

        // Raises the counts and a mission's progress again, so that a second reset would show in
        // the counts or in the missions' text.
        UseUpTheDay();
        var missions = JsonFieldOnlyMapper.ToJson(Data.missionData.dailyMissions);
        var mails = Data.mailBoxData.listMails.Count;

        ComeBack(days: 0);
        Assert.Equal([1, 1, 1, 1, 1], DailyCounts());
        Assert.Equal(missions, JsonFieldOnlyMapper.ToJson(Data.missionData.dailyMissions));
        Assert.Equal((season + newSeasons, mails), (Player.seasonPassData.ID, Data.mailBoxData.listMails.Count));
    }

    [Fact]
    public void A_season_that_ended_while_the_game_was_closed_pays_its_unclaimed_missions()
    {
        Data.missionData.currentWeeklyMissions.ForEach(week => week.ForEach(mission => mission.ForceComplete()));
        // Makes sure that the mail found later comes from the end of the season.
        Assert.DoesNotContain(Data.mailBoxData.listMails, IsSeasonReward);

        ComeBack(days: 31);

        Assert.Contains(Data.mailBoxData.listMails, IsSeasonReward);
        Assert.All(Data.missionData.currentWeeklyMissions[0], mission => Assert.False(mission.IsCompleted()));
    }

    private static bool IsSeasonReward(MailDetail mail) => mail.kind == MailDetail.MailType.SeasonPassReward;

    private static void SignIn() =>
        WebserviceHelper.Instance.Login("guest", "", "", (_, _, reply) => LoginManager.LoadDataFromServer(reply));

    /// <summary>
    /// Each count listed here must also be raised in UseUpTheDay, or the expected row of ones
    /// fails.
    /// </summary>
    private static int[] DailyCounts() =>
        [
            Data.todayGamePlayCount,
            Data.videoAdData.earnedGoldCount,
            Data.videoAdData.piggyRVCount,
            Data.gamePlayAdditionalRewardData.numberOfRewardReceived,
            Player.usedFreeReviveCount,
        ];

    private static void UseUpTheDay()
    {
        Data.todayGamePlayCount++;
        Data.videoAdData.earnedGoldCount++;
        Data.videoAdData.piggyRVCount++;
        Data.gamePlayAdditionalRewardData.LogReceivedReward();
        Player.usedFreeReviveCount++;
        Data.missionData.dailyMissions[0].currentValue++;
    }

    private void ComeBack(int days)
    {
        RestartGame(TimeSpan.FromDays(days));
        SignIn();
    }
}
