namespace Vortelin.Game;

/// <summary>The gifted road's screen: the road itself on one tab, its packs and exchange on the other.</summary>
public sealed partial class RoadGiftUIController : BackKeyPanel
{
    private const int RoadTab = 0;

    /// <summary>The pack has been offered unasked in this run of the game.</summary>
    private static bool autoPopupChapterPackevent;

    public required Image bgImage;
    public required Image imgLogo;
    public required Label txtTitle;
    public required Label txtSeasonOperating;
    public required CDTimeView CDTimeView;
    public required UIUpgradeTabNavigation TabController;
    public required Node goRoadTab;

    /// <summary>Holds the countdown. The exchange has its own, so this fades out there, but must keep running.</summary>
    public required CanvasGroup enableMain;
    public required GiftedRoadPromoPnl PromoTab;
    public required DataDialogueList dialogData;

    private Routine? checkSeasonRoutine;

    static RoadGiftUIController() => GameLoop.ResetOnShutdown(() => autoPopupChapterPackevent = false);

    protected override string BackKeyEntry => "RoadGiftUIController_OnCloseClicked";

    private static MainMenuScreenController Hub => MainMenuScreenController.instance;

    public override void Hide(Action? callback = null)
    {
        Hub.homePanel.CalculateNotificationBadge();
        base.Hide(callback);
    }

    public void TabNavigation_OnChangeTab(int index)
    {
        goRoadTab.SetActive(index == RoadTab);
        enableMain.Alpha = index == RoadTab ? 1 : 0;
        if (index == RoadTab)
            PromoTab.Hide();
        else
            PromoTab.Show();
        RefreshViews();
    }

    public void OnButtonEventInfo()
    {
        var season = GameInformation.instance.MiniFortuneTreeConfig.DictSeasonConfig.GetValueOrDefault(
            GiftedRoad.Record?.OperatingSeason ?? 0
        );
        var key = season != null && Loc.Has(season.AliasDesc) ? season.AliasDesc : GiftedRoad.Tree?.TokenNameTermKey;
        // Battles drop no more once the day's limit is reached, and don't say so.
        var dropped = Loc.Format("Road/DroppedToday", EventTokenDrops.DroppedToday(ItemInfo.ItemID.FortuneToken));
        PopupManager.Instance.CreatePopupMessage(Constant.kNotice, $"{Loc.Get(key)}\n\n{dropped}", Constant.kOk);
    }

    public void OnButtonNewSeason()
    {
        if (GiftedRoad.Record is not { CanStartNewRoad: true } road)
            return;
        road.IncreaseSeason();
        DataManager.Save();
        RefreshViews();
    }

    /// <summary>Offers a new road once every node is bought, which a road with an end node never is.</summary>
    public void CheckEndSeason()
    {
        checkSeasonRoutine?.Stop();
        if (GiftedRoad.Record?.IsPurchasedAll() == true)
            checkSeasonRoutine = StartRoutine(OfferNewRoad());
    }

    public IEnumerator CheckAndShowTuto()
    {
        if (GiftedRoad.Record is { givedFirstReward: false } road)
        {
            yield return Dialogue_Manager.StartShowDialogueList(
                dialogData,
                onHeard: () => road.givedFirstReward = true
            );
            ApplicationManager.enableSave = true;
        }
        CheckAndAutoPopupEventPack();
    }

    public void CheckAndAutoPopupEventPack()
    {
        if (autoPopupChapterPackevent || MainMenuScreenController.holdsBackOffers || !isShowing)
            return;
        autoPopupChapterPackevent = true;
        if (PopupEventDungeonPack.CurrentLevel == null)
            return;
        if (!Hub.CheckContainStack(UIKeys.EventGiftedRoad))
            Hub.AddStackUI(UIKeys.EventGiftedRoad, null);
        Hub.ShowEventGiftedRoadPackPopup();
        UiPointer.IgnoreClicksFor(Constant.SecondsToNotice);
    }

    protected override void OnOpening()
    {
        // The map is measured now, which a folded screen would spoil.
        contentPanel.Scale = Vector2.One;
        (bgImage.Sprite, imgLogo.Sprite) = (GiftedRoad.Tree?.BgSprite, GiftedRoad.Tree?.LogoSprite);
        txtTitle.Text = Loc.Get(GameInformation.instance.GetFortuneTreeTitle());
        PromoTab.Node.SetActive(false);
        TabController.ChangeTab(RoadTab, force: true);
        CheckEndSeason();
    }

    protected override void OnShown()
    {
        base.OnShown();
        GiftedRoad.CountDown(CDTimeView, OnEventEnded);
        StartRoutine(CheckAndShowTuto());
    }

    protected override void OnEnable() =>
        EventSystemServiceStatic.AddListener(this, EventNames.RefreshRoadGiftUi, RefreshShownTab);

    protected override void OnDisable() =>
        EventSystemServiceStatic.RemoveListener(this, EventNames.RefreshRoadGiftUi, RefreshShownTab);

    /// <summary>A sale can begin or end behind the exchange's prices.</summary>
    private void RefreshShownTab()
    {
        RefreshViews();
        if (PromoTab.Node.IsActive)
            PromoTab.exchangePnl.RefreshList();
    }

    /// <summary>The menu's stack only lets go of its top screen, so one over the road has to close first.</summary>
    private void OnEventEnded() =>
        StartRoutine(
            Scheduler.Delay(Wait.While(() => Hub.TopKey is not ("" or UIKeys.EventGiftedRoad)), OnCloseClicked)
        );

    private IEnumerator OfferNewRoad()
    {
        yield return Wait.While(() => PopupManager.Instance.popupsActive.OfType<RewardDetailPanelController>().Any());
        PopupManager.Instance.CreatePopupDialog(
            Constant.kNotice,
            Loc.Get("Events/RoadGiftEvent_PurchasedAll"),
            Constant.kOk,
            null,
            OnButtonNewSeason,
            OnButtonNewSeason,
            hasCancelBtn: false
        );
    }
}
