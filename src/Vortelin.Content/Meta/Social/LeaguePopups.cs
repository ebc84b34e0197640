/*
 * Holds the templates of the dialogs that go with the league screens: prize lists, results and a
 * welcome back. Each builder makes a box, passes the changing pieces to a new controller and joins
 * both through Widgets.Modal at the order of a screen dialog. Box, Result, TierList and
 * ResultParts supply the shared parts. Where there is a scrolling list, its onChange is bound
 * after Modal, because the controller that handles it is what Modal returns.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The prize lists and results that the two league screens open over themselves.</summary>
public static class LeaguePopups
{
    private const float Width = 724;

    public static readonly Template<LeagueSeasonPrizesV2Controller> WeeklyPrizes = new(
        "WeeklyPrizes",
        node =>
        {
            var box = Box(
                "Leaderboard/Prizes",
                out var close,
                Note("Leaderboard/PrizesHint", lines: 3),
                TierList(820, out var list)
            );
            var popup = Widgets.Modal(
                node,
                close,
                new LeagueSeasonPrizesV2Controller { contentPanel = box, scrollViewOptimizer = list },
                CanvasOrder.ScreenDialog
            );
            list.onChange += popup.OnScrollRectItemChange;
            return popup;
        }
    );

    public static readonly Template<SeasonResultV2Controller> WeeklyResult = new(
        "WeeklyResult",
        node =>
        {
            // Both outcomes are built into the dialog, the prize row and the line for no prize,
            // and each reaches the controller under its own field so that one can stand in for the
            // other.
            var (prize, none) = (LeagueRows.Tier.Build(), Body("Leaderboard/NoPrize"));
            var box = Result(
                "Leaderboard/WeekOver",
                out var ok,
                Body("Leaderboard/YourBest"),
                Title().Tint(Palette.Gold).As(out var score),
                prize,
                none
            );
            // The OK button goes where the other popups pass their cross, so Modal treats it as
            // the button that closes.
            return Widgets.Modal(
                node,
                ok,
                new SeasonResultV2Controller
                {
                    contentPanel = box,
                    txtScore = score,
                    rewardRow = prize,
                    noRewardRow = none,
                },
                CanvasOrder.ScreenDialog
            );
        }
    );

    public static readonly Template<LeagueDailyPrizesController> DailyPrizes = new(
        "DailyPrizes",
        node =>
        {
            var tier = Amount(Icon(size: 96).As(out var badge), Heading().As(out var name));
            var box = Box("Leaderboard/DailyPrizes", out var close, tier, TierList(700, out var list));
            var popup = Widgets.Modal(
                node,
                close,
                new LeagueDailyPrizesController
                {
                    contentPanel = box,
                    imgLeague = badge,
                    txtLeagueName = name,
                    scrollViewOptimizer = list,
                },
                CanvasOrder.ScreenDialog
            );
            list.onChange += popup.OnScrollRectItemChange;
            return popup;
        }
    );

    public static readonly Template<LeagueSeasonPrizesController> SeasonPrizes = new(
        "SeasonPrizes",
        node =>
        {
            var (lower, upper) = (Badge(), Badge());
            // Doesn't go through Box, which takes a fixed title key, while this heading is left
            // for the controller to fill. The bar seems to run on past both leagues: a full stub
            // before the lower badge, an empty one after the upper. Stubs and badges take 2 × 56 +
            // 2 × 150 = 412 units, and the growing bar gets what is left of the row.
            var box = Dialog(
                    Heading().As(out var name),
                    CloseButton().As(out var close),
                    Row(gap: 10, MenuArt.Clock().As(out var clock), Text().As(out var time)),
                    Row(
                        gap: 0,
                        Extension(filled: 1, out var before),
                        lower,
                        Bar(Tone.Main, Caption().As(out var progress)).Grow().As(out var bar),
                        upper,
                        Extension(filled: 0, out var beyond)
                    ),
                    TierList(620, out var list)
                )
                .Width(Width);
            var popup = Widgets.Modal(
                node,
                close,
                new LeagueSeasonPrizesController
                {
                    contentPanel = box,
                    txtName = name,
                    clock = clock,
                    txtTimeLeft = time,
                    currentLeague = lower,
                    nextLeague = upper,
                    leagueProgress = bar.Counting(progress),
                    fakeProgressLeft = before,
                    fakeProgressRight = beyond,
                    scrollViewOptimizer = list,
                },
                CanvasOrder.ScreenDialog
            );
            list.onChange += popup.OnScrollRectItemChange;
            return popup;
        }
    );

    public static readonly Template<SeasonResultController> SeasonResult = new(
        "SeasonResult",
        node =>
        {
            // Season and Plain are different templates, yet both fit ResultParts, which asks for
            // no more than a LeagueRow.
            var (podium, prize, none, tip) = ResultParts(LeagueRows.Season);
            var box = Result(
                "Leaderboard/SeasonOver",
                out var ok,
                [.. podium.Select(row => row.Node), prize, none, tip]
            );
            return Widgets.Modal(
                node,
                ok,
                new SeasonResultController
                {
                    contentPanel = box,
                    top3Rows = podium,
                    rewardRow = prize,
                    noRewardRow = none,
                    rewardTip = tip,
                },
                CanvasOrder.ScreenDialog
            );
        }
    );

    public static readonly Template<EndlessModeWeeklyResultController> DailyResult = new(
        "DailyResult",
        node =>
        {
            // Unlike the season's result, this one adds the player's own row, built from the same
            // template as the podium and set off by a divider. Go by the heading key, DayOver, for
            // the period it covers, not by the controller's name.
            var (podium, prize, none, tip) = ResultParts(LeagueRows.Plain);
            var mine = LeagueRows.Plain.Build();
            var box = Result(
                "Leaderboard/DayOver",
                out var ok,
                [.. podium.Select(row => row.Node), Divider(), mine, prize, none, tip]
            );
            return Widgets.Modal(
                node,
                ok,
                new EndlessModeWeeklyResultController
                {
                    contentPanel = box,
                    top3Rows = podium,
                    myRow = mine,
                    rewardRow = prize,
                    noRewardRow = none,
                    rewardTip = tip,
                },
                CanvasOrder.ScreenDialog
            );
        }
    );

    public static readonly Template<DailyInactiveInfoController> Inactivity = new(
        "Inactivity",
        node =>
        {
            // The same cells are used twice: as nodes they are laid out in the row, as controllers
            // they are handed over to be filled.
            var cells = LeagueRows.PrizeCells(CellSize);
            var box = Result(
                "Leaderboard/WelcomeBack",
                out var ok,
                Body(lines: 3).As(out var text),
                Row(gap: 12, [.. cells.Select(cell => cell.Node)])
            );
            return Widgets.Modal(
                node,
                ok,
                new DailyInactiveInfoController
                {
                    contentPanel = box,
                    txtInactiveDay = text,
                    cells = cells,
                },
                CanvasOrder.ScreenDialog
            );
        }
    );

    /// <summary>
    /// Hands out the cross as well as the box, because Modal needs both.
    /// </summary>
    private static Node Box(string titleKey, out Button close, params Node[] content) =>
        Dialog(Heading(titleKey), CloseButton().As(out close), content).Width(Width);

    /// <summary>
    /// There is no corner cross: close is null, and the OK button, placed after the caller's
    /// content, is handed out in its stead.
    /// </summary>
    private static Node Result(string titleKey, out Button ok, params Node[] content) =>
        Dialog(Heading(titleKey), close: null, [.. content, Button(Tone.Confirm, "UI/Ok").As(out ok)]).Width(Width);

    /// <summary>
    /// Three Build calls give three separate rows; one row used three times would put the same node
    /// into the dialog again and again. The caller decides the order in which the parts stand.
    /// </summary>
    private static (LeagueRow[] Podium, LeagueSeasonPrizesRowController Prize, Label None, Label Tip) ResultParts(
        ITemplate<LeagueRow> row
    ) =>
        (
            [row.Build(), row.Build(), row.Build()],
            LeagueRows.Tier.Build(),
            Body("Leaderboard/NoPrize"),
            Note("Leaderboard/PrizeInMail")
        );

    /// <summary>
    /// The assignment inside the expression lets one call hand out the list for the controller and
    /// return its node for the layout.
    /// </summary>
    private static Node TierList(float height, out ScrollViewOptimizer list) =>
        (list = Widgets.RankingList(LeagueRows.Tier)).Node.Height(height);

    /// <summary>A stub of bar, which keeps its room when it is switched off.</summary>
    private static Node Extension(float filled, out ProgressBar stub)
    {
        // MinSize 0 lets the bar shrink to the 56 units of its holder. What is handed out is the
        // inner bar, so switching it off leaves the holder's 56 × 36 in the row and the badges
        // stay where they are.
        stub = Bar(Tone.Main).MinSize(0).Across(Anchor.Center);
        stub.Value = filled;
        return Stack(stub).Size(56, 36);
    }

    /// <summary>
    /// The fixed width of 150 keeps a long league name from taking room from the bar between the
    /// two badges.
    /// </summary>
    private static LeagueIconController Badge() =>
        Column(gap: 0, Icon(size: 100).As(out var badge), Caption().As(out var name), Note().As(out var trophies))
            .Width(150)
            .Attach(
                new LeagueIconController
                {
                    imgLeague = badge,
                    txtName = name,
                    txtTrophy = trophies,
                }
            );
}
