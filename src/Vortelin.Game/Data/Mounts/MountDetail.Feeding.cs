/*
 * Lets the player turn gold into mount experience on the client first, with the web service told
 * afterwards. Feed prices the experience, has FeedStatus judge it, then raises exp and level
 * through GainExp, takes the gold, answers the caller and counts missions. Unless the feed is a
 * fake one, ReportFeed then sends it and keeps a ticket in _stackFeed until a reply comes. A
 * failed reply drops all waiting tickets together.
 */
namespace Vortelin.Game;

public sealed partial class MountDetail
{
    public int expLimit => MountData.ExpNeedToUpLevel(level);
    public int goldNeedToUpLevel => MountData.GoldNeedToUpLevel(level);

    /// <summary>
    /// Tickets of the feeds that the service has not answered yet.
    /// Nothing in the game uses it at present.
    /// </summary>
    public IReadOnlyList<int> stackFeed => _stackFeed;

    /// <summary>Whether the player's gold buys the rest of this level.</summary>
    public bool CanFeedToUpLevel() =>
        hasSummoned && !MountData.IsMaxLevel(level) && Player.gold >= GoldFor(expLimit - exp);

    /// <summary>Turns gold into experience at once, and tells the service afterwards.</summary>
    public void Feed(
        int expBonus,
        Action<FeedMountResult>? result,
        bool isFakeService = false,
        Action? callbackWhenFeedError = null
    )
    {
        // The price depends on the current level, so it is fixed before GainExp can change that
        // level.
        var cost = GoldFor(expBonus);
        var status = FeedStatus(cost);
        if (status != FeedMountResult.Status.Successful)
        {
            result?.Invoke(new(status, level, exp));
            return;
        }

        var levelBefore = level;
        GainExp(expBonus);
        Player.gold -= cost;
        result?.Invoke(new(status, level, exp));
        CountLevelsForMissions(level - levelBefore);
        if (!isFakeService)
            ReportFeed(callbackWhenFeedError);
    }

    public void ResetStackFeed()
    {
        _stackFeed.Clear();
        tmpFeed = 0;
    }

    /// <summary>
    /// Integer division gives the experience one gold buys, then the gold needed. With expLimit 100
    /// and a level price of 20, one gold buys 5, so 52 experience costs 10. A level without a
    /// positive price costs one gold per point.
    /// </summary>
    private int GoldFor(int experience) =>
        goldNeedToUpLevel > 0 ? experience / (expLimit / goldNeedToUpLevel) : experience;

    private FeedMountResult.Status FeedStatus(int cost)
    {
        if (!CheckSummoned())
            return FeedMountResult.Status.NotBeSummonedYet;
        if (MountData.IsMaxLevel(level))
            return FeedMountResult.Status.MaxLevel;
        return Player.gold < cost ? FeedMountResult.Status.NotEnoughGold : FeedMountResult.Status.Successful;
    }

    private void GainExp(int amount)
    {
        exp += Math.Max(amount, 0);
        // One feed can pass several levels, and expLimit is read again for each. If two levels
        // need 100 and 150, a gain of 270 from zero ends two levels up with 20 left.
        while (!MountData.IsMaxLevel(level) && exp >= expLimit)
        {
            if (GameSetting.isTestMode)
                Log.Info($"Level up! {level}");
            // Subtract before raising the level, because expLimit follows level and would
            // otherwise be the next level's requirement.
            exp -= expLimit;
            level++;
        }

        if (MountData.IsMaxLevel(level))
        {
            exp = 0;
            CountAchievement(AchievementValueType.Brivel50Level);
        }
        else if (exp > 0 && GameSetting.isTestMode)
        {
            Log.Info("Exp up!");
        }
    }

    /// <summary>
    /// A feed that gains three levels adds 3 to the first mission type but only 1 to the second,
    /// which counts feeds that levelled up.
    /// </summary>
    private static void CountLevelsForMissions(int levelsGained)
    {
        if (levelsGained == 0)
            return;
        var missions = DataManager.Instance.missionData;
        missions.AddValueToOrderedMission(MissionInfomation.MissionValueType.FeedBrivelTillUpLevel, levelsGained);
        missions.AddValueToOrderedMission(MissionInfomation.MissionValueType.LevelUpBrivel, 1);
    }

    private void ReportFeed(Action? onError)
    {
        var ticket = tmpFeed++;
        _stackFeed.Add(ticket);
        WebserviceHelper.Instance.FeedMount(
            (success, _, _) =>
            {
                if (success)
                {
                    _stackFeed.Remove(ticket);
                }
                else if (_stackFeed.Count > 0)
                {
                    // Emptying the list keeps further failures from the same batch silent, so
                    // onError runs once for them unless a new feed has been reported meanwhile.
                    ResetStackFeed();
                    onError?.Invoke();
                }
            }
        );
    }
}
