namespace Vortelin.Game;

/// <summary>The dialogs of buying more room, in the words for pets or for equipment.</summary>
public sealed record SlotOffer(string TitleKey, string QuestionKey, string AcceptKey, string LimitKey)
{
    public void Ask(PriceInfo price, Action accept)
    {
        var currency = GameInformation.instance.GetItemInfo(PriceInfo.CurrencyToItemId(price.currency));
        PopupManager.Instance.CreatePopupDialog(
            Loc.Get(TitleKey),
            Loc.Format(QuestionKey, price.price, currency?.myName),
            Loc.Get(AcceptKey),
            Constant.kCancel,
            accept,
            null
        );
    }

    public void ShowLimit() => PopupManager.ShowError(Loc.Get(LimitKey));
}
