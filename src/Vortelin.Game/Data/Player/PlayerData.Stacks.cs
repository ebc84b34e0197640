namespace Vortelin.Game;

// Items that are only counted: fortune tokens and unopened shop chests.
public partial class PlayerData
{
    /// <summary>The tokens that were left when an event ended. Saved: the fields' names and order are the format.</summary>
    public class TokenRemainEventData
    {
        public List<StackableItemNum> remainData = [];
        public string eventId = "";
        public string eventHash = "";
        public IEventData.Type eventType;
        public DateTime endTime;
        public DateTime realClientTime;
        public string extentData = "";
    }

    public int GetStackableItemNum(ItemInfo.ItemID item) => FindStack(item)?.quantity ?? 0;

    public void AddStackableItemNum(ItemInfo.ItemID item, int quantity)
    {
        SetStackableItemNum(item, GetStackableItemNum(item) + quantity);
        if (quantity > 0)
            InGameNotiController.Instance?.UpdateNotifyEvent(item, quantity);
    }

    /// <summary>Does nothing for an item that was never held.</summary>
    public void MinusStackableItemNum(ItemInfo.ItemID item, int quantity)
    {
        if (FindStack(item) is { } stack)
            SetStackableItemNum(item, stack.quantity - quantity);
    }

    public void SetStackableItemNum(ItemInfo.ItemID item, int quantity)
    {
        if (FindStack(item) is { } stack)
            stack.quantity = quantity;
        else
            (stackableItemNums ??= []).Add(new StackableItemNum { itemId = item, quantity = quantity });
        GameDefineConstant.TriggerUpdateResource(item, quantity);
    }

    /// <summary>Records an ended event's tokens, in place of any earlier record of the same event.</summary>
    public void AddTokenRemainData(
        IEventData.Type eventType,
        string eventId,
        string eventHash,
        List<StackableItemNum> items,
        DateTime endTime,
        DateTime realClientTime,
        string extentData
    )
    {
        tokenRemainEventData ??= [];
        tokenRemainEventData.RemoveAll(record => record.eventType == eventType && record.eventId == eventId);
        tokenRemainEventData.Add(
            new TokenRemainEventData
            {
                remainData = items,
                eventId = eventId,
                eventHash = eventHash,
                eventType = eventType,
                endTime = endTime,
                realClientTime = realClientTime,
                extentData = extentData,
            }
        );
    }

    private StackableItemNum? FindStack(ItemInfo.ItemID item) => stackableItemNums?.Find(stack => stack.itemId == item);
}
