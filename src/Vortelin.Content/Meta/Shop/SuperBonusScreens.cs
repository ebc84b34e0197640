/*
 * Builds three linked pieces of the super bonus: the shop row, the dialog behind it and the cards
 * in that dialog. Each controller gets the template for the next level down, Row passing on Dialog
 * and Dialog passing on Card, so laying out the row builds neither of the others. The build
 * methods make the nodes, hand them to a controller and then bind the button to it.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The super bonus: its row in the shop, and the dialog with the week's cards.</summary>
public static class SuperBonusScreens
{
    public const string Ticket = ShopPage.Art + "ticket";

    private const float CardSize = 150;
    private const float CardGap = 34;
    /// <summary>
    /// Three cards and the two gaps between them: 3 × 150 + 2 × 34 = 518. The 3 is also the column
    /// count given to Grid in BuildDialog, so the two must change together.
    /// </summary>
    private const float TableSize = 3 * CardSize + 2 * CardGap;

    public static readonly Template<ShopPanelRowSuperBonusController> Row = new("SuperBonusRow", BuildRow);

    private static readonly Template<SuperBonusPanelRewardCellController> Card = new("PrizeCard", BuildCard);
    private static readonly Template<SuperBonusPanelController> Dialog = new("SuperBonus", BuildDialog);

    private static ShopPanelRowSuperBonusController BuildRow(Node node)
    {
        var bar = Bar(Tone.Main, Caption().As(out var progress), height: 40);
        var view = SmallButton(Tone.Special, "Shop/ViewPrizes");
        // The Kit prefix tells the layout helper from this class's own Row field.
        var heading = Kit.Row(
            Text("Shop/SuperBonus").Tint(Palette.Gold),
            Spacer(),
            Amount(UiIcon.Clock, Caption().Sized(22).Width(128).As(out var timeLeft))
        );
        var ticket = Stack(Rays(150), Icon(Ticket, 100));
        node.Add(Panel(Kit.Row(gap: 14, ticket, Column(gap: 6, heading, bar).Grow(), view)).Padding(20));

        var row = node.Attach(
            new ShopPanelRowSuperBonusController
            {
                panelTemplate = Dialog,
                txtRefreshTime = timeLeft,
                btnView = view,
                ticketProgressBar = bar.Counting(progress),
                imgProgressBar = bar.Fill,
            }
        );
        view.Clicked += row.OnButtonViewClicked;
        return row;
    }

    private static SuperBonusPanelController BuildDialog(Node node)
    {
        // Mask and prompt go into the grid itself and start hidden. At 2000 units, centred on a
        // table of 518, the mask reaches 741 past each edge, which is how it covers the dialog
        // around the table.
        var mask = Dimmer().Size(2000).On(Anchor.Center).Hidden();
        var prompt = Title("Shop/TapOneCard").Tint(Palette.Gold).On(Anchor.Top, 0, 80).Hidden();
        var table = Grid(3, new Vector2(CardSize), CardGap, mask, prompt).Size(TableSize).At(Anchor.Top, 0, -170);
        var pick = PriceButton(Tone.Main, Icon(Ticket), Text().As(out var price), "Shop/Pick").Width(300);
        // The table is placed by its own offset, so a Space of 518 + 12 = 530 holds the room for
        // it in the column. A new table size carries over to that gap by itself, but a change to
        // what stands above it needs a new offset in At.
        var box = Kit.Dialog(
            Heading("Shop/SuperBonus"),
            CloseButton().As(out var close),
            Note("Shop/SuperBonusHint", lines: 2).Height(64).As(out var hint),
            Space(TableSize + 12),
            Inset(
                    Kit.Row(Body("Shop/YourTickets"), Spacer(), Amount(Ticket, Text().As(out var tickets))),
                    Kit.Row(Body("Shop/NewPrizesIn"), Spacer(), Text().As(out var timeLeft))
                )
                .Gap(4),
            pick,
            Text("Shop/AllPrizesTaken").Tint(Palette.Good).As(out var allTaken)
        );
        // Last, so that the mask in it covers the rest of the dialog.
        box.Add(table);

        var panel = Widgets.Modal(
            node,
            close,
            new SuperBonusPanelController
            {
                contentPanel = box,
                cellTemplate = Card,
                gridLayoutCell = table.Require<GridLayout>(),
                txtRefreshTime = timeLeft,
                txtTicketYouHave = tickets,
                txtStartPickingPrice = price,
                btnStartPicking = pick,
                allRewardReceived = allTaken,
                maskStartPicking = mask,
                txtTap1ItemToPick = prompt,
                txtHint = hint,
            },
            CanvasOrder.ScreenDialog
        );
        pick.Clicked += panel.OnStartPickingClicked;
        return panel;
    }

    private static SuperBonusPanelRewardCellController BuildCard(Node node)
    {
        var received = Patch(Palette.Night.SetAlpha(0.6f))
            .Fill(4)
            .With(Icon(UiIcon.Check, 96).On(Anchor.Center).As(out var tick));
        var back = Tappable(Icon(ShopPage.Art + "cardBack", CardSize + 12)).On(Anchor.Center).Named("CardBack");
        // Later children lie on top: the veil with its tick covers the prize, and the back, 162
        // units against the card's 150, covers both once it is shown.
        node.Add(Widgets.RewardCell(CardSize).As(out var prize), received, back.Hidden());

        var card = node.Attach(
            new SuperBonusPanelRewardCellController
            {
                rewardCellController = prize,
                receivedContainer = received,
                imgCheckMark = tick,
                imgBack = back,
            }
        );
        back.Clicked += card.OnBackgroundClicked;
        return card;
    }
}
