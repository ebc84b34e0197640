/*
 * Answers mission, achievement and video requests, mostly with a bare confirmation or data already
 * held. The real work is in ClaimMissionReward, which adds season points at once but only
 * forecasts the level: LevelAfter plays the climb through on copies, and LevelUpRewards turns the
 * result into goods. The forecast starts from the player's current level and experience, so it
 * must run before the caller credits the mission's experience.
 */
using System.Globalization;

namespace Vortelin.Game;

// Missions, achievements and videos, answered on the device. The callers credit the rewards.
public partial class WebserviceHelper
{
    /// <summary>Adds the mission's season points, and tells what the level that its experience reaches will give.</summary>
    public void ClaimMissionReward(string missionId, Action<bool, WSError?, WSClaimMissionRewardResponse> onFinished)
    {
        var exp = 0;
        // A mission that isn't found counts as one without rewards and still gets an answer; an id
        // that isn't a number throws.
        var mission = Data.missionData.GetMissionInfo(int.Parse(missionId, CultureInfo.InvariantCulture));
        foreach (var reward in mission?.rewards ?? [])
        {
            if (reward.rewardItem.id == ItemInfo.ItemID.exp)
                exp = reward.numberOfRewardItem;
            else if (reward.rewardItem.id == ItemInfo.ItemID.SeasonPoint)
                Player.seasonPassData.AddPoints(reward.numberOfRewardItem);
        }
        Answer(onFinished, new() { levelUpRewards = LevelUpRewards(Player.level, LevelAfter(exp)) });
    }

    public void RefreshOnNewDay(Action<bool, WSError?, WSRefreshOnNewDayResponse> onFinished) =>
        Answer(onFinished, new() { dailyMissions = Data.missionData.dailyMissions });

    public void WatchVideoForResource(Action<bool, WSError?, WSBaseDataResponse?>? onFinished) => Confirm(onFinished);

    public void ClaimAchievementReward(Action<bool, WSError?, WSBaseDataResponse> onFinished) =>
        Answer(onFinished, new());

    private static int LevelAfter(int addedExp)
    {
        // If level 3 needs 100 and level 4 needs 150, 260 experience at level 3 leaves 160, then
        // 10, and gives 5. The maximum is tested first, so the climb stops there whatever is left.
        var (level, exp) = (Player.level, Player.exp + addedExp);
        for (; !Info.isLevelMaxed(level) && exp >= Info.GetExpForLevel(level); level++)
            exp -= Info.GetExpForLevel(level);
        return level;
    }

    private static List<StackableItemData>? LevelUpRewards(int oldLevel, int newLevel) =>
        newLevel > oldLevel
            ? Info.levelUpInfos.GenerateLevelUpReward(newLevel, Data.mountData.originalMountType)
            : null;
}
