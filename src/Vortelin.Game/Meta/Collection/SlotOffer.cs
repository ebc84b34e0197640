namespace Vortelin.Game;

/// <summary>The dialogs of buying more room, in the words for pets or for equipment.</summary>
public sealed record SlotOffer(string TitleKey, string QuestionKey, string AcceptKey, string LimitKey)
{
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
    }

    public void ShowLimit() => PopupManager.ShowError(Loc.Get(LimitKey));
}
