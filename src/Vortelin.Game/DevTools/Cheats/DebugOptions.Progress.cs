/*
 * Moves the player ahead in level, story, stars, login days, missions and league by writing to the
 * saved game's data. Target values are set as options first and read when the matching action is
 * pressed. ClearChapters does the story work for both the tutorial and the stage cheat, and
 * SetStars is the one place that writes stars. Story changes end with Relaunch.
 */
namespace Vortelin.Game;

// Short cuts through the story, the days, the missions and the league.
public sealed partial class DebugOptions
{
    private const string DailyLogin = "DailyLogin";
    private const string Missions = "Mission&Achievement";
    private const string FinishLeague = "Cheat Finish League";
    private const int AllStars = 3;
    private const int UntouchedLastMaps = 5;

    [Option(Utils, 1)]
    public int TargetLevel { get; set; } = 1;

    [Option(Utils, 5)]
    public int TargetChapter { get; set; } = 10;

    [Option(Utils, 7)]
    public int CheatDay { get; set; } = 1;

    private static StoryModeData Story => Data.storyModeData;

    [Option(Utils, 2)]
    public void CheatLevel()
    {
        if (!DataManager.isInited)
            return;
        Player.level = TargetLevel;
        DataManager.Save();
    }

    [Option(Utils, 5)]
    public void FinishAllTutorial()
    {
        Player.name = $"GUEST{Rng.Range(0, 100_000)}";
        // Only a player still at level 1 or below is lifted to 4, so higher progress isn't
        // lowered.
        if (Player.level <= 1)
            (Player.exp, Player.level) = (1, 4);
        ClearChapters(1);
        // Has to follow ClearChapters, which sets the current map to the number of maps in the
        // first chapter.
        Story.currentMap = 9;
        Data.TutorialComplete.Add(TutorialKeys.FirstStage);
        Relaunch();
    }

    [Option(Utils, 5)]
    public void CheatStage()
    {
        if (ClearChapters(TargetChapter))
            Relaunch();
    }

    [Option(Utils, 5)]
    public void CheatStar()
    {
        // Bounded by both the maps already passed and the length of the star list, so neither can
        // push the index too far.
        for (var map = 0; map < Math.Min(Story.currentMap, Story.stars.Count); map++)
            SetStars(map, AllStars);
        Relaunch();
    }

    /// <summary>
    /// With a CheatDay of 1 the last login becomes midnight yesterday; 3 puts it three days back.
    /// </summary>
    [Option(Utils, 8)]
    public void CheatNextDay() => Data.lastLogedInDate = Now.Date.AddDays(-CheatDay);

    [Option(DailyLogin)]
    public void ComeToNextDay() => MoveLoginDay(1);

    [Option(DailyLogin)]
    public void ComeToPrevDay() => MoveLoginDay(-1);

    [Option(Missions)]
    public void CompleteAMission()
    {
        var missions = Data.missionData;
        CompleteFirst(missions.currentStarterMissions);
        // The joined list is new but holds the same mission objects, so completing one changes the
        // real mission. One press finishes at most one starter mission and one other, the first
        // still open in each list.
        CompleteFirst(
            missions.dailyMissionIsOn
                ? [.. missions.dailyMissions, .. missions.currentWeeklyMissions.SelectMany(week => week)]
                : missions.currentMissions
        );

        static void CompleteFirst(List<WSOrderedMissionDetail> list) =>
            list.Find(mission => !mission.IsCompleted())?.ForceComplete();
    }

    [Option(Missions)]
    public void CompleteAAchievement() =>
        Data.achievementData.achievements.Find(achievement => !achievement.IsCompleted())?.ForceComplete();

    [Option(FinishLeague)]
    public void CheatFinishLeague()
    {
        // An end ten seconds ago has already passed when it is next compared with the game's time.
        Data.leaderboardDataV2.leagueEndDate = Now.AddSeconds(-10);
        DataManager.Save();
    }

    [Option(FinishLeague)]
    public void CheatBestScore() => Data.bestScoreInWeek2 = 3000;

    [Option("FeatureUnlock")]
    public void ClearFeatureUnlocks()
    {
        Data.FeatureUnlock.Clear();
        Relaunch();
    }

    /// <summary>
    /// Returns false and changes nothing if the chapter doesn't exist. With chapters of 10 maps, a
    /// star list of 50 and a count of 2, the current map becomes 20, maps 0 to 19 get three stars,
    /// 20 to 44 get none, and 45 to 49 keep theirs. The last stage is counted from 0, so it becomes
    /// 1.
    /// </summary>
    private static bool ClearChapters(int count)
    {
        var chapters = GameInformation.instance.mapStoryModeInfo.listStageInfo;
        if (count < 1 || count > chapters.Count)
        {
            Log.Error($"There is no chapter {count}; the story has {chapters.Count}.");
            return false;
        }

        var maps = chapters.Take(count).Sum(chapter => chapter.listMapInfo.Count);
        Story.currentMap = maps;
        for (var map = 0; map < Story.stars.Count - UntouchedLastMaps; map++)
            SetStars(map, map < maps ? AllStars : 0);
        Story.lastCurrentStage = count - 1;
        return true;
    }

    /// <summary>
    /// The two lists describe the same maps and are written together to stay in step; the map must
    /// be a valid index in both.
    /// </summary>
    private static void SetStars(int map, int stars) =>
        (Story.stars[map], Story.listStarData[map]) = (stars, new(stars));

    private static void MoveLoginDay(int by)
    {
        var login = Data.dailyLoginRewardData;
        var day = login.numberOfRewardReceived + by;
        login.lastReceiveRewardDate = DateTime.MinValue;
        // Stepping past the last reward wraps to 0, but stepping back stops at 0: with 7 rewards,
        // 6 and one more gives 0, and 0 less one stays 0.
        login.numberOfRewardReceived =
            day >= GameInformation.instance.loginRewardInfo.rewards.Count ? 0 : Math.Max(day, 0);
        MainMenuScreenController.Current?.homePanel.OnButtonLoginRewardClicked();
    }
}
