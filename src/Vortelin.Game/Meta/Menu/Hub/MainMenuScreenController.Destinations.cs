/*
 * Turns a ScreenID into a route, a coroutine that changes the tab if necessary, waits for the turn
 * and then opens the screen. GoToScreen is the entrance, RouteTo picks the route, and most routes
 * are built on GoToTab, which skips its arrival action when the wanted tab stays locked. A second
 * group of methods opens screens outside the stack; these must themselves announce the popup with
 * WillShowPopUp and end it with DidHidePopUp.
 */
namespace Vortelin.Game;

// Jumps to a place in the menu, changing the tab on the way where that is needed.
public sealed partial class MainMenuScreenController
{
    /// <summary>
    /// Serves both as the wait for a tab to turn and as the pause after opening a screen that
    /// another step follows; ReturnToMode also counts it into the time in which clicks are ignored.
    /// </summary>
    private const float TravelSeconds = 0.5f;

    /// <param name="forceSetTab">Opens the shop at its daily offers.</param>
    /// <param name="parameters">For a mount, the <see cref="MountDetailUIData"/> to open it with.</param>
    public void GoToScreen(ScreenID screenId, bool forceSetTab = false, params object[] parameters)
    {
        SLog.Log($"[Test] {screenId}");
        // For these destinations the open screens are cleared before the route starts; for the
        // others the stack is left as it is.
        if (
            screenId
            is ScreenID.ShopSoulstone
                or ScreenID.ShopPet
                or ScreenID.ShopEquipment
                or ScreenID.Ranking
                or ScreenID.Mission
                or ScreenID.LeaderboardFriend
                or ScreenID.LeaderboardLeague
        )
            ClearStackUI();
        // An ID without a route gives null, and then nothing is started.
        if (RouteTo(screenId, forceSetTab, parameters) is { } route)
            StartRoutine(route);
    }

    /// <summary>Opens the Battle screen outside the stack.</summary>
    public void ShowBattleController(BattleController.Tab tab) =>
        CoverWith(GetScreen<BattleController>(UIKeys.Battle)).Show(tab);

    public void ShowBattleController(BattleController battle, BattleUIData data)
    {
        // The callbacks are attached and the home screen is hidden before the battle screen gets
        // its data and appears.
        CoverWith(battle).InitData(data);
        battle.Show();
    }

    /// <summary>Opens the pet list outside the stack, and may last until it has closed.</summary>
    public IEnumerator ShowPetList(bool waitUntilClosed) => ShowOutsideStack(UIKeys.PetList, null, waitUntilClosed);

    /// <summary>The same for one pet. Nothing in the game uses it at present.</summary>
    public IEnumerator ShowPetDetail(PetDetail petDetail, bool waitUntilClosed) =>
        ShowOutsideStack(UIKeys.PetDetail, new PetDetailUIData { petDetail = petDetail }, waitUntilClosed);

    /// <summary>
    /// Waits a fixed half second after asking for the screen; it does not wait until the player
    /// closes it.
    /// </summary>
    public IEnumerator ShowBrivel(MountDetailUIData? data)
    {
        TriggerShowUI(UIKeys.MountDetail, data);
        yield return Wait.Seconds(TravelSeconds);
    }

    private IEnumerator? RouteTo(ScreenID screenId, bool forceSetTab, object[] parameters) =>
        screenId switch
        {
            ScreenID.Home => GoToTab(TabType.HOME),
            ScreenID.BrivelDetail => GoToMount(parameters.FirstOrDefault() as MountDetailUIData),
            ScreenID.BrivelDetailSkill => GoToMount(new() { TabInit = MountDetailUIData.SkillTab }),
            ScreenID.BrivelDetailEquipment => GoToTab(TabType.HOME, ShowEquipment),
            ScreenID.PetList => FromHome(UIKeys.PetList),
            ScreenID.ShopSoulstone or ScreenID.ShopPet or ScreenID.ShopEquipment => GoToShop(screenId, forceSetTab),
            ScreenID.LeaderboardFriend or ScreenID.LeaderboardLeague => GoToMode(
                BattleController.Tab.Arcade,
                UIKeys.LeaderboardLeague
            ),
            ScreenID.TreasureHunt => GoToTab(TabType.TREASURE_HUNT),
            ScreenID.Ranking => GoToTab(TabType.EVENT),
            ScreenID.LuckyWheel => GoToTab(null, () => TriggerShowUI(UIKeys.LuckyWheel)),
            ScreenID.CashShop => GoToTab(null, OnButtonBuyDiamondClicked),
            ScreenID.Dungeon => GoToMode(BattleController.Tab.Trial, UIKeys.TowerTrialPanel),
            ScreenID.StoryMode => GoToTab(TabType.HOME, ShowStoryMode),
            ScreenID.Vudidodu => GoToPetBook(),
            ScreenID.Settings => FromHome(UIKeys.Setting),
            ScreenID.Mission => GoToTab(TabType.MISSION),
            ScreenID.EggCollectors => GoToTab(TabType.HOME, homePanel.OnEggBtn),
            ScreenID.BossRaid => GoToMode(BattleController.Tab.BossRaid, UIKeys.BossRaidPanel),
            _ => null,
        };

