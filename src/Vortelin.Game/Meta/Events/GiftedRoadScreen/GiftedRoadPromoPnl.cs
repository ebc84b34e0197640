namespace Vortelin.Game;

/// <summary>The road's second tab: its ladder of packs, or tokens once that is sold out, and the exchange.</summary>
public sealed class GiftedRoadPromoPnl : Component
{
    public required EventPackView giftedRoadPackView;
    public required BuySVTokenController iapPackPromo;
    public required GiftedRoadShipPromoTabController exchange;

    public static bool IsSoldOutPromoPack => EventPackView.CurrentLevel == null;

    public void Load()
    {
        exchange.RefreshList();
        RefreshPromoPacks();
    }

    public void RefreshPromoPacks()
    {
        giftedRoadPackView.Node.SetActive(!IsSoldOutPromoPack);
        iapPackPromo.Node.SetActive(IsSoldOutPromoPack);
        if (IsSoldOutPromoPack)
            iapPackPromo.Refresh();
    }

    public static void OnBtnInfo() =>
        PopupManager.Instance.CreatePopupInfo(Loc.Get("UI/Bonus"), Loc.Get("UI/SquadronBonusUIReward"));

    protected override void OnCreate() => giftedRoadPackView.OnSoldOut = RefreshPromoPacks;
}
