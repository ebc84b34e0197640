namespace Vortelin.Game;

/// <summary>The cash shop: the carousel of period packs over the packs of stamina, gold and diamonds.</summary>
public sealed class CashShopManager : StoreScreen, IFollowsEvents
{
    /// <summary>What the player can get more of. The menu's buttons for gold and diamonds lead to the shop's own pages.</summary>
    public enum TabId
    {
        Gold = 0,
        Diamond = 1,
        Wing = 2,
    }

    public required SpecialPackController specialPackController;
    public required Node anyPurchaseWillRemoveAds;
    public required ToggleGroup tabs;

    /// <summary>One for each of the <see cref="tabs"/>.</summary>
    public required IReadOnlyList<ShopTabController> panels;
    public required RemoveAdsController removeAdsController;

    public static void OnButtonLuckyWheelClicked() => Hub.TriggerShowUI(UIKeys.LuckyWheel);

    public void OnButtonRemoveAdsClicked() => removeAdsController.Show();

    public void RefreshTabPanel()
    {
        anyPurchaseWillRemoveAds.SetActive(AdsMediation.SellsSilence);
        foreach (var (index, panel) in panels.Index())
            panel.Node.SetActive(index == tabs.SelectedIndex);
        StartRoutine(panels[tabs.SelectedIndex].RefreshList());
        Hub.OnFreeDiamondOrGoldChanged();
    }

    public void OnEventsChanged() => RefreshTabPanel();

    protected override void OnOpened()
    {
        // It is the top bar's stamina button that leads here.
        tabs.Toggles[0].SetSilently(true);
        EventSystemServiceStatic.DispatchAll(EventNames.CashShopOpen);
    }

    protected override void Refresh() =>
        WebserviceHelper.Instance.GetCashShopData(
            (ok, _, cashShopData) =>
            {
                if (!ok)
                    return;
                RefreshTabPanel();
                specialPackController.Refresh(cashShopData);
            }
        );
}
