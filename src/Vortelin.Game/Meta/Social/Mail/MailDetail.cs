namespace Vortelin.Game;

/// <summary>One mail. The fields and their order are the save format.</summary>
public class MailDetail
{
    public enum MailType
    {
        None = -1,
        Person = 0,
        Event = 1,
        Error = 2,
        Vip = 3,
        SpecialPack = 4,
        LeaderBoard = 5,
        SocialPoint = 6,
        Message = 7,
        League = 8,
        DailyLogin = 9,
        SeasonPassReward = 10,
        CompensateDadovuv = 11,
        MonthlyPack = 12,
        PremiumMonthlyPack = 13,
    }

    public string id = "";
    public string name = "";
    public MailType kind;
    public string? avatar;
    public WSRewardData? reward;
    public bool hasSeen;

    /// <summary>Seconds for which the mail was said to stay when it was made.</summary>
    public int timeLeft;
    public string? friendName;
    public string? eventName;
    public string? message;

    public bool mailFromAdmin => kind != MailType.Person;

    /// <summary>The store pack that this mail restores, if it does.</summary>
    public ItemInfo.ItemID? Pack =>
        reward?.AsItem?.infoId
            is >= ItemInfo.ItemID.IAP_PACKAGE_DAILY_OFFER_1
                and <= ItemInfo.ItemID.IAP_PACKAGE_WEEKLY_OFFER_8
            ? reward.AsItem.infoId
            : null;

    /// <summary>
    /// Whether "claim all" takes this mail: plain items and pet food, which need no opening or choice.
    /// </summary>
    public bool IsClaimedWithAll =>
        kind != MailType.Message
        && reward?.type switch
        {
            WSRewardData.RewardType.item => reward.item is { } item && IsPlainItem(item.infoId),
            WSRewardData.RewardType.pet => reward.pet?.petType
                is IPetInfo.PetType.PetFoodExp
                    or IPetInfo.PetType.PetFoodSkill,
            _ => false,
        };

    /// <summary>False for a reward of a kind that this version doesn't know.</summary>
    internal bool CanBeClaimed =>
        kind == MailType.Message || reward == null || Pack != null || RewardRules.Knows(reward);

    /// <summary>Credits the mail's reward. It neither removes the mail nor saves.</summary>
    public void Claim(Action<ClaimMailResult> onFinished)
    {
        if (!CanBeClaimed)
        {
            onFinished(new(ClaimMailResult.Status.ErrorFromServer));
            return;
        }
        WebserviceHelper.Instance.ClaimMailBoxReward(
            id,
            ServiceReply.BehindOverlay<WSClaimRewardMailBoxResponse>(
                reply => onFinished(Receive(reply)),
                error => onFinished(new(ClaimMailResult.Status.ErrorFromServer, error: error))
            )
        );
    }

    private ClaimMailResult Receive(WSClaimRewardMailBoxResponse reply)
    {
        if (kind == MailType.Message || reply.reward == null)
            return new ClaimMailResult(ClaimMailResult.Status.Successful);

        // The player still has to choose whose soul stones these are.
        if (reply.reward.item?.infoId == ItemInfo.ItemID.RandomSoulStone)
            return new ClaimMailResult(ClaimMailResult.Status.Unknown, reply.reward);

        // The mail box unpacks a store pack as it shows it.
        if (Pack == null)
            ApplicationManager.instance.ReceiveReward(reply.reward, true);
        var player = DataManager.Instance.playerData;
        player.gold = reply.gold;
        player.Diamond = reply.diamond;
        return new ClaimMailResult(ClaimMailResult.Status.Successful, reply.reward);
    }

    private static bool IsPlainItem(ItemInfo.ItemID item) =>
        ItemInfo.ItemTypeForId(item) == ItemType.PetShard
        || ItemInfo.IsSoulStoneOfMount(item)
        || item
            is ItemInfo.ItemID.gold
                or ItemInfo.ItemID.diamond
                or ItemInfo.ItemID.socialPoint
                or ItemInfo.ItemID.stamina
                or ItemInfo.ItemID.medal
                or ItemInfo.ItemID.originalMountSoulStone
                or ItemInfo.ItemID.ConsumableSpecialSkill
                or ItemInfo.ItemID.ConsumableX2Exp;
}
