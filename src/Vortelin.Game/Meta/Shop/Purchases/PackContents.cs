namespace Vortelin.Game;

/// <summary>A pack's VIP points are shown as a figure, apart from its other rewards.</summary>
public static class PackContents
{
    public static int VipPoints(this IEnumerable<WSRewardData> rewards) =>
        rewards.Sum(reward => reward.QuantityOf(ItemInfo.ItemID.vipPoint));

    public static IEnumerable<WSRewardData> WithoutVipPoints(this IEnumerable<WSRewardData> rewards) =>
        rewards.Where(reward => reward.AsItem?.infoId != ItemInfo.ItemID.vipPoint);
}
