/*
 * Decides which mode and offer buttons the player sees, and slides them in and out at the sides of
 * the screen. ShowRoutine runs both CheckAndShow methods while the panels are still out of place,
 * then starts ShowPanel to bring them in; HideRoutine sends them back with the same two slide
 * methods. Clicks on a mode go to battleController and do nothing until Initialize has set it,
 * while clicks on an offer open their screen directly.
 */
namespace Vortelin.Game;

// The buttons around the map: the other modes, and the offers.
public sealed partial class UIStoryMode_Controller
{
    private const float SideHiddenX = 512;
    private const float SideShownX = 30;
    private const float SideSeconds = 0.1f;
    private const float OfferSeconds = 0.3f;
    private const float PanelDelay = 0.4f;

    private static readonly Vector2 EndlessBadge = new(3, -9);
    private static readonly Vector2 ModeBadge = new(-6.5f, -3.5f);

    public required Button buttonClose;
    public required UiRect panelSideButtons;
    public required Button btnArcade;
    public required Button btnTrials;
    public required Button btnBossRaid;
    public required UiRect eventLeftPnl;
    public required UiRect eventRightPnl;
    public required Button btnMonthlyPack;
    public required Button btnStarterPack;
    public required Button btnEventGiftedRoad;
    public required CDTimeView CDTimeView;
    public required Image featureImg;
    public required Label featureName;
    public float eventHidePosX = 180;

    private static MainMenuScreenController Hub => MainMenuScreenController.instance;

    public void OnClickButtonEndlessMode() => battleController?.OnOfflineLeaderboardClick();

    public void OnClickButtonTowerMode() => battleController?.OnTowerOfTrialClick();

    public void OnClickButtonBossRaidMode() => battleController?.OnBossRaidClick();

    public void OnButtonMonthlyPackClicked() =>
        HomePanelController.ShowPack(UIKeys.MonthlyPack, "open_monthly_pack", isOnWorldMap: true);

    public void OnButtonStarterPackClicked() =>
        HomePanelController.ShowPack(UIKeys.StarterPack, "open_starter_pack", isOnWorldMap: true);

    public void OnButtonEventGiftedRoadClicked() => Hub.TriggerShowUI(UIKeys.EventGiftedRoad);

    public void CheckAndShowDungeonButton()
    {
        ShowMode(btnArcade, BattleController.Tab.Arcade, UIKeys.LeaderboardLeague, EndlessBadge);
        ShowMode(btnTrials, BattleController.Tab.Trial, UIKeys.TowerTrialPanel, ModeBadge);
        ShowMode(btnBossRaid, BattleController.Tab.BossRaid, UIKeys.BossRaidPanel, ModeBadge);
    }

    public void CheckAndShowEventBtn()
    {
        btnMonthlyPack.Node.SetActive(IsOnOffer(FeatureKeys.MonthlyPack));
        btnStarterPack.Node.SetActive(IsOnOffer(FeatureKeys.StarterPack));
        SetupShortcutUI(FeatureKeys.FortuneTree);
    }

    public void SetupShortcutUI(string key)
    {
        // A feature that is not on offer and one for which the hub has no shortcut both end as
        // null here. The button is then hidden, and its old picture, name and timer stay untouched
        // behind it.
        var shortcut = IsOnOffer(key) ? Hub.GetShortcutUIData(key) : null;
        btnEventGiftedRoad.Node.SetActive(shortcut != null);
        if (shortcut == null)
            return;

        featureImg.Sprite = shortcut.Data.featureSprite;
        featureName.Text = Loc.Get(shortcut.Data.featureName);
        CDTimeView.Node.SetActive(shortcut.hasExpireTime);
        if (!shortcut.hasExpireTime)
            return;
        CDTimeView.Load(shortcut.timeExpire);
        CDTimeView.Play();
    }

    public void ShowEventPnl(bool isShow)
    {
        // A hide can come while the slide in is still running. Without the kill, two tweens would
        // pull the same panel towards different places.
        eventLeftPnl.Node.KillTweens();
        eventRightPnl.Node.KillTweens();
        eventLeftPnl.TweenAnchoredX(isShow ? 0 : -eventHidePosX, OfferSeconds);
        eventRightPnl.TweenAnchoredX(isShow ? 0 : eventHidePosX, OfferSeconds);
    }

    private static bool IsOnOffer(string feature) => Data.CheckFeatureAvailable(feature);

    private static void ShowMode(Button button, BattleController.Tab mode, string screen, Vector2 badgePlace)
    {
        var isOpen = ModeLock.MessageFor(mode) == null;
        button.Node.SetActive(isOpen);
        // Also called for a closed mode, with false, so that a mode that ModeLock still counts as
        // new gets no badge on a hidden button.
        Hub.noticeBadgeManager.SetBadge(button, NoticeBadgeType.Red, isOpen && ModeLock.IsNew(mode), badgePlace);
    }

    private IEnumerator ShowPanel()
    {
        // Runs beside the map's own ShowRoutine, not after it. The 0.4 seconds match the map's
        // fade, so the panels arrive about when the map is fully visible.
        yield return Wait.Seconds(PanelDelay);
        ShowEventPnl(true);
        SlideSideButtons(isShow: true);
    }

    /// <summary>
    /// Returns the sequence so that HideRoutine can wait for its end before the map fades;
    /// ShowPanel just lets it run.
    /// </summary>
    private Tween SlideSideButtons(bool isShow) =>
        Tween
            .Sequence(this)
            .Then(panelSideButtons.TweenAnchoredX(isShow ? SideShownX : SideHiddenX, SideSeconds))
            .With(buttonClose.Node.TweenScale(isShow ? 1 : 0, SideSeconds));
}