    /// <param name="tab">Null for a place that opens over any tab.</param>
    private IEnumerator GoToTab(TabType? tab, Action? onArrived = null)
    {
        // With null, or with the wanted tab already current, there is no turn and no wait, and the
        // action runs straight away.
        if (tab is { } wanted && wanted != tabBarPanelController.currentTab)
        {
            // On the way the back key would answer for a place that the player is leaving.
            yield return ScreenOverlayCanvasManager.During(TurnTo(wanted));
            // A locked tab has said why.
            if (tabBarPanelController.currentTab != wanted)
                yield break;
        }
        // Reached only when the place is right, so an action can rely on the tab it asked for.
        onArrived?.Invoke();
    }

    private IEnumerator TurnTo(TabType tab)
    {
        // Only a bar that has settled turns at once.
        while (tabBarPanelController.isBusy)
            yield return null;
        // The click may be refused. The tab is compared afterwards, and only a real change is
        // worth the half second of waiting.
        tabBarPanelController.OnTabButtonClicked(tab);
        if (tabBarPanelController.currentTab == tab)
            yield return Wait.Seconds(TravelSeconds);
    }

    private IEnumerator FromHome(string key) => GoToTab(TabType.HOME, () => TriggerShowUI(key));

    private IEnumerator GoToShop(ScreenID shelf, bool forceSetTab)
    {
        // The shelf is chosen before the tab turns. Soulstones respect a shelf already chosen: if
        // the target is Gacha, it stays Gacha, but forceSetTab changes it to Daily. The other two
        // shop destinations go to Gacha in either case.
        if (shelf != ScreenID.ShopSoulstone)
            ShopPanelController.GoToTab(ShopPanelController.ShopTabId.Gacha);
        else if (forceSetTab || ShopPanelController.TargetShopTab == ShopPanelController.ShopTabId.None)
            ShopPanelController.GoToTab(ShopPanelController.ShopTabId.Daily);
        yield return GoToTab(TabType.SHOP);
        // Only after the turn is the panel itself sent to the chosen shelf; if there is no panel,
        // the step is skipped.
        tabBarPanelController.GetShopPanel()?.GoToTab();
    }

    private IEnumerator GoToMount(MountDetailUIData? data)
    {
        yield return GoToTab(TabType.HOME);
        yield return ShowBrivel(data);
    }

    private IEnumerator GoToPetBook()
    {
        yield return FromHome(UIKeys.PetList);
        // Gives the pet list half a second to open first, so that the book comes up after it and
        // not together with it.
        yield return Wait.Seconds(TravelSeconds);
        TriggerShowUI(UIKeys.Vudidodu);
    }

    private IEnumerator GoToMode(BattleController.Tab tab, string key)
    {
        if (tab == BattleController.Tab.Arcade)
            SLog.Log("[Leaderboard] Here");
        else if (tab == BattleController.Tab.BossRaid)
            SLog.Log(ModeSource.Current);
        // The source is read when the route is built, not when it runs. For the dungeon, Battle as
        // the source opens the Battle screen at Trial over the current tab; any other source goes
        // to the event tab and opens the tower's own panel there.
        return ModeSource.Current == ModeSource.Battle
            ? GoToTab(null, () => TriggerShowUI(UIKeys.Battle, new BattleUIData { Tab = tab }))
            : GoToTab(TabType.EVENT, () => TriggerShowUI(key));
    }

    private void ShowStoryMode()
    {
        // While the menu is busy, the Battle screen is shown directly, outside the stack;
        // otherwise it takes the normal way through TriggerShowUI.
        if (isBusy)
            ShowBattleController(BattleController.Tab.Adventure);
        else
            TriggerShowUI(UIKeys.Battle, new BattleUIData { Tab = BattleController.Tab.Adventure });
    }

    private void ShowEquipment() =>
        TriggerShowUI(UIKeys.MountDetail, new MountDetailUIData { TabInit = MountDetailUIData.EquipmentTab });

    /// <summary>
    /// Prepares a battle screen to lie over the home screen and returns it for the caller to show.
    /// Its onBack undoes both steps taken here, giving the elements back before the popup is
    /// reported as hidden.
    /// </summary>
    private BattleController CoverWith(BattleController battle)
    {
        WillShowPopUp();
        homePanel.HideScreenElements();
        battle.onBack = () =>
        {
            homePanel.ShowScreenElement();
            DidHidePopUp();
        };
        // The three ways out of battle differ only in destination: home for an upgrade, the pet
        // list when pets are full, and the mount's equipment when equipment is full.
        battle.onUpgradeClicked = () => LeaveBattleFor(ScreenID.Home);
        battle.onPlayGameWhenFullPet = () => LeaveBattleFor(ScreenID.PetList);
        battle.onPlayGameWhenFullEquipment = () => LeaveBattleFor(ScreenID.BrivelDetailEquipment);
        return battle;
    }

    private void LeaveBattleFor(ScreenID destination)
    {
        Data.mainMenuDefaultScreen = MainMenuDefaultScene.Home;
        GoToScreen(destination);
    }

    private IEnumerator ShowOutsideStack(string key, IControllerData? data, bool waitUntilClosed)
    {
        // Set before Open, so that a close reported at once is not overwritten. The callback
        // clears it and balances WillShowPopUp, even if the routine has already ended.
        var isShowing = true;
        WillShowPopUp();
        Open(
            key,
            _ =>
            {
                isShowing = false;
                DidHidePopUp();
            },
            data,
            CanvasUILayerOrder
        );
        // With waitUntilClosed false, the condition fails at the first check and the routine ends
        // while the screen stays open.
        yield return Wait.While(() => waitUntilClosed && isShowing);
    }
}
