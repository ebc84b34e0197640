namespace Vortelin.Game;

// The lesson of the special skill. Time stands still from its conversation until the press, so it runs in real time.
public sealed partial class GamePlayTutorialController
{
    /// <summary>Real seconds in which time comes back from a standstill.</summary>
    private const float SlowMotionSeconds = 10;
    private const float TimeScaleOfExplosion = 0.5f;

    /// <summary>Dims the field.</summary>
    public required Node imgShadowBackground;

    /// <summary>Draws the eye to the skill button.</summary>
    public required Node focusTouchUseSpecialSkill;
    public required Node transformEffectSkill;
    public required Node transformBossExplosion;

    private static ButtonSkillController SkillButton => manager.btnSkill;

    public void OnButtonSkillClicked() => PlayNextScene(0);

    /// <summary>The lock comes last, since a full gauge unlocks the button, and an early press would waste the charge.</summary>
    private static void FillAndLockSkillButton()
    {
        SkillButton.SetProgress(1, true);
        SkillButton.myButton.Interactable = false;
    }

    private IEnumerator ActiveButtonSkill()
    {
        // A mount that is being rescued couldn't answer the press, and never would once time has stopped.
        while (!CheckLogicGamePlay.CanBeSetUpSkill(Mount))
            yield return null;

        manager.consumableItemPanel.items[0].quantitySelected = 1;
        manager.consumableItemPanel.UseSelectedItems();
        SkillButton.SetTutorTouchActive(false);
        // The item is used; the button shows after the talk.
        Log.Info("Item đã được sử dụng, chờ đoạn thoại xong mới Show nút skill");
        SkillButton.myCanvasGroup.Alpha = 1;
        FillAndLockSkillButton();
        PlayNextScene(0);
    }

    private IEnumerator ShowDialogue_4()
    {
        SetTimeRunning(false);
        manager.shakeController.Reset();
        yield return Dialogue_Manager.StartShowDialogueList(dialogue_4);

        var isShown = false;
        SetFocusOnSkillButton(true);
        SkillButton.Show(false, () => isShown = true);
        FillAndLockSkillButton();
        yield return Wait.Until(() => isShown);
        yield return Wait.RealSeconds(0.5f);
        PlayNextScene(0);
    }

    private IEnumerator LetPlayerPressButtonSkill()
    {
        SkillButton.SetTutorTouchActive(true);
        SkillButton.myButton.Interactable = true;
        SetTimeRunning(false);
        SetFocusOnSkillButton(true);
        SkillButton.onButtonClicked += OnButtonSkillClicked;
        yield break;
    }

    private IEnumerator DestroyBossAfterSkillPressedRoutine()
    {
        Mount.myAnimator.Speed = 1;
        SetFocusOnSkillButton(false);
        SkillButton.SetTutorTouchActive(false);
        SkillButton.onButtonClicked -= OnButtonSkillClicked;
        Report("tutorial_step_special_skill");

        transformEffectSkill.Position = Mount.Position;
        transformEffectSkill.SetActive(true);
        manager.bossHealthBar.SetCurrentHp(0, false);
        Boss.callbackDie -= SetEndTutorialStep;
        Boss.SetUpDie();

        yield return RampTime(0, TimeScaleOfExplosion);
        transformBossExplosion.SetActive(true);
        AudioManager.FadeMusic(0, to: 0);
        yield return RampTime(TimeScaleOfExplosion, 1);
        yield return Wait.Seconds(1);
        PlayNextScene(0);
    }

    private static IEnumerator RampTime(float from, float to)
    {
        for (var scale = from; scale < to; scale += Time.RealDelta / SlowMotionSeconds)
        {
            TimeScaleManager.timeScale = scale;
            yield return null;
        }
        TimeScaleManager.timeScale = to;
    }

    private void SetFocusOnSkillButton(bool isOn)
    {
        imgShadowBackground.SetActive(isOn);
        focusTouchUseSpecialSkill.Position = SkillButton.Position;
        focusTouchUseSpecialSkill.SetActive(isOn);
    }
}
