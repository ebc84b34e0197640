/*
 * Runs a battle's result screen from filling it to destroying it. A subclass fills it through
 * InstallPanels, after which Show plays the mode's opening and then the character, reward and
 * other common panels one after another. Buttons and the back key come last, and both lead through
 * TryToLeave to HandleCloseUI. Subclasses change single steps by overriding the hooks, and
 * InitData supplies the callbacks that report showing and hiding.
 */
namespace Vortelin.Game;

/// <summary>The base of the result screens. Each is made for one battle, and destroyed when the player leaves it.</summary>
public abstract class IGameOverUIController : Component
{
    public required Canvas _mainCanvas;
    public required Node panelResults;
    public required PanelResultInfo_EndlessMode panelResult;
    public required PanelCharacterController panelCharacter;
    public required PanelItemCollectedController panelReward;
    public required PanelButtonGameOverController panelButton;

    private BaseUIData _uiControllerData = new();
    /// <summary>
    /// Remembers that this screen raised the global flag, so that OnDestroy lowers it only if Show
    /// had run.
    /// </summary>
    private bool isShowing;

    protected static DataManager Data => DataManager.Instance;

    /// <summary>What Next leaves as the menu's next screen.</summary>
    protected abstract MainMenuDefaultScene NextScene { get; }

    /// <summary>
    /// Built from the runtime type, so registering and removing the callback use the same key
    /// within one screen.
    /// </summary>
    private string BackKey => $"{GetType().Name}_Hide";

    public void InitData(BaseUIData data)
    {
        _uiControllerData = data;
        data.ApplyOrderTo(_mainCanvas);
    }

    public void Show()
    {
        isShowing = ApplicationManager.IsShowingGameOver = true;
        SLog.LogNotify($"{Node.Name} ShowScreenElement");
        StartRoutine(DoActionShow());
    }

    public void OnButtonNextClicked() => TryToLeave(goesOn: true);

    public void OnButtonUpgradeClicked() => TryToLeave(goesOn: false);

    public void Hide() => OnButtonUpgradeClicked();

    /// <summary>Fills the panels that every result has.</summary>
    protected virtual void InstallPanels<TReply>(DataSubmitScore<TReply> result, BattleLoot loot, bool showsPets)
    {
        var tally = result.gamePlayCollectInfo;
        // Hidden until ShowOpening is over; DoActionShow switches it on again.
        panelResults.SetActive(false);
        panelResult.Install(tally.score, tally.highScore, tally.hasBestScore);
        panelCharacter.Install(
            result.mainMountDetail,
            showsPets ? result.mainPetLeftDetail : null,
            showsPets ? result.mainPetRightDetail : null,
            tally
        );
        panelReward.Install(loot);
        panelButton.Install(OnButtonNextClicked, OnButtonUpgradeClicked);
        // Calls the override in the subclass, so whatever that reads must be set before
        // InstallPanels.
        if (UpgradeNotice() is { } notice)
            panelButton.SetNoticeOnBtnUpgrade(notice);
    }

    /// <summary>
    /// Null means no badge on the upgrade button.
    /// </summary>
    protected virtual NoticeBadgeType? UpgradeNotice() => Chores.AreWaiting ? NoticeBadgeType.Green : null;

    /// <summary>What the mode shows before the common panels.</summary>
    protected virtual IEnumerator ShowOpening()
    {
        yield break;
    }

    protected virtual void OnLootShown() { }

    /// <param name="goesOn">True for Next, false for Back and the back key.</param>
    protected virtual void TryToLeave(bool goesOn) => HandleCloseUI(goesOn);

    protected virtual void HandleCloseUI(bool goesOn)
    {
        // Only Next chooses the menu's screen; Back leaves the stored choice as it was.
        if (goesOn)
            Data.mainMenuDefaultScreen = NextScene;
        // The callback points at this screen, so it is removed before the node is destroyed.
        PressBackKeyController.instance.RemoveCallback(BackKey);
        Node.Destroy();
        _uiControllerData.ReportHidden();
        if (goesOn)
            TestGamePlay.TryReturn();
    }

    protected override void OnEnable() => SLog.Log($"{Node.Name} showing gameover!");

    protected override void OnDisable() => SLog.Log($"{Node.Name} hide gameover!");

    protected override void OnDestroy()
    {
        panelButton.EndHurry();
        if (isShowing)
            ApplicationManager.IsShowingGameOver = false;
    }

    private IEnumerator DoActionShow()
    {
        // The menu opens this while the loading overlay still hides it, and drops all effects.
        yield return Wait.While(() => SceneLoader.isLoading);
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInGamePlay.showResult);
        // An override can hold back everything below for as long as it yields.
        yield return ShowOpening();

        panelResults.SetActive(true);
        yield return panelResult.Show();
        yield return panelCharacter.Show();
        yield return panelReward.Show();
        // Runs before the buttons and the back key work, so a subclass can start its offers before
        // the player can leave.
        OnLootShown();
        panelButton.Show();
        PressBackKeyController.instance.RegisterCallback(BackKey, Hide);
        _uiControllerData.onShowComplete?.Invoke();
    }
}
