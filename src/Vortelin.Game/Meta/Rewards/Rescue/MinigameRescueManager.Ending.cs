/*
 * Runs the revive offer and both endings of a rescue game. From the offer, a successful purchase
 * leads to DoRevive and play goes on, while giving up leads to DoDefeated. DoDefeated and
 * DoVictory both report the result, store it through EndGame before their long animations, and
 * finish in DoConclusion, which returns to the main menu. The flags isDie and hasEnded decide
 * whether a purchase may still revive, and DisableUI holds back the buttons.
 */
namespace Vortelin.Game;

// The offer of a revive, and the two ways in which a game ends.
public sealed partial class MinigameRescueManager
{
    private const float PreviewFadeSeconds = 0.3f;

    public required Node confirmPanel;
    public required Label confirmPanelReviveCostText;
    public required Label confirmPanelRevivesLeftText;
    public required CanvasGroup confirmPanelContent;
    public required Node confirmPanelContentHolder;
    public required Animator confirmPanelViewBtnAnimator;
    public required Node victoryPanel;
    public required Image victoryPanelPetImage;
    public required Label victoryPanelPetName;
    public required IReadOnlyList<Node> victoryPanelPetStars;
    public required Animator victoryPanelAnimator;
    public required Animator evilAnim;
    public required Image evilCapturedPetImage;

    /// <summary>
    /// Written only by SetPreview, so a press that is ignored while the UI is disabled leaves the
    /// toggle as it was.
    /// </summary>
    private bool _confirmPanelPreviewOn;
    /// <summary>
    /// Set by EndGame and not cleared here. It keeps a purchase that comes through late from
    /// reviving a game whose result is already stored.
    /// </summary>
    private bool hasEnded;
    private Tween? previewFade;

    /// <summary>Fades the offer for a look at the caged pet, or brings it back.</summary>
    public void On_ConfirmPanel_Pressed()
    {
        if (_confirmPanelPreviewOn)
            On_ConfirmPanel_ReviewBtn_Release();
        else
            On_ConfirmPanel_ReviewBtn_Hold();
    }

    public void On_ConfirmPanel_ReviewBtn_Hold()
    {
        if (!DisableUI)
            SetPreview(true);
    }

    public void On_ConfirmPanel_ReviewBtn_Release()
    {
        if (!DisableUI)
            SetPreview(false);
    }

    public void OnRevivePressed()
    {
        // Only starts the purchase; the revive itself waits for OnPurchaseSuccess.
        if (!DisableUI)
            IAPManager.instance.InitiatePurchase(Products.RescueRevive);
    }

    public void OnGiveUpPressed()
    {
        if (DisableUI)
            return;
        HideRevivePanel();
        SetUpDefeated();
    }

    private void HandleCostText() =>
        confirmPanelReviveCostText.Text = IAPManager.instance.localizedPriceStringForProduct(Products.RescueRevive);

    private void ShowRevivePanel()
    {
        HandleCostText();
        // The one on offer has been taken off already.
        confirmPanelRevivesLeftText.Text = Loc.Format("Rescue/RevivesLeft", _currentLife + 1);
        OpenPanel(confirmPanel, confirmPanelContentHolder);
        ZoomPanel(confirmPanelViewBtnAnimator, 0, 1);
    }

    private void HideRevivePanel()
    {
        ClosePanel(confirmPanel, confirmPanelContentHolder);
        ZoomPanel(confirmPanelViewBtnAnimator, 1, 0);
    }

    private void SetPreview(bool isOn)
    {
        _confirmPanelPreviewOn = isOn;
        // While the offer is faded out it must not catch the pointer, though it is still there.
        confirmPanelContent.BlocksPointer = !isOn;
        confirmPanelViewBtnAnimator.SetBool("Holded", isOn);
        // Quick presses can overlap, and two fades would pull the same alpha in opposite
        // directions.
        previewFade?.Kill();
        previewFade = confirmPanelContent.TweenAlpha(isOn ? 0 : 1, PreviewFadeSeconds).Eased(Ease.InOutQuad);
        if (isOn)
            ScrollMapToPet(lockMapScroll: true);
        else
            ScrollMapToPlayer(lockMapScroll: true);
    }

    private void OnPurchaseSuccess(string? productId)
    {
        // Other products end up here too and are ignored. Once DoRevive has cleared isDie, a
        // repeated success for the same purchase does nothing either.
        if (Products.IsRescueRevive(productId) && isDie && !hasEnded)
            StartRoutine(DoRevive());
    }

    private IEnumerator DoRevive()
    {
        // Saved first: what is paid for must survive closing the game.
        isDie = false;
        SaveGame();
        Report("minigame_revive", "minigame_id", "reward_lv", "vip_level", "first_acquire");

        SetLocked(true);
        // The purchase may come through while the offer isn't open, and then there is nothing to
        // close. If it is open, the preview is ended first, which restores the alpha and scrolls
        // back to the player.
        if (confirmPanel.ActiveSelf)
        {
            SetPreview(false);
            HideRevivePanel();
        }
        DestroySameLineNodes();
        AudioManager.PlaySound(Sounds.sfxRescuePlayerRevive);
        yield return PlayFigure("user_revive");
        // Input stays locked until the revive animation has finished; only then are the nodes
        // enabled for the next move.
        SetLocked(false);
        EnableAllowNodes();
        CallbackOnRevive?.Invoke();
    }

