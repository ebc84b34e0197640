namespace Vortelin.Game;

/// <summary>The dialogs of buying more room, in the words for pets or for equipment.</summary>
public sealed record SlotOffer(string TitleKey, string QuestionKey, string AcceptKey, string LimitKey)
{
    private const double SecondsOfSelling = 60;

    private static double soldAt = double.NegativeInfinity;

    static SlotOffer() => GameLoop.ResetOnShutdown(() => soldAt = double.NegativeInfinity);

    public static void NoteSale() => soldAt = Time.RealNow;

    /// <param name="room">What the player has.</param>
    /// <param name="steps">All the steps by which it grows.</param>
    public void Ask(BasicSlotInfo room, List<BasicSlotInfo> steps, Action accept)
    {
        var price = room.priceInfoNeedToExtend;
        var next = steps.Find(step => step.currentSlot > room.currentSlot) ?? room;
        var currency = GameInformation.instance.GetItemInfo(PriceInfo.CurrencyToItemId(price.currency));
        PopupManager.Instance.CreatePopupDialog(
            Loc.Get(TitleKey),
            Loc.Format(QuestionKey, price.price, currency?.myName, next.currentSlot - room.currentSlot),
            Loc.Get(AcceptKey),
            Constant.kCancel,
            accept,
            null
        );
        // Once there is nothing left to sell, a click that was meant for that opens it.
        if (Time.RealNow - soldAt < SecondsOfSelling)
            UiPointer.SwallowBlindPurchase(isNext: true);
    }

    public void ShowLimit() => PopupManager.ShowError(Loc.Get(LimitKey));
}
