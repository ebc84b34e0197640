namespace Vortelin.Game;

/// <summary>One step of an inventory's growth: the slots it gives and the price of the next. Saved.</summary>
public class BasicSlotInfo
{
    public int currentSlot = 29;

    /// <summary>A price of -1 marks the last step.</summary>
    public PriceInfo priceInfoNeedToExtend = new();

    public void Init(BasicSlotInfo other)
    {
        currentSlot = other.currentSlot;
        priceInfoNeedToExtend = new PriceInfo(other.priceInfoNeedToExtend);
    }
}
