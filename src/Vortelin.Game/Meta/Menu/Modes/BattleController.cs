namespace Vortelin.Game;

/// <summary>The Battle screen: always the story screen, with another mode's screen over it when that is asked for.</summary>
public sealed class BattleController : Component
{
    private const string BackKeyEntry = "BattleController_OnCloseClick";

    public required Canvas canvas;
    public required Node tabContentContainer;
    public Action? onUpgradeClicked;
    public Action? onPlayGameWhenFullPet;
    public Action? onPlayGameWhenFullEquipment;
    public Action? onBack;

    private BattleUIData? _uiControllerData;
    private Node? storyNode;
    private Tab tabToShow;
    private bool isOpen;

    public enum Tab
    {
        None = 0,
        Adventure = 1,
        Arcade = 2,
        Trial = 3,
        BossRaid = 4,
    }

    /// <summary>
    /// Where the screen leads when it is opened without a wish: at first to the mode that was played last, and from then
    /// on to the story.
    /// </summary>
    public static Tab NextTab =>
        MainMenuScreenController.Current?.FindScreen<BattleController>(UIKeys.Battle)?.TabWithoutWish
        ?? LastPlayedTab();

    /// <summary>Null until the first showing.</summary>
    public IStoryScreen? storyModeController { get; private set; }

    private Tab TabWithoutWish => tabToShow == Tab.None ? LastPlayedTab() : tabToShow;

    /// <summary>Ignored while the screen is up, or closing a mode's screen would open that again.</summary>
    public void InitData(BattleUIData data)
    {
        if (isOpen)
            return;
        _uiControllerData = data;
        data.ApplyOrderTo(canvas);
        if (data.Tab != Tab.None)
            tabToShow = data.Tab;
    }

    public void Show(Tab tab)
    {
        tabToShow = tab;
        Show();
    }

    public void Show()
    {
        isOpen = true;
        PressBackKeyController.instance.RegisterCallback(BackKeyEntry, OnCloseClick);
        Node.SetActive(true);
        ShowStory();

        var tab = TabWithoutWish;
        tabToShow = Tab.Adventure;
        ShowMode(tab);
    }

    public void Hide(Action? onFinished = null)
    {
        if (isOpen)
            StartRoutine(HideRoutine(onFinished));
    }

    public void OnCloseClick() => Hide();

    public void OnOfflineLeaderboardClick() => Show(Tab.Arcade);

    public void OnTowerOfTrialClick() => Show(Tab.Trial);

    public void OnBossRaidClick() => Show(Tab.BossRaid);

    /// <summary>For the story screen, when it can't start a battle: leaves for the list of pets.</summary>
    public void OnStoryFullPet() => Hide(onPlayGameWhenFullPet);

    public void OnStoryFullEquipment() => Hide(onPlayGameWhenFullEquipment);

    private static Tab LastPlayedTab() =>
        DataManager.Instance.battleDefaultTab switch
        {
            BattleDefaultTab.Endless => Tab.Arcade,
            BattleDefaultTab.TowerOfTrial => Tab.Trial,
            BattleDefaultTab.BossRaid => Tab.BossRaid,
            _ => Tab.Adventure,
        };

    private void ShowStory()
    {
        if (storyNode == null && MenuContent.StoryScreen is { } template)
        {
            storyNode = AdBannerResizer.Fit(template.CreateNode(tabContentContainer));
            storyModeController = storyNode.Get<IStoryScreen>();
            storyModeController?.Initialize(this);
            storyNode.SetActive(false);
        }
        if (storyNode == null || storyModeController == null)
            return;
        if (storyNode.ActiveSelf)
        {
            // A mode that was over it may have had its first visit.
            storyModeController.CheckAndShowDungeonButton();
            return;
        }
        storyNode.SetActive(true);
        StartRoutine(storyModeController.Show());
    }

    private void ShowMode(Tab tab)
    {
        var hub = MainMenuScreenController.instance;
        Action upgrade = () => Hide(onUpgradeClicked);
        if (tab == Tab.BossRaid)
            hub.TriggerShowUI(
                UIKeys.BossRaidPanel,
                new BossRaidUIData { source = ModeSource.Battle, OnUpgradeClicked = upgrade }
            );
        else if (tab == Tab.Trial)
            hub.TriggerShowUI(UIKeys.TowerTrialPanel, new TowerOfTrialsUIData { source = ModeSource.Battle });
        else if (tab == Tab.Arcade)
        {
            SLog.Log("[DEBUG] Show leaderboard endless");
            hub.TriggerShowUI(
                UIKeys.LeaderboardLeague,
                new LeagueLeaderboardUIData { source = ModeSource.Battle, OnUpgradeClicked = upgrade }
            );
        }
    }

    private IEnumerator HideRoutine(Action? onFinished)
    {
        isOpen = false;
        PressBackKeyController.instance.RemoveCallback(BackKeyEntry);
        if (storyModeController is { } story)
            yield return ScreenOverlayCanvasManager.During(story.HideRoutine());
        storyNode?.SetActive(false);
        (var data, _uiControllerData) = (_uiControllerData, null);
        Node.SetActive(false);

        // The hub hears of it first, so that what opens next finds the stack without this screen.
        onBack?.Invoke();
        data?.ReportHidden();
        onFinished?.Invoke();
    }
}
