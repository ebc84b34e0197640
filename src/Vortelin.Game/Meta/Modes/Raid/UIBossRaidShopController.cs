/*
 * Lists the raid shop's offers beside the player's boss coins and the time until the shop turns
 * over. Refresh redraws it all and restarts the countdown; it runs on showing the tab, on a change
 * of events, after a purchase, and when the countdown ends.
 */
namespace Vortelin.Game;

/// <summary>The raid's tab in which boss coins buy the week's offers.</summary>
public sealed class UIBossRaidShopController : Component, IFollowsEvents
{
    public required ITemplate<ShopSoulstoneRowControllerOld> rowTemplate;
    public required Node _rowContainer;
    public required Label _textBossPoint;
    public required Label _textRefreshTime;

    private readonly List<ShopSoulstoneRowControllerOld> _listRows = [];
    private Routine? countdown;

    private static BossRaidStorage.BossRaidData Raid => BossRaidStorage.Instance.Data;

    public void Show()
    {
        Node.SetActive(true);
        ApplicationManager.instance.LogEvent("boss_raid_view_rewards");
        Refresh();
    }

    public void OnEventsChanged() => Refresh();

    public void Refresh()
    {
        _textBossPoint.Text = Constant.convertMoneyToLocalLocale(Raid.BossCoin);
        var offers = Raid.ShopData.ListItem;
        // Rows are reused from one refresh to the next.
        _listRows.GrowTo(offers.Count, rowTemplate, _rowContainer);
        _listRows.ShowEach(
            offers,
            (row, offer) =>
            {
                row.SetData(offer);
                row.InitBasicData();
                // Assigned, not added, so a reused row still reports a purchase once.
                row.didBuyItem = OnBought;
            }
        );

        // Refresh runs many times while the tab is open; without this, each run would add another
        // countdown to the same label.
        countdown?.Stop();
        countdown = StartRoutine(
            RaidClock.CountDownToRefresh(() => Raid.NextRefresh, text => _textRefreshTime.Text = text, Refresh)
        );
    }

    public void OnClickedBossCoin() =>
        PopupManager.Instance.CreatePopupInfo(new StackableItemData(ItemInfo.ItemID.bossRaidCoin, 0));

    private void OnBought()
    {
        // Saved before the redraw, which reads the coins and offers anew.
        BossRaidStorage.Instance.Save();
        Refresh();
    }
}
