/*
 * Covers the scene during a long wait and reports through two flags when the cover is in place and
 * when it is gone. Show picks the full or the minimal form, clears both flags and starts the
 * entrance tween; Hide plays the matching exit and switches the node off at its end. Callers watch
 * the flags, since both methods return while their tweens still run, and should give Hide the same
 * form as Show.
 */
namespace Vortelin.Game;

/// <summary>A loading screen for long waits: a tip over a bar or, in its minimal form, only a closing circle.</summary>
public sealed class SceneLoaderController : Component
{
    private const float CircleSeconds = 0.15f;
    private const float FadeSeconds = 0.2f;
    private const float SubmitProgress = 0.2f;

    /// <summary>Text keys.</summary>
    public required IReadOnlyList<string> tips;
    public required Label txtTip;
    public required CanvasGroup myCanvasGroup;
    public required ProgressBar mySliderLoading;
    public required Node fullLoadingScreen;
    public required UICircleFade minimalLoadingScreen;

    public bool showFinished { get; private set; }

    public bool hideFinished { get; private set; }

    public void Show(bool minimal)
    {
        Node.SetActive(true);
        fullLoadingScreen.SetActive(!minimal);
        minimalLoadingScreen.Node.SetActive(minimal);
        // Cleared before the tween starts, so that nobody who polls the flags reads the outcome of
        // the previous showing. Hide leaves showFinished as it is.
        showFinished = hideFinished = false;
        ApplicationManager.IsShowingLoadingScreen = true;
        (myCanvasGroup.Alpha, mySliderLoading.Value, txtTip.Text) = (minimal ? 1 : 0, 0, PickTip());
        // The circle closes from its last cut-off, which a completed minimal Hide leaves at Open.
        // The full screen fades in from the alpha of 0 set above.
        var entrance = minimal
            ? minimalLoadingScreen.TweenCutOff(0, CircleSeconds)
            : myCanvasGroup.TweenAlpha(1, FadeSeconds);
        entrance.OnComplete(() => showFinished = true);
    }

    public void Hide(bool minimal)
    {
        var exit = minimal
            ? minimalLoadingScreen.TweenCutOff(UICircleFade.Open, CircleSeconds)
            : Tween
                .Sequence(Node)
                .Then(mySliderLoading.TweenValue(1, FadeSeconds))
                .Then(myCanvasGroup.TweenAlpha(0, FadeSeconds));
        // The node goes off only here, because an earlier switch would take the cover away before
        // its exit had been seen.
        exit.OnComplete(() =>
        {
            (hideFinished, ApplicationManager.IsShowingLoadingScreen) = (true, false);
            Node.SetActive(false);
        });
    }

    /// <summary>
    /// Moves the bar on until the result of a battle of this mode is there.
    /// Nothing in the game uses it at present.
    /// </summary>
    public IEnumerator DoActionShowLoadWhenSubmitScore(GameSetting.GamePlayMode mode)
    {
        var progress = mySliderLoading.TweenValue(SubmitProgress, FadeSeconds);
        // Any non-null result ends the wait, so one left from an earlier battle must be cleared
        // beforehand.
        yield return Wait.Until(() => HasResult(mode));
        progress.Kill();
    }

    /// <summary>
    /// Four modes share the dungeon event's result. A mode without a case counts as having its
    /// result, so the wait doesn't hang on it.
    /// </summary>
    private static bool HasResult(GameSetting.GamePlayMode mode) =>
        mode switch
        {
            GameSetting.GamePlayMode.Endless => DataManager.Instance.dataSubmitScoreEndlessMode != null,
            GameSetting.GamePlayMode.StoryMode => DataManager.Instance.dataSubmitScoreStoryMode != null,
            GameSetting.GamePlayMode.TowerOfTrials => DataManager.Instance.dataSubmitScoreTowerOfTrials != null,
            GameSetting.GamePlayMode.InterChange
            or GameSetting.GamePlayMode.ElementalLand
            or GameSetting.GamePlayMode.SurvivalDodging
            or GameSetting.GamePlayMode.TourDeSky => DataManager.Instance.dataSubmitScoreDungeonEvent != null,
            _ => true,
        };

    /// <summary>One of the tips, or the mention of a VIP gift that the player has yet to reach.</summary>
    private string PickTip()
    {
        var vip = GameInformation.instance.vipInfo;
        (string Key, int Level)[] gifts =
        [
            ("Tutorial/Tip17", vip.FindFirstVipLevelWithFreeVideoRewardBox()),
            ("Tutorial/Tip16", vip.FindFirstVipLevelWithHatchEggBonus()),
        ];
        // Only gifts above the player's level stay: at VIP level 3, with gifts at 3 and 5, just
        // the second joins the tips.
        var ahead = gifts.Where(gift => DataManager.Instance.playerData.vipData.vipLevel < gift.Level);
        return Rng.Cosmetic.Pick([
            .. tips.Select(key => Loc.Get(key)),
            .. ahead.Select(gift => Loc.Format(gift.Key, gift.Level)),
        ]);
    }
}
