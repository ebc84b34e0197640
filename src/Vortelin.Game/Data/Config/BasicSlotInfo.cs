namespace Vortelin.Game;

/// <summary>One step of an inventory's growth: the slots it gives and the price of the next. Saved.</summary>
public class BasicSlotInfo
{
    public int currentSlot = 29;

    /// <summary>A price of -1 marks the last step.</summary>
    public PriceInfo priceInfoNeedToExtend = new();

    public bool IsLastStep => priceInfoNeedToExtend is null or { price: < 0 };

    /// <summary>Why the player can't buy the next step; null when nothing stands in the way.</summary>
    public ExtendSlotResult.Status? WhyNotExtend() =>
        priceInfoNeedToExtend switch
        {
            _ when IsLastStep => ExtendSlotResult.Status.MaximumSlot,
            var price when DataManager.Instance.inventoryData.CanBuyWithPrice(price) => null,
            { currency: PriceInfo.Currency.gold } => ExtendSlotResult.Status.NotEnoughGold,
            { currency: PriceInfo.Currency.diamond } => ExtendSlotResult.Status.NotEnoughDiamond,
            _ => null,
        };

    public void Init(BasicSlotInfo other)
    {
        currentSlot = other.currentSlot;
        priceInfoNeedToExtend = new PriceInfo(other.priceInfoNeedToExtend);
    }
}
