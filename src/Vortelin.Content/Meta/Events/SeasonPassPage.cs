/*
 * Builds the menu's mission tab and the dialogs for buying the premium pass and season points.
 * Register adds the tab; BuildTab joins the mission page from MissionPage with the reward page of
 * a SeasonTrack, under two banners and a row of tabs. The dialogs are not registered but go to the
 * tab's controller as templates. One SeasonTrack is shared by the tab and the level bar, so the
 * bar's controller also drives the track's progress and labels. Buttons are connected once the
 * controller that answers them exists.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The menu's mission tab, and the two dialogs in which it sells progress.</summary>
public sealed class SeasonPassPage : IContentModule
{
    /// <summary>Over the tabs and the top bar, and under the prompt for diamonds.</summary>
    internal const int DialogOrder = 1;

    private const string PassIcon = "Icons/Items/battlePass";
    /// <summary>
    /// Both banners use this height, so changing between the starter and the season title does not
    /// move the tabs below.
    /// </summary>
    private const float BannerHeight = 232;

    private static readonly Template<SeasonPassPanel> Tab = new("SeasonPass", BuildTab);
    private static readonly Template<SeasonPassPurchaseDetailController> Premium = new("PremiumPass", BuildPremium);
    private static readonly Template<SeasonPointPurchaseDetailController> Points = new("SeasonPoints", BuildPoints);
    /// <summary>
    /// A template without a controller, made of a bare icon. The level bar's controller gets it as
    /// battlePointPiece, along with the holder in which the pieces belong.
    /// </summary>
    private static readonly Template Piece = new(
        "SeasonPointPiece",
        node => node.Size(54).On(Anchor.Center).Add(Icon(MissionPage.PointIcon, 54))
    );

    public void Register() => MenuContent.AddTab(TabType.MISSION, Tab);

    private static SeasonPassPanel BuildTab(Node node)
    {
        // The order of the next steps follows what they need: the level bar reads the track, and
        // the mission page needs both the first toggle and the hint label made with the starter
        // title.
        var track = new SeasonTrack();
        var tabs = Tabs("SeasonPass/Missions", "SeasonPass/Rewards");
        var starterTitle = StarterTitle(out var starterHint);
        var missions = MissionPage.Build(tabs.Toggles[0], starterHint);
        var bar = LevelBar(track, out var buyPoints);
        var buy = SmallButton(Tone.Main, "SeasonPass/GoPremium", PassIcon).Named("GoPremium");
        // Image can be null, in which case the button goes without the shine.
        buy.Image?.Shining();
        var info = IconButton(UiIcon.Info, Tone.Info, 60).Named("SeasonInfo");
        var words = Column(
            gap: 2,
            Row(gap: 12, Heading("UI/Battle Pass"), info).Align(Anchor.Left),
            Row(
                gap: 8,
                MenuArt.Clock(44).As(out var clock),
                Caption(lines: 2).Sized(22).Align(Anchor.Left).Grow().As(out var timeLeft)
            )
        );
        var seasonTitle = Banner("stars?palette=violet", Column(gap: 6, Row(words.Grow(), buy), bar));
        // The lock notice is built visible and the offline note hidden; the controller receives
        // both and sets what applies.
        var locked = Column(Icon(UiIcon.Lock, 140), Body().As(out var lockText)).Across(Anchor.Center, margin: 48);
        var offline = EmptyNote("SeasonPass/Offline", UiIcon.Warning).Hidden();
        // All states of the tab live in this one column, including both banners and both pages, so
        // the controller must hide those that do not apply. The padding keeps the content clear of
        // the menu's bars at the top and the bottom.
        node.Add(
            Column(
                    gap: 14,
                    Backdrop(Place.Missions),
                    seasonTitle,
                    starterTitle,
                    tabs,
                    missions,
                    track.Page,
                    locked,
                    offline
                )
                .Padding(new Edges(20, TopBarHeight + 10, 20, Widgets.TabBarHeight))
                .Align(Anchor.Top)
                .Fill()
        );

        // Toggles follow the order of the keys given to Tabs: index 0 is missions, index 1 is
        // rewards. Reordering the keys means changing these indexes and the toggle passed to
        // MissionPage.Build.
        var panel = node.Attach(
            new SeasonPassPanel
            {
                missionPanel = missions,
                rewardPanel = track.Page,
                featureLockedPanel = locked,
                textFeatureLocked = lockText,
                titleStarterMission = starterTitle,
                titleSeasonPass = seasonTitle,
                horizontalProgressBar = bar,
                panelMissionToggle = tabs,
                toggleMission = tabs.Toggles[0],
                toggleReward = tabs.Toggles[1],
                items = track.Levels,
                rewardScrollView = track.View,
                timeEndText = timeLeft,
                timeEndClockController = clock,
                buttonBuySeasonPass = buy,
                missionController = missions,
                notificationMask = offline,
                seasonPassPurchaseTemplate = Premium,
                seasonPointPurchaseTemplate = Points,
            }
        );
        // The event's argument is dropped, so RefreshTabs has to find out from the toggles which
        // page is chosen.
        tabs.Selected += _ => panel.RefreshTabs();
        buy.Clicked += panel.OnSeasonPassBuyOpenClicked;
        buyPoints.Clicked += panel.OnPointBuyOpenClicked;
        info.Clicked += panel.OnSeasonInformationClicked;
        return panel;
    }

    /// <summary>
    /// The argument is joined to the backdrop folder, options included: "stars?palette=violet"
    /// becomes "Sprites/Backdrops/stars?palette=violet". The banner's out value is not needed here.
    /// </summary>
    private static Node Banner(string backdrop, Node content) =>
        Column(OfferWidgets.Banner(out _, $"Sprites/Backdrops/{backdrop}"), content)
            .Padding(26, 12)
            .Height(BannerHeight);

    /// <summary>
    /// Returns the animator so that the tab's controller can play the entry; the hint goes out
    /// separately, on its way to the mission controller.
    /// </summary>
    private static Animator StarterTitle(out Label hint)
    {
        var hero = Stack().Size(200);
        Creature.Portrait(hero, 270, 270).Show("Creatures/Mounts/Brivel_00", 2);
        var words = Column(
            gap: 8,
            Heading("Missions/Starter").Align(Anchor.Left),
            Caption(lines: 3).Align(Anchor.Left).As(out hint)
        );
        // The portrait grows from half size to full size within 0.5 seconds, and OutBack carries
        // it slightly past full size before it settles. The clip is named "Appear", and code that
        // plays it must use that name.
        return Banner("clouds?palette=amber", Row(words.Grow(), hero))
            .Attach(new Animator())
            .Add(new Clip("Appear", 0.5f).Scale(hero, (0, 0.5f), (0.5f, 1, Ease.OutBack)));
    }

    private static LevelBattlePassBarController LevelBar(SeasonTrack track, out Button buyPoints)
    {
        var disc = Stack(Icon(MenuArt.Sheet + "levelDisc", 68), Text().As(out var level)).Size(68);
        // The holder gets its own canvas at the flying resources' order, so pieces on their way to
        // the icon are sorted apart from the bar they cross.
        var pieces = new Node("Pieces").Fill();
        Canvas(pieces, CanvasOrder.FlyingResources);
        buyPoints = IconButton(UiIcon.Plus, Tone.Confirm, 60).Named("BuyPoints");
        var row = Row(
            gap: 10,
            Icon(MissionPage.PointIcon, 60).As(out var icon),
            Bar(Tone.Main, Caption().As(out var points), height: 42).Grow().As(out var bar),
            disc,
            buyPoints,
            pieces
        );
        // The disc goes from 1 to 1.6 in the first 0.2 seconds and is back at 1 by 0.5, after
        // which "Idle" takes over. The animator is attached before the controller because the
        // controller receives it as anime.
        var animator = row.Attach(new Animator())
            .Add(new Clip("Idle", 1))
            .Add(new Clip("LevelUp", 0.5f).Scale(disc, (0, 1), (0.2f, 1.6f), (0.5f, 1, Ease.OutBack)), then: "Idle");
        // One controller holds two bars: the horizontal one built here and the track's vertical
        // one on the reward page. This is why the track must exist before this method is called.
        return row.Attach(
            new LevelBattlePassBarController
            {
                battlePointPiece = Piece,
                pieceHolder = pieces,
                finishPoint = icon,
                anime = animator,
                textCurrentPoint = points,
                textCurrentStep = level,
                horizontalProgressBar = bar,
                verticalProgressBar = track.Progress,
                listLevelObject = track.Labels,
            }
        );
    }

    private static SeasonPassPurchaseDetailController BuildPremium(Node node)
    {
        // Texts that depend on the season or the shop, such as the multiple, the worth and the
        // price, start blank and are caught for the controller.
        var box = Dialog(
            Heading("SeasonPass/PremiumTitle"),
            CloseButton().As(out var close),
            Stack(
                    Rays(380, Palette.Gold).On(Anchor.Center),
                    Icon(PassIcon, 200).Bobbing(),
                    Tag(Tone.Danger, Text().As(out var multiple)).Rotated(-10).At(Anchor.TopRight, -20, -20)
                )
                .Height(220),
            Body("SeasonPass/PremiumPitch"),
            Row(Caption("Leaderboard/Leaderboard_TimeEnd"), Widgets.Countdown(24).As(out var countdown)),
            Inset(Widgets.RewardFlow(out var cells), Caption().Tint(Palette.Gold).As(out var worth)),
            Button(Tone.Main, Heading().As(out var price)).MinSize(300, 110).Named("BuyPass").As(out var buy)
        );
        // Hidden at first, with DialogOrder to lift it over the tabs and the top bar. The item
        // values are loaded here, as the dialog is built.
        var panel = Widgets.Modal(
            node.Hidden(),
            close,
            new SeasonPassPurchaseDetailController
            {
                contentPanel = box,
                listPopUpRewards = cells,
                previewCount = 4,
                seasonEnd = countdown,
                seasonPassItemValue = Tables.Load<SeasonPassItemValue>("events/season-pass-worth"),
                totalPremiumValueText = worth,
                XValueText = multiple,
                priceText = price,
            },
            DialogOrder
        );
        buy.Clicked += panel.OnBuySeasonPass;
        return panel;
    }

    private static SeasonPointPurchaseDetailController BuildPoints(Node node)
    {
        var icon = Tappable(Cell(CellFrame.Rare, Icon(MissionPage.PointIcon), Text().As(out var quantity), 170))
            .Hug()
            .Named("Info");
        // The label takes its number from the controller's own Price, so the sum shown changes
        // with that value and needs no edit here.
        var buy = PriceButton(
                Tone.Confirm,
                Icon(UiIcon.Diamond),
                Text().Showing($"{SeasonPointPurchaseDetailController.Price}")
            )
            .Named("Buy");
        // The offer and the completion notice both go into the dialog, and the controller gets
        // each as a container so that it can show one in place of the other.
        var offer = Column(gap: 24, icon, Body("SeasonPass/PointsPitch"), buy);
        var full = Column(Icon(UiIcon.Trophy, 160), Body("SeasonPass/Complete"));
        var box = Dialog(Heading("SeasonPass/PointsTitle"), CloseButton().As(out var close), offer, full);
        var panel = Widgets.Modal(
            node.Hidden(),
            close,
            new SeasonPointPurchaseDetailController
            {
                contentPanel = box,
                textRewardQuantity = quantity,
                containerBuyPoint = offer,
                containerFullPoint = full,
            },
            DialogOrder
        );
        // The item cell has its own click, apart from the purchase, so tapping the picture does
        // not buy anything through the button's handler.
        icon.Clicked += panel.OnSeasonPointIconClicked;
        buy.Clicked += panel.OnPurchaseSeasonPointButtonClicked;
        return panel;
    }
}
