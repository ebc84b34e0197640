/*
 * Holds one item id and quantity, fixed at construction, and turns them into reward data or looks
 * up the item's definition, throwing when the game has none.
 */
namespace Vortelin.Game;

/// <summary>One reward of a mission or an achievement.</summary>
public sealed class MissionRewardInfo(ItemInfo.ItemID id, int quantity)
{
    public readonly ItemInfo.ItemID item = id;
    public readonly int numberOfRewardItem = quantity;

    public WSRewardData RewardData => new(item, numberOfRewardItem);

    public ItemInfo rewardItem =>
        GameInformation.instance.GetItemInfo(item) ?? throw new InvalidOperationException($"There is no item {item}.");
}
