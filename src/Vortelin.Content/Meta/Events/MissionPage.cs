/*
 * Assembles the node trees for the mission lists and ties them to their controllers; it holds no
 * mission data itself. Build is the way in: it takes the lists from BuildLists, adds a hidden
 * waiting notice and returns one controller over both. BuildLists gives its controller four
 * templates, whose builder methods fill a node handed to them with a row, a cell, a completed mark
 * or the detail panel. The builders share one pattern: make the nodes, catch the changing ones in
 * out variables, attach a controller that receives them, then connect clicks to that controller's
 * methods, which is why the click lines come last.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The mission page of the season pass, with its rows, cells and detail panel.</summary>
internal static class MissionPage
{
    /// <summary>
    /// SeasonPassPage draws this icon too, on its level bar, its flying pieces and its points
    /// dialog, so a new path changes them all.
    /// </summary>
    public const string PointIcon = "Icons/Items/SeasonPoint";

    /// <summary>
    /// RewardCells builds exactly this many cells, so listGroupReward has length 3 in the starter
    /// rows and in the detail panel, however many rewards a mission carries.
    /// </summary>
    private const int MostRewards = 3;
    private const int Weeks = 4;
    /// <summary>
    /// Sets how many padlocks LockedWeek draws per panel. It is not read from any mission table, so
    /// a different weekly count has to be entered here as well.
    /// </summary>
    private const int MissionsInAWeek = 6;
    /// <summary>
    /// The starter node takes the full 226 and its card 226 - 16 = 210. The 16 left over keeps
    /// neighbouring cards apart, since the starter column has a gap of 0.
    /// </summary>
    private const float RowHeight = 226;

    /// <summary>
    /// Shared by the daily and the weekly grid, which both show MissionCell in three columns;
    /// BuildCell sets no size of its own.
    /// </summary>
    private static readonly Vector2 CellSize = new(226, 272);
    private static readonly Template<DailyMissionListRowController> StarterRow = new("StarterMission", BuildStarterRow);
    private static readonly Template<DailyMissionListRowController> MissionCell = new("MissionCell", BuildCell);
    private static readonly Template<MissionCellCompletedPropController> Completed = new(
        "CompletedMission",
        BuildCompleted
    );
    private static readonly Template<MissionDetailPanelController> Details = new("MissionDetails", BuildDetails);

    /// <summary>
    /// The toggle and the hint label are made by SeasonPassPage and lie outside the node returned
    /// here. They pass through so that the mission controller can reach them.
    /// </summary>
    public static SeasonPassMissionController Build(Node toggle, Label starterHint)
    {
        var tab = BuildLists();
        // Starts hidden, so the lists are what shows until the controller swaps the two. The
        // countdown label has no text yet; it is handed over as waitForRefreshNoticeText.
        var waiting = Column(
                Stack(Rays(420).On(Anchor.Center), Icon("Icons/Items/battlePass", 220).Bobbing()).Height(280),
                Heading("Missions/StartersDone"),
                Body("Missions/SeasonStartsIn"),
                Title().As(out var countdown).Tint(Palette.Gold)
            )
            .Across(Anchor.Center, margin: 48)
            .Hidden();
        return Column(tab, waiting)
            .Grow()
            .Named("Missions")
            .Attach(
                new SeasonPassMissionController
                {
                    missionTab = tab,
                    waitForRefresh = waiting,
                    waitForRefreshNoticeText = countdown,
                    missionToggle = toggle,
                    starterHint = starterHint,
                }
            );
    }

    private static MissionTabController BuildLists()
    {
        // Range(1, 4) yields 1, 2, 3, 4, so the captions count from one. The result is stored as
        // an array because it is read twice below, for the nodes and for containerLockedMissions;
        // a bare query would build a second, unconnected set of panels on the second reading.
        LockedWeeklyMissionsController[] weeks = [.. Enumerable.Range(1, Weeks).Select(LockedWeek)];
        // This node is both the starter area and the container for its rows, so hiding the area
        // hides the rows with it. The season column instead keeps separate containers inside.
        var starters = Column(gap: 0).Named("Starter");
        // Grids and the finished flow are built empty and filled from the templates. The daily
        // notice has a fixed text key, while the weekly one starts blank and its label goes to the
        // controller, which has to supply the words.
        var season = Column(
            gap: 18,
            SectionTitle("Missions/Daily", out var dayLeft),
            Grid(3, CellSize, 14).Named("Daily").As(out var daily),
            AllDone(Body("Missions/DailyDone")).As(out var dailyDone),
            SectionTitle("Missions/Weekly", out var weekLeft),
            Grid(3, CellSize, 14).Named("Weekly").As(out var weekly),
            AllDone(Body().As(out var weeklyDoneText)).As(out var weeklyDone),
            Column([.. weeks.Select(week => week.Node)]).As(out var locked),
            Inset(Text("Missions/Completed"), Flow(new Vector2(96), 12).As(out var finished)).As(out var finishedBox)
        );
        return List(starters, season)
            .Node.Attach(
                new MissionTabController
                {
                    cellTemplate = MissionCell,
                    starterRowTemplate = StarterRow,
                    completedCellTemplate = Completed,
                    detailPanelTemplate = Details,
                    starterMissionArea = starters,
                    dailyMissionArea = season,
                    containerStarterMissions = starters,
                    containerDailyMissions = daily,
                    containerSeasonMissionList = weekly,
                    containerFinishedMissions = finished,
                    containerWrapperFinishedMissions = finishedBox,
                    containerWaitForRefreshDailyMissions = dailyDone,
                    containerWaitForRefreshWeeklyMissions = weeklyDone,
                    containerLocked = locked,
                    containerLockedMissions = weeks,
                    txtWeeklyMissionsFinished = weeklyDoneText,
                    txtDailyMissionTime = dayLeft,
                    txtSeasonMissionWeekTime = weekLeft,
                }
            );
    }

    /// <summary>
    /// The title grows to take the free width, which pushes the clock and its label to the far end.
    /// The label starts empty and goes back to the caller for the controller.
    /// </summary>
    private static Node SectionTitle(string key, out Label timeLeft) =>
        Row(Text(key).Align(Anchor.Left).Grow(), Amount(UiIcon.Clock, Caption().Tint(Palette.Sky).As(out timeLeft)))
            .Padding(8, 0);

    /// <summary>
    /// Takes a finished label instead of a key, so the caller can keep a handle on it, as the
    /// weekly notice does.
    /// </summary>
    private static Node AllDone(Label text) => Inset(Row(Icon(UiIcon.Check, 64), text.Align(Anchor.Left).Grow()));

    /// <summary>
    /// Serves both the starter row and the detail panel, which differ in cell size: 84 against 110.
    /// </summary>
    private static MissonRowRewardController[] RewardCells(float size, out Node row)
    {
        // Must be an array, not a lazy query: the row below and the caller need the very same
        // cells. A query would run again for the row and put cells on screen that the controller
        // never touches.
        MissonRowRewardController[] cells =
        [
            .. Enumerable.Range(0, MostRewards).Select(_ => AchievementScreen.RewardCell(size)),
        ];
        row = Row(gap: 10, [.. cells.Select(cell => cell.Node)]);
        return cells;
    }

    private static LockedWeeklyMissionsController LockedWeek(int week)
    {
        // A lazy query, run once where it is spread into the row. Spreading it a second time would
        // create six more cells.
        var locks = Enumerable
            .Range(0, MissionsInAWeek)
            .Select(_ => Cell(CellFrame.Plain, Icon(UiIcon.Lock), size: 92).Node);
        var button = Tappable(
                Inset(
                    Row(
                        Caption().Showing(Loc.Format("Missions/Week", week)),
                        Caption().Align(Anchor.Left).Grow().As(out var timeLeft),
                        Amount(PointIcon, Caption().As(out var worth))
                    ),
                    Row([.. locks])
                )
            )
            .Named("LockedWeek");
        // The controller sits on the button's own node, so week.Node in BuildLists is the whole
        // tappable panel. The click is connected after this because the handler belongs to the
        // controller.
        var panel = button.Node.Attach(
            new LockedWeeklyMissionsController { textTimeLeft = timeLeft, textTotalRewardsCount = worth }
        );
        button.Clicked += panel.OnClickButtonLocked;
        return panel;
    }

    /// <summary>
    /// Builds the wide form of a mission, with a title and separate buttons. BuildCell makes the
    /// compact form for the same controller type, and each form sets fields that the other leaves
    /// unset, so controller code has to respect UIType before using them.
    /// </summary>
    private static DailyMissionListRowController BuildStarterRow(Node node)
    {
        var cells = RewardCells(84, out var rewards);
        // All three buttons are placed in the row and given to the controller, which decides
        // between them; go and claim get click handlers below, claimed gets none.
        var (go, claim, claimed) = Widgets.GoalButtons();
        var words = Column(
            gap: 8,
            Text().Align(Anchor.Left).As(out var title),
            Note(lines: 2).Align(Anchor.Left).As(out var description),
            Bar(Tone.Main, Caption().As(out var count)).As(out var progress),
            rewards.Align(Anchor.Left)
        );
        // Both buttons sit in one node, handed over as developerButtons, so the controller can
        // switch the pair together.
        var cheats = Row(
                gap: 6,
                IconButton(UiIcon.Plus, Tone.Quiet, 48).Named("ForceFullBar").As(out var fill),
                IconButton(UiIcon.Check, Tone.Quiet, 48).Named("ForceComplete").As(out var complete)
            )
            .At(Anchor.TopRight, -36, -6);
        var card = Card(Row(Icon(size: 116).As(out var icon), words.Grow(), go, claim, claimed), cheats);
        // The canvas group belongs to the card, not to the outer node, so the row keeps its full
        // height in the list whatever is done to the group.
        node.Height(RowHeight).Add(card.Height(RowHeight - 16).Across(Anchor.Center).Grouped(out var group));

        var row = node.Attach(
            new DailyMissionListRowController
            {
                UIType = MissionUIType.Row,
                MainCanvasGroup = group,
                missionIcon = icon,
                textTitle = title,
                textDescription = description,
                sliderProgress = progress,
                txtProgress = count,
                rewardContainer = rewards,
                listGroupReward = cells,
                buttonGo = go,
                buttonClaim = claim,
                buttonClaimed = claimed,
                developerButtons = cheats,
            }
        );
        go.Clicked += row.OnClickButtonGo;
        claim.Clicked += row.OnClickButtonClaim;
        fill.Clicked += row.ForceFillData;
        complete.Clicked += row.OnClickButtonForceComplete;
        return row;
    }

    private static DailyMissionListRowController BuildCell(Node node)
    {
        // The season point line has its icon fixed here, while the goods line starts with a blank
        // icon that the controller receives as imageGoodsReward. Each line is also passed as a
        // node, so either can be hidden alone.
        var card = Card(
                Surface("Ui/Kit/litCard").Fill().Named("Claimable").As(out var lit),
                Row(
                    gap: 14,
                    Icon(size: 84).As(out var icon),
                    Column(
                            gap: 4,
                            Worth(Icon(PointIcon, 36), out var points).As(out var worth),
                            Worth(Icon(size: 36).As(out var goodsIcon), out var goods).As(out var goodsWorth)
                        )
                        .Hug()
                ),
                Note(lines: 3).Tint(Color.White).Grow().As(out var description),
                Bar(Tone.Main, Caption().Sized(22).As(out var count), height: 34).As(out var progress),
                Icon(UiIcon.Check, 72).On(Anchor.TopRight, -50, -56).As(out var check)
            )
            .Gap(4)
            .Padding(new Edges(12, 12, 12, 18));
        // The whole card is one button leading to OnButtonClick, unlike the starter row with its
        // separate go and claim buttons.
        var button = Tappable(card.Grouped(out var group));
        node.Add(button);
        var cell = node.Attach(
            new DailyMissionListRowController
            {
                UIType = MissionUIType.Cell,
                MainCanvasGroup = group,
                missionIcon = icon,
                textDescription = description,
                sliderProgress = progress,
                txtProgress = count,
                finishedCheckmark = check,
                claimHighlight = lit,
                containerSeasonPointRewards = worth,
                textSeasonPointRewards = points,
                containerGoodsReward = goodsWorth,
                imageGoodsReward = goodsIcon,
                textGoodsReward = goods,
            }
        );
        button.Clicked += cell.OnButtonClick;
        return cell;
    }

    private static Node Worth(Image icon, out Label amount) =>
        Row(gap: 6, icon, Caption().As(out amount)).Align(Anchor.Left);

    /// <summary>
    /// The cell size of 96 equals the slot size of the finished flow in BuildLists; change the two
    /// together or the marks no longer match their slots.
    /// </summary>
    private static MissionCellCompletedPropController BuildCompleted(Node node)
    {
        var button = Tappable(
            Cell(CellFrame.Uncommon, Icon().As(out var icon), size: 96),
            Icon(UiIcon.Check, 40).At(Anchor.BottomRight)
        );
        var cell = node.With(button).Attach(new MissionCellCompletedPropController { missionIcon = icon });
        button.Clicked += cell.OnClickButtonDetailPanel;
        return cell;
    }

    private static MissionDetailPanelController BuildDetails(Node node)
    {
        var cells = RewardCells(110, out var rewards);
        // A strip 5 high in white at a quarter opacity. It can be added to the bar only after the
        // Dialog call, because progress is assigned while that call's arguments are evaluated.
        var gleam = Patch(Color.White.SetAlpha(0.25f)).Across(Anchor.Top, -8, 22).Height(5);
        var box = Dialog(
            Heading().As(out var title),
            CloseButton().As(out var close),
            Stack(Glow(260).On(Anchor.Center), Icon(size: 150).As(out var icon)).Height(160),
            Body().As(out var description),
            Bar(Tone.Main, Caption().As(out var count), height: 44).As(out var progress),
            Inset(Caption("Missions/Rewards"), rewards),
            Row(
                Button(Tone.Info, "Achievements/Go").Named("Go").As(out var go),
                Button(Tone.Quiet, "Missions/ForceComplete").As(out var force)
            )
        );
        progress.Node.Add(gleam);
        // The dialog starts hidden and uses the same DialogOrder as the season pass dialogs. The
        // modal gets the close button directly, so go and force are the clicks left to connect
        // here.
        var panel = Widgets.Modal(
            node.Hidden(),
            close,
            new MissionDetailPanelController
            {
                contentPanel = box,
                textMissionTitle = title,
                textMissionDescription = description,
                missionIcon = icon,
                textProgress = count,
                sliderProgressBar = progress,
                imageLightStripe = gleam,
                buttonGo = go,
                buttonForceComplete = force,
                listGroupReward = cells,
            },
            SeasonPassPage.DialogOrder
        );
        go.Clicked += panel.OnClickButtonGo;
        force.Clicked += panel.OnClickButtonForceComplete;
        return panel;
    }
}
