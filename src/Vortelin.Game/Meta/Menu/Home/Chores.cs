/*
 * Works out afresh on each read, from the live data, whether the player has something to do,
 * stopping at the first source that says yes.
 */
namespace Vortelin.Game;

/// <summary>What waits for the player on the home screen.</summary>
public static class Chores
{
    /// <summary>Whether there is anything to grow, claim or hatch.</summary>
    public static bool AreWaiting =>
        CanGrowMount || CanClaimMission || CanClaimAchievement || Data.inventoryData.eggStoreData.canHatchEgg;

    public static bool CanClaimAchievement =>
        Data.achievementData.achievements.Exists(goal => goal.IsCompleted() && !goal.isClaimedReward);

    private static DataManager Data => DataManager.Instance;

    /// <summary>
    /// False when there is no current mount.
    /// </summary>
    private static bool CanGrowMount =>
        Data.mountData.currentMountDetail is { } mount && (mount.CanFeedToUpLevel() || mount.CanFeedToEvolve());

    private static bool CanClaimMission =>
        MissionsInForce.Any(mission => mission.IsCompleted() && !mission.isClaimedReward);

    /// <summary>
    /// One list counts at a time: while the daily missions are on, a finished mission among the
    /// current ones doesn't count.
    /// </summary>
    private static IEnumerable<WSOrderedMissionDetail> MissionsInForce =>
        Data.missionData.dailyMissionIsOn ? Data.missionData.dailyMissions : Data.missionData.currentMissions;
}
