namespace Vortelin.Game;

/// <summary>A reward and whether it was taken. Saved: the fields' names and order are the format.</summary>
public class RewardInfo
{
    public bool claim;
    public ItemInfo.ItemID reward;
    public int quantity;

    public RewardInfo() { }

    public RewardInfo(RewardInfo other)
        : this(other.reward, other.quantity, other.claim) { }

    public RewardInfo(ItemInfo.ItemID reward, int quantity, bool claim = false)
    {
        this.reward = reward;
        this.quantity = quantity;
        this.claim = claim;
    }
}
