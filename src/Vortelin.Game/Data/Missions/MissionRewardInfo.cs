namespace Vortelin.Game;

/// <summary>One reward of a mission or an achievement.</summary>
public sealed class MissionRewardInfo
{
    public ItemInfo.ItemID item;
    public int numberOfRewardItem;

    public ItemInfo rewardItem =>
        GameInformation.instance.GetItemInfo(item) ?? throw new InvalidOperationException($"There is no item {item}.");
}
