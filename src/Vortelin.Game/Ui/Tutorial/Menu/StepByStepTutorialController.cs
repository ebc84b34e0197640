namespace Vortelin.Game;

/// <summary>
/// Plays the guided tutorials of the menu. A script points at one control after another, waits for a tap, and then does
/// what that control does. Its node is active while one plays, and keeps all other taps from the menu.
/// </summary>
public sealed partial class StepByStepTutorialController : Component, IMenuTutorial
{
    private const float ScreenPause = 0.3f;
    private const float EndPause = 0.5f;

    public static bool isPlaying;

    public required ForcedTutorialController forcedClickController;
    public required DataDialogueList feedingDialogue;
    public required DataDialogueList petDialogue;

    private string _tutorialKey = "";
    private Action<string>? _completeAct;

    static StepByStepTutorialController() => GameLoop.ResetOnShutdown(() => isPlaying = false);

    private static MainMenuScreenController Hub => MainMenuScreenController.instance;

    private static HomePanelController homePanel => Hub.homePanel;

    private static DataManager Data => DataManager.Instance;

    public void RegisterCompleteTutorial(Action<string> act) => _completeAct = act;

    public bool CanPlay(string key) =>
        key switch
        {
            // With a full team the player knows how, and the lesson would send a chosen pet home.
            TutorialKeys.EquipPet => Data.petData is not { currentPetOnLeftDetail: { }, currentPetOnRightDetail: { } }
                && UIPetList_Controller.listPetDetailAll.Exists(CanFight),
            TutorialKeys.StartMission => Hub.seasonPassPanel != null,
            _ => key
                is TutorialKeys.FirstStage
                    or TutorialKeys.SecondStage
                    or TutorialKeys.PetRescue
                    or TutorialKeys.EndlessMode
                    or TutorialKeys.FeedMount
                    or TutorialKeys.LoseGame,
        };

    public void PlayTutorial(string tutorialKey)
    {
        Show();
        _tutorialKey = tutorialKey;
        StartRoutine(Play(ScriptOf(tutorialKey)));
    }

    public void Show()
    {
        PressBackKeyController.instance.enableCheckBackKey = false;
        isPlaying = true;
        Node.SetActive(true);
    }

    public void Hide()
    {
        // Or the taps of the next tutorial would go on feeding the mount.
        forcedClickController.onFocusOnRectClicked = null;
        forcedClickController.Hide();
        Node.SetActive(false);
        _completeAct?.Invoke(_tutorialKey);
    }

    // Also reached when the scene ends under a script.
    protected override void OnDisable()
    {
        isPlaying = false;
        PressBackKeyController.Current?.enableCheckBackKey = true;
    }

    private static void Track(string step) => ApplicationManager.instance.LogEvent(step);

    private static void PlayClick() => AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.buttonClicked);

    private static Routine Talk(DataDialogueList conversation, Action? onHeard = null) =>
        Dialogue_Manager.StartShowDialogueList(conversation, onHeard: onHeard);

    private IEnumerator? ScriptOf(string key) =>
        key switch
        {
            TutorialKeys.FirstStage => GoToBattle(map: 0),
            TutorialKeys.SecondStage => GoToBattle(map: 1),
            TutorialKeys.FeedMount => FeedBrivel2(),
            TutorialKeys.EquipPet => EquipPet3(),
            TutorialKeys.EndlessMode => EndlessModeTutorial(),
            TutorialKeys.StartMission => IntroduceMissionTutorial(),
            TutorialKeys.LoseGame => ForceBrivelToLevel(),
            TutorialKeys.PetRescue => GoToMiniGame(),
            _ => null,
        };

    private IEnumerator Play(IEnumerator? script)
    {
        // The hub may be in the middle of a step of its queue.
        yield return null;
        yield return script;
        Hide();
    }

    private IEnumerator FocusOn(Node control) => forcedClickController.ShowFocusOnRectTransform(control);

    /// <summary>A focus that ends with the sound that the real button would make.</summary>
    private IEnumerator ShowFocusOn(Node control)
    {
        yield return FocusOn(control);
        PlayClick();
    }

    /// <summary>A script may be due while another tab shows, or while the tabs still slide.</summary>
    private static IEnumerator ReachHome()
    {
        Hub.GoToScreen(ScreenID.Home);
        var tabs = Hub.tabBarPanelController;
        yield return Wait.While(() => tabs.currentTab != TabType.HOME || tabs.isBusy);
    }
}
