/*
 * Walks through scenarioInfo one step at a time, with indexScene as the only record of progress.
 * OnStart waits for the scene to load and calls StartPlay; from then on each step calls
 * PlayNextScene when it ends, which moves the index and runs ActionWithIndexScene after a delay.
 * The name step only collects text: the account is created when the mount step ends, from the name
 * and the mount together. The last step normally leaves for the main menu.
 */
namespace Vortelin.Game;

/// <summary>Leads a new player through the steps of registering: a greeting, a name and a first mount.</summary>
public sealed class Register_Controller : Component
{
    public enum NameScene
    {
        None = 0,
        Dialogue_1 = 1,
        InputNickName = 2,
        ChooseBrivel = 3,
        GotoTutorial = 4,
    }

    private const string QuitEntry = "Register_Controller_ShowQuit";
    private const float OpeningPause = 1;

    /// <summary>The steps in order; at least one.</summary>
    public required List<NameScene> scenarioInfo;
    public required DataDialogueList dialogue_1;
    public required ChooseBrivel_Controller panelChooseBrivel;
    public required InputNickName_Controller panelInputNickName;

    /// <summary>
    /// The position in scenarioInfo; -1 means that no step has begun, which currentScene reports as
    /// None.
    /// </summary>
    private int indexScene = -1;

    public NameScene currentScene => indexScene < 0 ? NameScene.None : scenarioInfo[indexScene];

    public void Install() => indexScene = -1;

    public void StartPlay(float timeDelay)
    {
        Install();
        PlayNextScene(timeDelay);
    }

    public void PlayNextScene(float timeDelay)
    {
        // On the last step this does nothing: with four steps the last index is 3, and 3 >= 4 - 1
        // returns.
        if (indexScene >= scenarioInfo.Count - 1)
            return;
        // The index moves before the wait, so during the delay currentScene already names the
        // coming step.
        indexScene++;
        After(timeDelay, ActionWithIndexScene);
    }

    public void ActionWithIndexScene()
    {
        // A step must arrange its own call of PlayNextScene. None has no case here, so a None
        // inside the list would halt the sequence.
        switch (currentScene)
        {
            case NameScene.Dialogue_1:
                StartRoutine(Greet());
                break;
            case NameScene.InputNickName:
                panelInputNickName.callbackOnFinished = () => PlayNextScene(0);
                panelInputNickName.StartShow();
                break;
            case NameScene.ChooseBrivel:
                panelChooseBrivel.Show();
                panelChooseBrivel.callbackOnFinished = ConfirmChoice;
                break;
            case NameScene.GotoTutorial:
                SceneLoader.Instance.LoadLevel(SceneNames.MainMenu);
                break;
        }
    }

    public void ShowQuit() => QuitDialog.Show(Services.Device.Leave);

    protected override void OnStart()
    {
        AudioManager.StopMusic();
        AudioManager.PlayMusic(DataAudioList.Instance.listAudioInUi.bgmHome);
        PressBackKeyController.instance.RegisterCallback(QuitEntry, ShowQuit);
        // The opening pause of one second is counted from the end of loading, not from the start
        // of this component.
        StartRoutine(Scheduler.Delay(Wait.While(() => SceneLoader.isLoading), () => StartPlay(OpeningPause)));
    }

    protected override void OnDestroy() => PressBackKeyController.Current?.RemoveCallback(QuitEntry);

    /// <summary>
    /// NewAccount.Create runs this before it saves, so the summoned mount and its place as the
    /// current and original one are part of the first save.
    /// </summary>
    private static void AdoptMount(MountDetail mount)
    {
        var mounts = DataManager.Instance.mountData;
        mount.ForcedSummon();
        mounts.currentMountDetail = mount;
        mounts.originalMountType = mount.mountType;
    }

    private IEnumerator Greet()
    {
        yield return Dialogue_Manager.StartShowDialogueList(dialogue_1);
        PlayNextScene(0);
    }

    /// <summary>
    /// The name is read from the panel that was hidden a step earlier. The next step is played only
    /// in the success callback; after a refusal the mount step stays open and can be submitted
    /// again.
    /// </summary>
    private void ConfirmChoice() =>
        NewAccount.Create(
            panelInputNickName.EnteredName,
            panelChooseBrivel.mountType,
            () => PlayNextScene(0),
            AdoptMount
        );
}
