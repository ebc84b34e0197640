/*
 * Reports battles by two routes: progress events through CentralizeAnalytics, and named events
 * with a dictionary of values through ApplicationManager. The selected map, floor, mount and pets
 * are read from DataManager at the moment of each call, so the calls must come before the
 * selection changes. The result methods also need the outcome and the tally to be final. Starting
 * an endless battle advances a stored counter, so its start should be logged once per battle.
 */
using static Vortelin.Game.CentralizeAnalytics;
using static Vortelin.Game.GameSetting;

namespace Vortelin.Game;

/// <summary>The analytics events of a battle's start and result.</summary>
public static class BattleAnalytics
{
    private const int TeamPowerStep = 1000;

    private static DataManager Data => DataManager.Instance;

    private static ApplicationManager Application => ApplicationManager.instance;

    /// <summary>
    /// Counts from zero: map 0 becomes stage_1 in progress events, while the story events send the
    /// plain 0 as stage_id.
    /// </summary>
    private static int Map => Data.storyModeData.CurrentMapSelected;

    private static string StageName => $"stage_{Map + 1}";

    /// <summary>
    /// A map beyond the end of the list yields the default value instead of throwing.
    /// </summary>
    private static int Stars => Data.storyModeData.stars.ElementAtOrDefault(Map);

    private static bool IsTrackedStory =>
        gamePlayMode == GamePlayMode.StoryMode && GameInformation.instance.IsTrackingStory(Map + 1);

    /// <summary>
    /// Position in the tower's list, counted from zero; -1 if no floor is selected or the selected
    /// one is not in the list.
    /// </summary>
    private static int Floor =>
        Data.dungeonTowerOfTrialsData.mapInfoSelected is { } floor
            ? GameInformation.instance.mapTowerOfTrialsInfo.listMapInfo.IndexOf(floor)
            : -1;

    public static void LogProgressStart()
    {
        if (IsTrackedStory)
            CentralizeAnalytics.LogProgressStart(GAWorlds.GAMEPLAY, GAStages.STORY, StageName, Stars);
    }

    public static void LogProgressEnd(bool isWin, bool didQuit)
    {
        var isStory = gamePlayMode == GamePlayMode.StoryMode;
        // Untracked story stages report no progress at all. Other modes pass, grouped under OTHER
        // with the mode's name in place of a stage.
        if (isStory && !IsTrackedStory)
            return;
        var (stage, progress) = isStory ? (GAStages.STORY, StageName) : (GAStages.OTHER, $"{gamePlayMode}");
        if (isWin)
            CentralizeAnalytics.LogProgressEnd(GAWorlds.GAMEPLAY, stage, progress, isStory ? Stars : 0);
        else
            LogProgressFail(GAWorlds.GAMEPLAY, stage, progress, didQuit ? 1 : 0);
    }

    public static void LogStartGameAnalyticEvents(GamePlayManager battle)
    {
        // A missing mount or pet gives null here, and SetCrashKey then writes nothing for that
        // key.
        SetCrashKey("Mount", Data.mountData.currentMountDetail?.mountType);
        SetCrashKey("PetLeft", Data.petData.currentPetOnLeftDetail?.petType);
        SetCrashKey("PetRight", Data.petData.currentPetOnRightDetail?.petType);

        var power = TeamPower(battle);
        // Modes without a case, such as the boss raid, send no start event.
        switch (gamePlayMode)
        {
            case GamePlayMode.TowerOfTrials:
                Application.LogEvent("tower_of_trials_start", new() { ["team_power"] = power, ["floor_id"] = Floor });
                break;
            case GamePlayMode.StoryMode:
                SLog.Log($"###### story_level_start: {Map}");
                Application.LogEvent("story_level_start", new() { ["team_power"] = power, ["stage_id"] = Map });
                break;
            case GamePlayMode.Endless:
                // The counter is raised before it is passed on, so the first league game reports
                // 1, which matches the first milestone.
                Application.LogMilestone(
                    "league_game_start",
                    ++CountAdjustStorage.Data.countLeagueGameStart,
                    1,
                    10,
                    50,
                    100
                );
                Application.LogEvent("league_game_start", new() { ["team_power"] = power });
                break;
        }
    }

    public static void LogResult(GamePlayManager battle)
    {
        var tally = battle.collectionInfo;
        var values = new Dictionary<string, object>
        {
            ["player_lv"] = Data.playerData.level,
            ["team_power"] = TeamPower(battle),
            ["health_lost"] = tally.healthLost,
        };
        // In a boss raid this key is left out altogether rather than sent as 0.
        if (gamePlayMode != GamePlayMode.BossRaid)
            values["video_reward_box"] = tally.numberOfAdditionalRewardChest > 0 ? 1 : 0;

        // The win is tested first, so a battle that is both won and quit counts as complete.
        var outcome =
            battle.isWin ? "complete"
            : battle.didQuitByUser ? "quit"
            : "fail";
        switch (gamePlayMode)
        {
            case GamePlayMode.StoryMode:
                values["stage_id"] = Map;
                if (battle.isWin)
                    SLog.Log($"###### story_level_complete: {Map}");
                Application.LogEvent($"story_level_{outcome}", values);
                break;
            case GamePlayMode.TowerOfTrials:
                values["floor_id"] = Floor;
                Application.LogEvent($"tower_of_trials_{outcome}", values);
                break;
            case GamePlayMode.BossRaid:
                AddRaidValues(values, tally);
                Application.LogEvent($"boss_raid_{outcome}", values);
                break;
            default:
                // Divides by 60 and rounds up to one decimal: a difference of 125 gives 20.83,
                // then 21, then 2.1.
                values["time_played"] = Math.Ceiling((Time.Now - battle.startGameTime) / 60 * 10) / 10;
                // The step depends on the size of the score: 9,800 is sent as 10,000, but 12,300
                // as 15,000.
                values["score"] = RoundScore(tally.score);
                values["wave"] = battle.waveManager.indexWave;
                // This branch takes the modes not listed above and looks only at whether the
                // player quit, so a win is logged as league_game_over too.
                Application.LogEvent(battle.didQuitByUser ? "league_game_quit" : "league_game_over", values);
                break;
        }
    }

    /// <summary>Rounds up, the more coarsely the higher the score.</summary>
    public static int RoundScore(int score) =>
        Constant.CeilToNearestInterval(
            score,
            score switch
            {
                < 10_000 => 500,
                < 100_000 => 5000,
                _ => 50_000,
            }
        );

    private static void AddRaidValues(Dictionary<string, object> values, CollectionInfo tally)
    {
        // The cast to a nullable int lets a missing boss become 0; the pets below work the same
        // way.
        values["boss_id"] = (int?)BossRaidStorage.Instance.Data.CurrentBoss?.typeEnemy ?? 0;
        values["brivel_id"] = (int)Data.mountData.currentMountType;
        values["pet_id_right"] = (int?)Data.petData.currentPetOnRightDetail?.petType ?? 0;
        values["pet_id_left"] = (int?)Data.petData.currentPetOnLeftDetail?.petType ?? 0;
        values["coin_boxes"] = tally.BossRaidMultiplier;
    }

    /// <summary>
    /// Rounds up to whole thousands, so a power of 12,300 is reported as 13,000.
    /// </summary>
    private static int TeamPower(GamePlayManager battle) =>
        Constant.CeilToNearestInterval(battle.currentGamePlayInfo.GetTotalTeamPowerInWaveManager(), TeamPowerStep);

    private static void SetCrashKey(string key, Enum? kind)
    {
        if (kind != null)
            Services.CrashReporter.SetCustomKey(key, $"{kind}");
    }
}
