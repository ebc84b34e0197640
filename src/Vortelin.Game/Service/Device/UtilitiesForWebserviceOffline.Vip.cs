namespace Vortelin.Game;

// The gifts of the VIP levels that new VIP points reach.
public static partial class UtilitiesForWebserviceOffline
{
    /// <summary>Credits VIP points with the gifts and the stamina of every level reached. True if one was.</summary>
    public static bool AddVipPointAndCheckHasReward(int vipPoint)
    {
        var hasReward = CheckClaimVipReward(vipPoint);
        var vip = Data.playerData.vipData;
        var oldLevel = vip.vipLevel;
        RewardClaim.Keep(new(ItemInfo.ItemID.vipPoint, vipPoint));
        if (vip.vipLevel > oldLevel)
        {
            FillNewStaminaRoom(oldLevel, vip.vipLevel);
            if (MainMenuScreenController.Current is { } menu)
            {
                menu.StartCountDownEnergy();
                menu.FakeNewLevelVip();
                menu.FakeNewMailIndicator();
            }
        }
        return hasReward;
    }

    /// <summary>Mails the gifts of the levels that the points would reach, without crediting the points.</summary>
    public static bool CheckClaimVipReward(int vipPoint)
    {
        var reached = VipLevelAfter(vipPoint);
        foreach (var gift in VipGiftsUpTo(reached))
            SendMail(gift, MailDetail.MailType.Vip);
        return reached > Data.playerData.vipData.vipLevel;
    }

    /// <summary>Like <see cref="CheckClaimVipReward"/>, but mails eggs one by one and also grants the stamina.</summary>
    public static bool CheckVipReward(int vipPoint)
    {
        var current = Data.playerData.vipData.vipLevel;
        var reached = VipLevelAfter(vipPoint);
        if (reached == current)
            return false;
        CreateMail(VipGiftsUpTo(reached), MailDetail.MailType.Vip);
        FillNewStaminaRoom(current, reached);
        return true;
    }

    private static int VipLevelAfter(int addedPoints)
    {
        var vip = Data.playerData.vipData;
        var level = vip.vipLevel;
        while (
            !Info.vipInfo.isVipLevelMaxed(level)
            && vip.vipPoint + addedPoints >= Info.vipInfo.levels[level + 1].vipPoint
        )
            level++;
        return level;
    }

    private static IEnumerable<WSRewardData> VipGiftsUpTo(int level) =>
        Info
            .vipInfo.levels.Take(level + 1)
            .Skip(Data.playerData.vipData.vipLevel + 1)
            .SelectMany(reached => reached.gift)
            .Select(gift => new WSRewardData(gift.infoId, gift.quantity));

    internal static void FillNewStaminaRoom(int oldLevel, int newLevel)
    {
        var levels = Info.vipInfo.levels;
        Data.playerData.staminaInfo.stamina += levels[newLevel].staminaLimitBonus - levels[oldLevel].staminaLimitBonus;
    }
}
