/*
 * Runs the boss raid's screen. Opening it brings the raid's day up to date, selects the
 * leaderboard tab and calls ShowToday, which draws the attempts, the boss and the current tab and
 * starts the countdown. When the day turns, the countdown calls ShowToday again, so the screen
 * renews itself while open. Each tab is a controller of its own, and ShowTab keeps at most one of
 * them switched on.
 */
namespace Vortelin.Game;

/// <summary>The boss raid's screen: today's boss, the attempts left, three tabs, and the way into battle.</summary>
public sealed partial class UIBossRaidPanelController : StackedScreen
{
    public required Label _textClock;
    public required ClockController clock;
    public required Label _attempt;
    public required Label textBossName;
    public required Image imageElement;
    public required ElementSprites elementSprites;

    /// <summary>Puts a moving portrait of a boss on the screen.</summary>
    public required Action<IEnemyController> showPortrait;
    public required ToggleGroup _toggles;
    public required UIBossRaidLeaderBoardController _bossRaidLeaderBoardController;
    public required UIBossRaidInfoController _bossRaidInfoController;
    public required UIBossRaidShopController _bossRaidDailyShopController;

    private BossRaidTab _currentTab = BossRaidTab.None;
    /// <summary>
    /// Belongs to a template, not to a monster in play; null when today's boss could not be found.
    /// </summary>
    private IEnemyController? _bossAvatar;
    private Routine? countdown;

    /// <summary>
    /// The first three values are positions in the toggle group, because OnToggleValueChanged casts
    /// SelectedIndex to this type. None has no toggle, and ShowTab leaves every tab off for it.
    /// </summary>
    public enum BossRaidTab
    {
        Leaderboard = 0,
        Info = 1,
        DailyShop = 2,
        None = 3,
    }

    private static BossRaidStorage.BossRaidData Raid => BossRaidStorage.Instance.Data;

    private static string AttemptText => $"{Raid.CurrentAttempt}/{Raid.TotalAttempt}";

    private BossRaidUIData? Opening => _uiControllerData as BossRaidUIData;

    protected override string BackKeyEntry => "UIBossRaidPanelController_OnButtonNextClicked";

    public void OnToggleValueChanged(bool status)
    {
        var tab = (BossRaidTab)_toggles.SelectedIndex;
        // Ignores the toggle that is going off, and a toggle whose tab is already the current one.
        if (status && Node.IsActive && tab != _currentTab)
            ShowTab(tab);
    }

    /// <summary>Leaves for the place where the team is made stronger.</summary>
    public void OnUpgradeClicked()
    {
        // Set before closing, so that it is in place when the screen goes. OnOpened clears it, or
        // a later visit would end in the same place.
        onBack = Opening?.OnUpgradeClicked;
        OnButtonCloseClicked();
    }

    public void OnTicketClicked() =>
        PopupManager.Instance.CreatePopupInfo(new StackableItemData(ItemInfo.ItemID.bossRaidTicket, 0));

    protected override void OnOpened()
    {
        onBack = null;
        // Has to come before anything is drawn, since attempts and boss are read from the raid's
        // data.
        Raid.CheckForRefresh();
        Raid.DidOpen = true;
        BossRaidStorage.Instance.Save();
        runCost.Show(StaminaCost);

        // Set before the toggle is switched on, so that the change it reports finds the tab
        // already current and doesn't show it a second time; ShowToday does that.
        _currentTab = BossRaidTab.Leaderboard;
        _toggles.Toggles[(int)_currentTab].IsOn = true;
        ShowToday();
    }

    private void ShowToday()
    {
        _attempt.Text = AttemptText;
        ShowBoss();
        ShowTab(_currentTab);
        // Reopening would otherwise leave two countdowns running. When the countdown itself calls
        // this, the call is its last step, so stopping it loses nothing.
        countdown?.Stop();
        // The refresh time is passed as a function because the countdown asks for it every second
        // and ends when the answer changes.
        countdown = StartRoutine(RaidClock.CountDownToRefresh(() => Raid.NextDailyRefresh, ShowTimeLeft, ShowToday));
    }

    private void ShowTimeLeft(string text)
    {
        _textClock.Text = text;
        clock.Tick();
    }

    private void ShowBoss()
    {
        var wave = Constant.GetAssest<Template<WaveController>>(Raid.CurrentStageDetailInfo.BossPath);
        // Reads the boss from the wave's prototype without creating the wave: the template at
        // index 1 of the first monsters entry.
        _bossAvatar = wave?.Prototype.monsters[0].TemplateAt(1)?.PrototypeNode.Get<IEnemyController>();
        // Without a boss, the portrait, name and element stay as they were.
        if (_bossAvatar == null)
            return;
        showPortrait(_bossAvatar);
        textBossName.Text = Loc.Get(_bossAvatar.monsterData?.myNameTerm ?? "Arena/Raid");
        imageElement.Sprite = elementSprites.For(_bossAvatar.element);
        // An element without a sprite hides its image.
        imageElement.Node.SetActive(imageElement.Sprite != null);
    }

    private void ShowTab(BossRaidTab tab)
    {
        _currentTab = tab;
        // Everything goes off first, and the chosen tab's Show switches its own node on again.
        // This also reruns Show for the tab already open, which ShowToday relies on for a new day.
        _bossRaidLeaderBoardController.Node.SetActive(false);
        _bossRaidInfoController.Node.SetActive(false);
        _bossRaidDailyShopController.Node.SetActive(false);
        switch (tab)
        {
            case BossRaidTab.Leaderboard:
                _bossRaidLeaderBoardController.Show();
                break;
            case BossRaidTab.Info:
                _bossRaidInfoController.Show();
                break;
            case BossRaidTab.DailyShop:
                _bossRaidDailyShopController.Show();
                break;
        }
    }
}
