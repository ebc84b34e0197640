/*
 * Settles an endless battle on the device: it draws the egg, advances the daily gift box and
 * queues the best team for the league. PostScore builds its reply from DrawEndlessEgg and
 * FillGiftBox, and the latter already changes the saved box state and credits rewards. The team is
 * kept in Data.cachedBestTeam until the service accepts it, so PostPendingLeagueScore can be
 * called again after a failed or skipped request.
 */
using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Game;

// Posting the score of an endless battle.
public partial class WebserviceHelper
{
    /// <summary>Tells the battle's egg, which the caller stores, fills the daily gift box and posts the best team.</summary>
    public void PostScore(CollectionInfo collectionInGame, Action<bool, WSError?, WSPostScoreResponse> onFinished)
    {
        Data.todayGamePlayCount++;
        // However many eggs the battle collected, at most one is drawn, and none when the egg
        // store has no room.
        var getsEgg = collectionInGame.numberOfEgg > 0 && Data.inventoryData.eggStoreData.canAddEgg;
        var reply = new WSPostScoreResponse
        {
            highScore = Data.bestScoreInWeek2,
            egg = getsEgg ? DrawEndlessEgg() : ItemID.none,
            rewardData = FillGiftBox(collectionInGame),
        };
        // Must come before the posting below, which sends whatever is cached. With 900 pending, a
        // battle of 800 leaves the 900 in place; an equal score does too.
        Data.cachedBestTeam = BetterTeam(Data.cachedBestTeam, collectionInGame.score);
        PostPendingLeagueScore();
        Answer(onFinished, reply);
    }

    /// <summary>Sends the best endless team that the service hasn't accepted yet, while the league's week runs.</summary>
    public void PostPendingLeagueScore()
    {
        if (Data.cachedBestTeam is not { } team || !Services.Device.IsReachable || Data.leaderboardDataV2.IsOver)
            return;
        PostScoreOffline(
            Player.level,
            team,
            (ok, _, _) =>
            {
                // A better team may have taken its place while the request was under way.
                if (ok && Data.cachedBestTeam == team)
                    Data.cachedBestTeam = null;
            }
        );
    }

    private static ItemID DrawEndlessEgg()
    {
        var drops = Info.endlessModeInfo.eggDropInfos;
        if (Player.HasPerk(ItemID.EggChangeDropRatePerk))
            drops = WithPerkWeights(drops);
        return Weightable.Randomize(drops)?.eggId ?? ItemID.none;
    }

    /// <summary>
    /// Builds a new list with new entries, so the shared drop table in Info keeps its own weights.
    /// </summary>
    private static List<EggDropInfo> WithPerkWeights(List<EggDropInfo> drops)
    {
        var overrides = new Dictionary<ItemID, int>
        {
            [ItemID.silverEgg] = Info.eggSilverWeightOverrideValue,
            [ItemID.goldEgg] = Info.eggGoldWeightOverrideValue,
            [ItemID.MagicalEgg] = Info.eggMagicalWeightOverrideValue,
            [ItemID.SuperMagicalEgg] = Info.eggSuperMagicalWeightOverrideValue,
        };
        // Remove both finds the weight and uses it up, so only the first drop of each listed egg
        // is overridden; other drops pass through as they are.
        return drops.ConvertAll(drop =>
            overrides.Remove(drop.eggId, out var weight) ? new EggDropInfo(drop.eggId, weight) : drop
        );
    }

    private static WSEndlessModeRewardData FillGiftBox(CollectionInfo collectionInGame)
    {
        var (box, state) = (Info.endlessModeInfo.dailyBattleGiftBoxInfo, Data.endlessModeRewardData);
        var now = Now;
        // The time left runs to the next midnight: at 23:00 it is 3600 seconds.
        var progress = new WSEndlessModeRewardData
        {
            canGetCurrentReward = state.receivedRewardToday < box.max,
            rewardAvailableTimeLeft = (int)(now.Date.AddDays(1) - now).TotalSeconds,
        };
        // Once the day's boxes are used up, kills no longer add points and the reply carries no
        // point values.
        if (!progress.canGetCurrentReward)
            return progress;

        // startPoint has to be read before the kills are added. With a limit of 100, 90 points and
        // 25 kills, the bar runs from 90 to 100, since endPoint is capped.
        progress.limitPoint = box.limitPoint;
        progress.startPoint = state.currentPoint;
        state.currentPoint += collectionInGame.numMonstersKilled;
        progress.endPoint = Math.Min(state.currentPoint, box.limitPoint);
        if (state.currentPoint >= box.limitPoint)
        {
            // Points beyond the limit are not carried over, so one battle fills at most one box.
            state.currentPoint = 0;
            state.receivedRewardToday++;
            Data.missionData.AddValueToOrderedMission(MissionInfomation.MissionValueType.OpenBattleGiftBox, 1);
            progress.rewards = CreditBattleRewards(box.GenerateRewards(), collectionInGame);
        }
        // Checked again because the count may just have risen: with a max of 3 and 2 received,
        // this battle's box is paid but no further one is open.
        progress.canGetMoreReward = state.receivedRewardToday < box.max;
        return progress;
    }
}
