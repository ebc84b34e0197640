/*
 * Plays the tutorial battle as a chain of coroutines. StartPlay sets the index before the first
 * step, PlayNextScene moves it on and picks the step, and ActionWithIndexScene turns that step
 * into a routine. A routine calls PlayNextScene when its work is done, directly or from a callback
 * given to the mount or the manager, so each step must call it exactly once: a missing call halts
 * the script and a second one skips a step. The last step calls the manager's SetUpEndGame
 * instead.
 */
namespace Vortelin.Game;

/// <summary>The script of the tutorial battle: a list of steps, each of which hands over to the next when it is done.</summary>
public sealed partial class GamePlayTutorialController : Component
{
    private const int SkillItemsToLeaveWith = 5;

    public required List<TutorialStep> listTutorialStep;

    /// <summary>The curtain over the whole screen, at the start and at the end.</summary>
    public required Image imgShadowCanvas;
    public required Label txtPowerUp;
    public required DataDialogueList dialogue_1;
    public required DataDialogueList dialogue_2;
    public required DataDialogueList dialogue_3;
    public required DataDialogueList dialogue_4;
    public required DataDialogueList dialogue_5;
    public required DataDialogueList dialogue_6;

    /// <summary>Marks the egg, for a player who has skipped the line that asks for it.</summary>
    public required Node focusCollectEgg;

    /// <summary>Hatches the egg when the battle is over.</summary>
    public required ITemplate<PanelEggOpener> eggOpener;
    public required Sprite? egg;
    public bool canCollectEgg;

    /// <summary>
    /// Index into listTutorialStep. It is -1 before the first step, because PlayNextScene
    /// increments before it reads; at Count or above no further step starts.
    /// </summary>
    private int currentStepIndex;

    public TutorialStep currentStep { get; private set; }

    /// <summary>
    /// The cast throws when the running battle has a manager of another type, so this controller
    /// works only in a tutorial battle.
    /// </summary>
    private static GameplayTutorialManager manager => (GameplayTutorialManager)GamePlayManager.instance;

    private static IMountController Mount =>
        manager.Mount ?? throw new InvalidOperationException("The tutorial has no mount.");

    public void StartPlay(float delay)
    {
        manager.letsMrVezaHelpToRevive = true;
        ShowPowerUpCount();
        currentStepIndex = -1;
        PlayNextScene(delay);
    }

    /// <summary>Without a delay the step starts at once, and so also while time stands still.</summary>
    public void PlayNextScene(float delay)
    {
        // With three steps, the calls move the index to 0, 1 and 2, and a fourth makes it 3 and
        // returns.
        if (++currentStepIndex >= listTutorialStep.Count || manager.HasEnded)
            return;
        // Set before any delay, so during the wait currentStep already names the step to come.
        currentStep = listTutorialStep[currentStepIndex];
        if (delay > 0)
            After(delay, ActionWithIndexScene);
        else
            ActionWithIndexScene();
    }

    /// <summary>
    /// Jumps to the end from any step. The running routine isn't stopped, but with the index at
    /// Count its later call to PlayNextScene starts nothing.
    /// </summary>
    public void SetEndTutorialStep()
    {
        (currentStep, currentStepIndex) = (TutorialStep.EndGame, listTutorialStep.Count);
        ActionWithIndexScene();
    }

    private void ActionWithIndexScene()
    {
        var action = currentStep switch
        {
            TutorialStep.TurnOnTheLight => TurnOnTheLightRoutine(),
            TutorialStep.PlayerEnter => PlayerEnterRoutine(),
            TutorialStep.Dialogue_1 => Talk(dialogue_1),
            TutorialStep.Dialogue_2 => Talk(dialogue_2),
            TutorialStep.Dialogue_3 => Talk(dialogue_3),
            TutorialStep.Dialogue_4 => ShowDialogue_4(),
            TutorialStep.Dialogue_5 => ShowDialogue_5(),
            TutorialStep.Dialogue_6 => ShowDialogue_6(),
            TutorialStep.BuyConsumableItem => ForceBuyConsumableItemRoutine(),
            TutorialStep.ShowHandGuideAndStartMove => ShowHandGuideAndStartMove(),
            TutorialStep.PlayerShoot => PlayerShootRoutine(),
            TutorialStep.CreateWaveDropTeamLevelUp1 => PlayWaves(listFirstWaveMonster, waitsForPowerUps: true),
            TutorialStep.CreateWaveDropTeamLevelUp2 => PlayWaves(listSecondWaveMonster),
            TutorialStep.CreateWaveDropSuperShot => PlayWaves(listWaveDropSuperItem),
            TutorialStep.CreateWaveBeforeSummonPet => PlayWaves(listWaveBeforeSummonPet),
            TutorialStep.CreateWaveAfterSummonPet => PlayWaves(listWaveAfterSummonPet),
            TutorialStep.CreateSecondWaveMonster => CreateLastWaveMonster(),
            TutorialStep.CreateWaveMagicChest => CreateWaveMagicChestRoutine(),
            TutorialStep.LetPlayerCollectEgg => WaitForCollectEggRoutine(),
            TutorialStep.CreateWaveBoss => CreateWaveBossRoutine(),
            TutorialStep.ActiveButtonSkill => ActiveButtonSkill(),
            TutorialStep.LetPlayerPressButtonSkill => LetPlayerPressButtonSkill(),
            TutorialStep.DestroyBossAfterSkillPressed => DestroyBossAfterSkillPressedRoutine(),
            TutorialStep.EndGame => EndGameRoutine(),
            _ => null,
        };
        // None, ShowColliderOfMount and SummonPet have no arm above, so they give null and no
        // routine starts.
        if (action != null)
            StartRoutine(action);
    }