    private void SetUpDefeated() => StartRoutine(DoDefeated());

    private IEnumerator DoDefeated()
    {
        string[] facts = ["health_lost", "reward_lv", "vip_level", "first_acquire"];
        // The general event carries the stage as minigame_id. The event per stage has it in its
        // name and leaves it out.
        Report("minigame_fail", ["minigame_id", .. facts]);
        ReportForStage("minigame_fail", facts);
        // Stored before the animations, so closing the game during them doesn't bring the finished
        // game back.
        EndGame(isWin: false);
        yield return SilenceMusic(1);
        FadeOutScreen(1.5f);
        // Waits as long as the fade takes, so that the jump of the map and the removal of the
        // rewards happen behind a dark screen.
        yield return Wait.Seconds(1.5f);

        mapScrollRect.VerticalPosition = 1;
        foreach (var node in AllNodes)
            node.RemoveRewardDisplay();
        evilAnim.Play("evil_capture");
        FadeInScreen(0.5f);
        yield return evilAnim.WaitForFinish("evil_capture");
        yield return DoConclusion();
    }

    private IEnumerator DoVictory()
    {
        Report("minigame_complete", "minigame_id", "health_lost", "vip_level", "first_acquire");
        ReportForStage(
            "minigame_complete",
            ["health_lost", "time_played", "vip_level", "first_acquire", "session_count", "lifetime_spent"]
        );
        EndGame(isWin: true);
        victoryPanel.SetActive(true);
        yield return SilenceMusic(0.5f);
        AudioManager.PlaySound(Sounds.sfxRescueVictory);
        yield return Wait.While(() => victoryPanelAnimator.IsPlaying("Show"));
        yield return DoConclusion();
    }

    private void EndGame(bool isWin)
    {
        hasEnded = true;
        SetLocked(true);
        // A scroll still running would go on moving the map after the player's own scrolling has
        // been turned off.
        scrollTween?.Kill();
        mapScrollRect.Vertical = false;
        topBar.Node.SetActive(false);

        Record.isLastGameWin = isWin;
        Record.lastClearedStageIndex = StageID;
        // With the snapshot gone, HasFinishedGame is true. The save follows last, so the result
        // and the cleared game are written together.
        Record.ClearCurrentGameData();
        DataManager.Save();
    }

    private static IEnumerator SilenceMusic(float seconds)
    {
        AudioManager.FadeMusic(seconds, 0);
        // Lets the fade run its course, since stopping the music at once would cut it off.
        yield return Wait.Seconds(seconds);
        AudioManager.StopMusic();
    }

    /// <summary>Lists the rewards once more; each was credited when it was collected.</summary>
    private IEnumerator DoConclusion()
    {
        FadeOutScreen(fadeTime);
        // With no rewards the popup is skipped; otherwise the scene change waits for it.
        if (receivedRewards.Count > 0)
            yield return PopupManager.Instance.CreatePopupRewardList(receivedRewards);
        yield return Wait.Seconds(fadeTime);
        SceneLoader.Instance.LoadLevel(SceneNames.MainMenu);
    }

    private void ReportForStage(string eventName, string[] facts)
    {
        // Sends the extra event only for tracked stages. For stage 7 a defeat is named
        // minigame_fail_7.
        if (GameInformation.instance.IsTrackingMinigame(StageID))
            Report($"{eventName}_{StageID}", facts);
    }

    private void Report(string eventName, params string[] facts)
    {
        // A stage without a pet to rescue counts as not owned, so first_acquire is then 1.
        var isOwned =
            mapStoryModeInfo.GetPetRescue(StageID - 1) is { } pet && Data.petData.HaveOwnedPetType(pet.petType);
        Dictionary<string, object> known = new()
        {
            ["minigame_id"] = StageID,
            ["health_lost"] = _currentHealthLost,
            ["reward_lv"] = playerPos.y,
            ["vip_level"] = Data.playerData.vipData.vipLevel,
            ["first_acquire"] = isOwned ? "0" : "1",
            ["time_played"] = Math.Round((double)_currentTimePlayed / TimeTick, 1),
            ["session_count"] = Data.countSession,
            ["lifetime_spent"] = UtilitiesForWebserviceOffline.FormatDurationForTracking(Data.timeSpentInSecond),
        };
        // Picks the named facts out of the known ones. A name missing from that table, or one
        // given twice, throws, so a new fact has to be added above first.
        ApplicationManager.instance.LogEvent(eventName, facts.ToDictionary(fact => fact, fact => known[fact]));
    }
}
