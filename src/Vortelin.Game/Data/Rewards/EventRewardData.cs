namespace Vortelin.Game;

/// <summary>A reward as the remote event configurations write it.</summary>
public class EventRewardData
{
    public ItemInfo.ItemID rewardId;
    public int quantity;
}