    /// <summary>
    /// Stops a running time scale tween first, as its next step would overwrite the value set here.
    /// The mount's animator has a speed of its own and is frozen along with the game.
    /// </summary>
    private static void SetTimeRunning(bool isRunning)
    {
        GamePlayManager.instance.timeScaleManager.StopTweenTimeScale();
        TimeScaleManager.timeScale = Mount.myAnimator.Speed = isRunning ? 1 : 0;
    }

    private IEnumerator TurnOnTheLightRoutine()
    {
        Report("tutorial_begin");
        imgShadowCanvas.Node.SetActive(true);
        yield return imgShadowCanvas.TweenAlpha(0, 2).Eased(Ease.Linear).WaitForEnd();
        imgShadowCanvas.Node.SetActive(false);
        PlayNextScene(0);
    }

    private IEnumerator PlayerEnterRoutine()
    {
        // This routine ends at once; the next step starts from the callback passed to SetUpIntro.
        Mount.SetUpIntro(() => PlayNextScene(0));
        // Stays subscribed through the later steps until EndGameRoutine removes it.
        Mount.myCallbackManager.onCollectItemLevelUp += SendPowerUpEvent;
        yield break;
    }

    private IEnumerator Talk(DataDialogueList dialogue)
    {
        // The returned routine lasts until the talk and its rewards are over, which holds back the
        // next step.
        yield return Dialogue_Manager.StartShowDialogueList(dialogue);
        PlayNextScene(0);
    }

    private IEnumerator ForceBuyConsumableItemRoutine()
    {
        // The step only logs and moves on, so a script that lists it still runs through.
        Log.Warning("Not show consumable anymore");
        PlayNextScene(0);
        yield break;
    }

    private IEnumerator ShowHandGuideAndStartMove()
    {
        manager.SetUpStartMoveToMount(() =>
        {
            Report("tutorial_step_control");
            // Runs at the first touch and leaves the player two seconds of steering before the
            // next step.
            PlayNextScene(2);
        });
        yield break;
    }

    private IEnumerator PlayerShootRoutine()
    {
        Mount.SetUpFly();
        PlayNextScene(0);
        yield break;
    }

    private IEnumerator ShowDialogue_5()
    {
        // The talk goes on while the game is frozen, since the speech box types its letters in
        // real time. Time must run again before the next step begins.
        SetTimeRunning(false);
        yield return Dialogue_Manager.StartShowDialogueList(dialogue_5);
        SetTimeRunning(true);
        PlayNextScene(0);
    }

    private IEnumerator WaitForCollectEggRoutine()
    {
        // Set before the wait begins, as the loop ends only when the egg count leaves zero.
        canCollectEgg = true;
        while (manager.collectionInfo.numberOfEgg == 0)
        {
            // Looked up anew at each physics step, so the marker follows a moving egg and appears
            // only once there is one.
            if (Pools.Items.Node.GetInChildren<ItemEggController>() is { } egg)
            {
                focusCollectEgg.Position = egg.Position;
                focusCollectEgg.SetActive(true);
            }
            yield return Wait.PhysicsStep;
        }
        focusCollectEgg.SetActive(false);
        PlayNextScene(0);
    }

    private IEnumerator ShowDialogue_6()
    {
        yield return Wait.Seconds(2);
        // Talk itself calls PlayNextScene, so this routine must not.
        yield return Talk(dialogue_6);
    }

    private IEnumerator EndGameRoutine()
    {
        Report("tutorial_step_gameplay", new() { ["heath_lost"] = manager.collectionInfo.healthLost });
        Mount.myCallbackManager.onCollectItemLevelUp -= SendPowerUpEvent;
        // Assigned, not added: the player leaves with five, however many were used or left.
        DataManager.Instance.playerData.specialSkillItem = SkillItemsToLeaveWith;
        yield return Wait.Seconds(2.5f);
        manager.SetUpEndGame(true, false);
    }
}
