/*
 * Builds the popups for keys, prizes, daily prizes and results, each from a template that fills a
 * node and returns its controller. The first three use Dim to put a dimmer and their box into the
 * node, while the result goes through Modal with a canvas order of its own. Both prize lists draw
 * their rows from one row template and report row changes to their popup; the result builds a
 * single row from the same template. The key counter is shared between the refill popup and the
 * event boards.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The keys, prizes and results of dungeon events. All but the result open within their screen's canvas.</summary>
public static class EventPopups
{
    private const string KeyIcon = "Icons/Items/bronzeKey";
    private const float Width = 724;

    public static readonly Template<RestoreEventKeyController> Keys = new("RestoreKeys", BuildKeys);
    public static readonly Template<EventPrizesController> Prizes = new("EventPrizes", BuildPrizes);
    public static readonly Template<TourTheSkyDailyPrizesController> DailyPrizes = new("TourPrizes", BuildDailyPrizes);
    internal static readonly Template<EventResultController> Result = new("EventResult", BuildResult);

    private static readonly Template<EventPrizeRowController> PrizeRow = new("EventPrize", BuildPrizeRow);

    /// <summary>
    /// Returns the count and the countdown under one view. The words and the time of the next key
    /// form one container, so the view can show or hide them together.
    /// </summary>
    internal static EventKeyView KeyCount(float iconSize)
    {
        var next = Row(gap: 8, Note("Dungeons/NextKey"), Caption().Tint(Palette.Sky).As(out var time));
        // The text grows with the icon: an icon of 52 gives 20 + 10.4 = 30.4, and one of 130 gives
        // 46.
        return Row(gap: 16, Amount(Icon(KeyIcon, iconSize), Text().Sized(20 + iconSize / 5).As(out var count)), next)
            .Attach(
                new EventKeyView
                {
                    txtEnergy = count,
                    energyCountdownContainer = next,
                    txtEnergyCountdown = time,
                }
            );
    }

    private static RestoreEventKeyController BuildKeys(Node node)
    {
        var keys = KeyCount(130);
        var refill = PriceButton(Tone.Confirm, Icon(UiIcon.Diamond), Text().As(out var price), "Dungeons/Refill")
            .Named("Refill");
        var box = Dialog(
            Heading("Dungeons/NoKeys"),
            CloseButton().As(out var close),
            Inset(keys),
            Body("Dungeons/NoKeysText"),
            refill
        );
        // Dim does more than supply the image: it also puts the box into the node. Since the
        // initializer runs before Attach, the tree is complete when the controller arrives;
        // without the call the box would belong to no tree.
        var popup = node.Attach(
            new RestoreEventKeyController
            {
                backgroundImg = Dim(node, box),
                contentPanel = box,
                keys = keys,
                txtDiamondCost = price,
            }
        );
        close.Clicked += popup.OnButtonCloseClicked;
        refill.Clicked += popup.OnButtonRefillClick;
        return popup;
    }

    private static EventPrizesController BuildPrizes(Node node)
    {
        // The note starts hidden and shares a stack of fixed height with the list, so the dialog
        // keeps its size whichever of the two is shown.
        var (list, none) = (Widgets.RankingList(PrizeRow), EmptyNote("Dungeons/NoPrizes", UiIcon.Gift).Hidden());
        var box = Dialog(
                Heading().As(out var title),
                CloseButton().As(out var close),
                Note("Dungeons/PrizesHint"),
                Stack(list, none).Height(420)
            )
            .Width(Width);
        var popup = node.Attach(
            new EventPrizesController
            {
                backgroundImg = Dim(node, box),
                contentPanel = box,
                scrollViewOptimizer = list,
                txtTitle = title,
                txtNoPrizes = none,
            }
        );
        // The list is made before the popup, so this is the first point where they can be joined.
        // Without it the popup would not hear of changed rows, which come from the template
        // without any prize in them.
        list.onChange += popup.OnScrollRectItemChange;
        close.Clicked += popup.OnButtonCloseClicked;
        return popup;
    }

    private static TourTheSkyDailyPrizesController BuildDailyPrizes(Node node)
    {
        // The daily list has a fixed title and no note for an empty list, so its controller needs
        // fewer parts than the one above.
        var list = Widgets.RankingList(PrizeRow);
        var box = Dialog(Heading("Leaderboard/DailyPrizes"), CloseButton().As(out var close), list.Node.Height(660))
            .Width(Width);
        var popup = node.Attach(
            new TourTheSkyDailyPrizesController
            {
                backgroundImg = Dim(node, box),
                contentPanel = box,
                scrollViewOptimizer = list,
            }
        );
        list.onChange += popup.OnScrollRectItemChange;
        close.Clicked += popup.OnButtonCloseClicked;
        return popup;
    }

    private static EventResultController BuildResult(Node node)
    {
        // The array is filled at once, with three separate rows. It is used twice, for the nodes
        // in the dialog and for the controller, and both must mean the same rows.
        EndlessModeRankUpRowController[] podium = [.. Enumerable.Range(0, 3).Select(_ => LeagueRows.Plain.Build())];
        var (own, prize) = (LeagueRows.Plain.Build(), PrizeRow.Build());
        var (none, tip) = (Body("Leaderboard/NoPrize"), Note("Leaderboard/PrizeInMail"));
        var ok = Button(Tone.Confirm, "UI/Ok");
        // The dialog has no close button in its corner; OK is given to Modal in that role. The
        // podium comes first, then a divider, the player's own row and the prize. The prize row
        // and the note for no prize are both present, and the controller holds each.
        var box = Dialog(
                Heading().As(out var name),
                close: null,
                [.. podium.Select(row => row.Node), Divider(), own, prize, none, tip, ok]
            )
            .Gap(12)
            .Width(Width);
        // This popup is not placed within the canvas of a screen, so it states its own canvas
        // order.
        return Widgets.Modal(
            node,
            ok,
            new EventResultController
            {
                contentPanel = box,
                txtName = name,
                top3Rows = podium,
                myRow = own,
                prizeRow = prize,
                noRewardRow = none,
                rewardTip = tip,
            },
            CanvasOrder.ScreenDialog
        );
    }

    private static EventPrizeRowController BuildPrizeRow(Node node)
    {
        // The lit card is the mark for the player's own rank and reaches the controller as
        // currentRank. The cells are kept in a variable because the row shows their nodes while
        // the controller fills the same cells.
        var (cells, mine) = (LeagueRows.PrizeCells(80), LitCard().Fill());
        var limits = Column(
            gap: 0,
            Text().Align(Anchor.Left).As(out var top),
            Caption().Align(Anchor.Left).Tint(Palette.Gold).As(out var score)
        );
        var line = Row(gap: 10, [Icon(size: 92).As(out var cup), limits.Grow(), .. cells.Select(cell => cell.Node)]);
        // The stack goes from back to front: the plain card, the lit card over it, and the line of
        // content on top. Putting the lit card last would cover the text.
        node.Add(Stack(Card().Fill(), mine, line.Padding(16, 10)).Height(116));
        return node.Attach(
            new EventPrizeRowController
            {
                icon = cup,
                txtTop = top,
                txtScore = score,
                currentRank = mine,
                rewardCtrls = cells,
            }
        );
    }

    /// <summary>
    /// Makes the node fill its parent, then adds the dimmer before the box so that the box lies
    /// over it. The dimmer is returned for the controller's backgroundImg.
    /// </summary>
    private static Image Dim(Node node, Node box)
    {
        node.Fill().Add(Dimmer().As(out var dimmer), box);
        return dimmer;
    }
}
