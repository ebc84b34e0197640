using static Vortelin.Game.GameSetting;
using static Vortelin.Game.MissionInfomation;

namespace Vortelin.Game;

/// <summary>The extra chest of a battle. A video opens it on the result, or a high enough VIP level by itself.</summary>
public static class BonusChest
{
    private static DataManager Data => DataManager.Instance;

    /// <summary>
    /// Has the save keep the chest of a settled battle, so that a game that closes before or over the result loses nothing. One
    /// that still waits from an earlier battle counts as found in this one. A VIP's is credited at once, along with the rest of
    /// the loot, and the result only shows it.
    /// </summary>
    public static void Keep(CollectionInfo tally)
    {
        var chests = Data.gamePlayAdditionalRewardData;
        chests.isChestWaiting |= tally.numberOfAdditionalRewardChest > 0;
        if (!chests.isChestWaiting || !Data.playerData.vipData.GetCurrentLevelInfo().isAutoOpenVideoReward)
            return;

        var info = chests.info;
        if (gamePlayMode == GamePlayMode.Endless)
            info.ResetGoldGeneration();
        tally.vipChest = info.isGoldGenerated ? info.GenerateRewards(0) : info.GenerateGoldRewards(0);
        Credit(tally, tally.vipChest);
    }

    public static void Credit(CollectionInfo tally, List<WSRewardData> rewards)
    {
        Data.gamePlayAdditionalRewardData.LogReceivedReward();
        Data.missionData.AddValueToOrderedMission(MissionValueType.OpenVideoGiftBox, 1);
        var claim = new RewardClaim(RewardRoute.Battle, MailDetail.MailType.Person).Credit(rewards);
        tally.hasSentMail |= claim.HasSentMail;
    }
}
