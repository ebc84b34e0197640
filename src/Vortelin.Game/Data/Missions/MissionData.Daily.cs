/*
 * Runs the daily change of missions. StartDay calls ResetDailyMission when the main missions are
 * done and the last set is from another day. It settles the old set, draws the new one, restarts
 * unfinished weekly video missions and stamps the date, which also marks daily missions as on.
 */
using static Vortelin.Game.MissionInfomation;

namespace Vortelin.Game;

public sealed partial class MissionData
{
    private const int TreasureHuntMissionId = 2005;
    private const int MountLevelMissionId = 2008;

    /// <summary>By how many levels the player's mounts can still grow. Another mount may take days to summon.</summary>
    private static int LevelsLeftToFeed =>
        Mounts.Where(mount => mount.hasSummoned).Sum(mount => mount.levelMax - mount.level);

    /// <summary>Pays out what was finished and not claimed, then draws one new mission from each daily pool.</summary>
    public void ResetDailyMission(Action? onFinished = null)
    {
        // This has to come before the draw, which replaces the list and with it any unclaimed
        // rewards.
        foreach (var mission in dailyMissions.Where(mission => mission.IsCompleted() && !mission.isClaimedReward))
        {
            mission.isClaimedReward = true;
            mission.GetMissionInfo()?.rewards.ForEach(Grant);
        }
        MainMenuScreenController.Current?.UpdateCashValue();
        MainMenuScreenController.Current?.StartCountDownEnergy();

        // A pool with nothing doable today is left out, so the set can be smaller than the number
        // of pools. The filter also ensures that DrawFrom never gets an empty list.
        dailyMissions =
        [
            .. DailyPools().Select(pool => pool.FindAll(CanBeDoneToday)).Where(pool => pool.Count > 0).Select(DrawFrom),
        ];

        // A weekly video mission has to be done within one day.
        foreach (var mission in Unfinished(currentWeeklyMissions.SelectMany(week => week), MissionValueType.WatchAd))
            mission.Reset();

        Log.Info("errorx :  reset daily misssion");
        // StartDay compares this date with today, so without it each call would draw another set.
        currentDailyMissionDate = Save.calendar.Today;
        onFinished?.Invoke();
    }

    private static List<MissionInfomation>[] DailyPools()
    {
        var game = GameInformation.instance;
        return
        [
            game.poolLeagueMissionInfos,
            game.poolResourceMissionInfos,
            game.poolRetentionMissionInfos,
            game.poolResourceProgressMissionInfos,
            game.poolAdActivity1MissionInfos,
            game.poolSafetyMissionInfos,
        ];
    }

    /// <summary>
    /// Season points go straight to the season pass; other rewards are handed to RewardClaim.
    /// </summary>
    private static void Grant(MissionRewardInfo reward)
    {
        if (reward.item == ItemInfo.ItemID.SeasonPoint)
            Season.AddPoints(reward.numberOfRewardItem);
        else
            RewardClaim.Keep(reward.RewardData);
    }

    private static WSDailyMissionDetail DrawFrom(List<MissionInfomation> pool)
    {
        var mission = new WSDailyMissionDetail(pool[Rng.Range(0, pool.Count)].id);
        // A backup less than a day old makes a backup mission start out complete, with its
        // progress at the target.
        var hasFreshBackup = DateTimeHelper.Instance.GetTimeNow() - Save.lastSaveTime < TimeSpan.FromDays(1);
        if (hasFreshBackup && mission.IsOfType(MissionValueType.BackupData))
            mission.currentValue = mission.GetRealTargetValue();
        return mission;
    }

    /// <summary>
    /// Keeps out missions the player could not finish: binding an account when no longer a guest, a
    /// treasure hunt still locked, or more mount levels than remain. With mounts 3 and 4 levels
    /// below their maximum, 7 are left, so a target of 7 passes and 8 does not.
    /// </summary>
    private bool CanBeDoneToday(MissionInfomation info) =>
        info switch
        {
            { type: MissionValueType.BindAccount } => (LoginType)Preferences.GetInt(PreferenceKeys.LoginType, 0)
                == LoginType.Guest,
            { id: TreasureHuntMissionId } => Save.treasureHuntData.isFeatureUnlocked(),
            { id: MountLevelMissionId } => LevelsLeftToFeed >= info.TargetAtLevel(Save.playerData.level),
            _ => true,
        };
}
