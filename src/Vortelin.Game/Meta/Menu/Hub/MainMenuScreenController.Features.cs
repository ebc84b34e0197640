namespace Vortelin.Game;

// Presenting new features, and the shortcut buttons that some leave on the home screen.
public sealed partial class MainMenuScreenController
{
    private static readonly string[] ShortcutFeatures =
    [
        FeatureKeys.FortuneTree,
        FeatureKeys.MonthlyPack,
        FeatureKeys.StarterPack,
    ];

    public required ITemplate<ShortcutButtonController> shortcutTemplate;
    public required Node shortcutTransform;
    public Dictionary<string, Node> dictShortcutTransforms = [];

    private readonly Dictionary<string, ShortcutButtonController> _shortcutButtonDics = [];

    /// <summary>Queues the presentation of a feature that is available and has not been presented.</summary>
    /// <param name="target">Where its icon flies to.</param>
    public bool CheckShowFeature(string featureKey, Node target, Action<string>? onFinished = null)
    {
        if (!IsNewFeature(featureKey) || GetFeatureUnlockData(featureKey) is not { } feature)
            return false;
        feature.targetTrans = target;
        var data = new FeatureUnlockUIData { Data = feature, OnFinished = onFinished };
        flowQueue.Enqueue(new(UIKeys.FeatureUnlock, new(FlowType.FeatureUnlock, isMainTutorial: true, data)));
        hasTutorial = true;
        return true;
    }

    public bool CheckFeatureUnlockPetRescue(Node target, Action<string>? onFinished)
    {
        var isQueued = CheckShowFeature(FeatureKeys.PetRescue, target, onFinished);
        // If the game closed between the two, the lesson comes by itself.
        var isLessonLeft =
            !HasSeen(TutorialKeys.PetRescue)
            && Data.minigameRescueData is { lastClearedStageIndex: 0, currentGameData: null };
        if ((isQueued || isLessonLeft) && !isBusy)
        {
            QueueTutorial(TutorialKeys.PetRescue);
            CheckFlowQueueNext();
        }
        return isQueued;
    }

    public FeatureUnlockData? GetFeatureUnlockData(string key) =>
        ConfigOf(key) is { } config
            ? new FeatureUnlockData
            {
                Key = key,
                featureName = NameOf(config),
                featureSprite = IconOf(config),
                EffectColor = config.EffectColor,
                IconScaleMultiplier = config.IconScaleMultiplier,
            }
            : null;

    /// <summary>The text key of a feature whose name changes with the season; null for the others.</summary>
    public string? GetFeatureName(string key) =>
        key == FeatureKeys.FortuneTree && Data.CheckFeatureAvailable(key) ? Info.GetFortuneTreeTitle() : null;

    public static string GetUIControllerKey(string featureKey) =>
        featureKey == FeatureKeys.FortuneTree ? UIKeys.EventGiftedRoad : featureKey;

    public ShortcutButtonController? GetShortcutButton(string key)
    {
        if (_shortcutButtonDics.TryGetValue(key, out var known))
            return known;
        if (GetShortcutUIData(key) is not { } data)
            return null;
        var button = shortcutTemplate.Create(dictShortcutTransforms.GetValueOrDefault(key, shortcutTransform));
        button.InitData(data);
        button.AssignEvent(OnShortcutButtonClick);
        return _shortcutButtonDics[key] = button;
    }

    public ShortcutButtonUIData? GetShortcutUIData(string key)
    {
        if (ConfigOf(key) is not { } config)
        {
            Log.Warning("[Shortcut] No data found for key: " + key);
            return null;
        }
        var expires = key == FeatureKeys.FortuneTree;
        return new ShortcutButtonUIData(new ShortcutButtonData(key, IconOf(config), NameOf(config), config.EffectColor))
        {
            hasExpireTime = expires,
            timeExpire = expires ? Data.metaEvent_RoadGift?.timeToInActive ?? default : default,
        };
    }

    /// <summary>Takes the starter pack's button away once the pack is bought.</summary>
    public void CheckActiveShortcutButtons(string key)
    {
        if (key == FeatureKeys.StarterPack)
            _shortcutButtonDics.GetValueOrDefault(key)?.SetActive(Data.CheckFeatureAvailable(key));
    }

    public void OnShortcutButtonClick(string key)
    {
        if (key == FeatureKeys.FortuneTree)
        {
            // A player who has found the new season needs no presentation of it.
            Remember(Data.FeatureUnlock, key);
            ShowRoadGift();
        }
        else if (key == FeatureKeys.StarterPack)
            homePanel.OnButtonStarterPackClicked();
        else if (key == FeatureKeys.MonthlyPack)
            homePanel.OnButtonMonthlyPackClicked();
    }

    private static FeatureUnlockConfig? ConfigOf(string key) =>
        Info.FeatureUnlockDatas.Find(config => config.Key == key);

    private static Sprite? IconOf(FeatureUnlockConfig config) =>
        (
            config.Key == FeatureKeys.FortuneTree
                ? Info.FortuneTreeEventData.GetCurrentSeasonTreeData()?.LogoSprite
                : null
        ) ?? config.featureSprite;

    private string NameOf(FeatureUnlockConfig config) =>
        GetFeatureName(config.Key) is { Length: > 0 } name ? name : config.featureName;

    private static bool IsNewFeature(string key) =>
        !Data.CheckFeatureUnlockValid(key)
        && Data.CheckFeatureAvailable(key)
        && Data.storyModeData.currentMap >= ConfigOf(key)?.FromMap;

    private void CheckShowShortcuts()
    {
        // Each season of the road asks to be presented again.
        if (holdsBackOffers && IsNewFeature(FeatureKeys.FortuneTree))
            Data.FeatureUnlock.Add(FeatureKeys.FortuneTree);
        foreach (
            var key in Info.FeatureUnlockDatas.Where(config => config.IsNeedShowShortcut).Select(config => config.Key)
        )
        {
            if (Data.CheckFeatureAvailable(key) && Data.CheckFeatureUnlockValid(key))
                GetShortcutButton(key);
        }
    }

    /// <summary>Has the festival's button come and go with it while the menu is open. Its presentation waits for the next visit.</summary>
    private void RefreshFestivalShortcut()
    {
        if (!Data.CheckFeatureAvailable(FeatureKeys.FortuneTree))
        {
            _shortcutButtonDics.GetValueOrDefault(FeatureKeys.FortuneTree)?.Hide();
        }
        else if (GetShortcutButton(FeatureKeys.FortuneTree) is { Data: { } shown } button)
        {
            button.SetActive(true);
            button.InitData(GetShortcutUIData(FeatureKeys.FortuneTree) ?? shown);
        }
    }

    private void CheckShowFeatureUnlock()
    {
        foreach (var key in ShortcutFeatures)
            CheckShowFeatureShortcut(key);
        if (MenuContent.TabPage(TabType.TREASURE_HUNT) != null)
            CheckShowFeature(
                FeatureKeys.TreasureHunt,
                TabIcon(TabType.TREASURE_HUNT),
                _ => GoToScreen(ScreenID.TreasureHunt)
            );
    }

    /// <summary>The icon flies onto the feature's button, which is unseen until then, and its screen opens.</summary>
    private void CheckShowFeatureShortcut(string featureKey)
    {
        var screen = GetUIControllerKey(featureKey);
        if (!IsNewFeature(featureKey) || GetShortcutButton(featureKey) is not { } button)
            return;
        button.HideVisual();
        CheckShowFeature(featureKey, button.GetTransform(), _ => button.Show());
        QueueScreen(screen);
    }
}
