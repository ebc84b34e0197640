namespace Vortelin.Content;

/// <summary>The super bonus: its row in the shop, and the dialog with the week's cards.</summary>
public static class SuperBonusScreens
{
    public const string Ticket = ShopPage.Art + "ticket";

    private const float CardSize = 150;
    private const float CardGap = 34;
    private const float TableSize = 3 * CardSize + 2 * CardGap;

    public static readonly Template<ShopPanelRowSuperBonusController> Row = new("SuperBonusRow", BuildRow);

    private static readonly Template<SuperBonusPanelRewardCellController> Card = new("PrizeCard", BuildCard);
    private static readonly Template<SuperBonusPanelController> Dialog = new("SuperBonus", BuildDialog);

    private static ShopPanelRowSuperBonusController BuildRow(Node node)
    {
        var bar = Kit.Bar(Tone.Main, Kit.Caption().As(out var progress), height: 40);
        var view = Kit.SmallButton(Tone.Special, "Shop/ViewPrizes");
        var heading = Kit.Row(
            Kit.Text("Shop/SuperBonus").Tint(Palette.Gold),
            Kit.Spacer(),
            Kit.Amount(UiIcon.Clock, Kit.Caption().Sized(22).Width(128).As(out var timeLeft))
        );
        var ticket = Kit.Stack(Kit.Rays(150), Kit.Icon(Ticket, 100));
        node.Add(Kit.Panel(Kit.Row(gap: 14, ticket, Kit.Column(gap: 6, heading, bar).Grow(), view)).Padding(20));

        var row = node.Attach(
            new ShopPanelRowSuperBonusController
            {
                panelTemplate = Dialog,
                txtRefreshTime = timeLeft,
                btnView = view,
                ticketProgressBar = bar,
                txtProgress = progress,
                imgProgressBar = bar.Fill,
            }
        );
        view.Clicked += row.OnButtonViewClicked;
        return row;
    }

    private static SuperBonusPanelController BuildDialog(Node node)
    {
        var mask = Kit.Dimmer().Size(2000).On(Anchor.Center).Hidden();
        var prompt = Kit.Title("Shop/TapOneCard").Tint(Palette.Gold).On(Anchor.Top, 0, 80).Hidden();
        var table = Kit.Grid(3, new Vector2(CardSize), CardGap, mask, prompt).Size(TableSize).At(Anchor.Top, 0, -170);
        var pick = Kit.PriceButton(Tone.Main, Kit.Icon(Ticket), Kit.Text().As(out var price), "Shop/Pick").Width(300);
        var box = Kit.Dialog(
            Kit.Heading("Shop/SuperBonus"),
            Kit.CloseButton().As(out var close),
            Kit.Note("Shop/SuperBonusHint", lines: 2).Height(64),
            Kit.Space(TableSize + 12),
            Kit.Inset(
                    Kit.Row(
                        Kit.Body("Shop/YourTickets"),
                        Kit.Spacer(),
                        Kit.Amount(Ticket, Kit.Text().As(out var tickets))
                    ),
                    Kit.Row(Kit.Body("Shop/NewPrizesIn"), Kit.Spacer(), Kit.Text().As(out var timeLeft))
                )
                .Gap(4),
            pick,
            Kit.Text("Shop/AllPrizesTaken").Tint(Palette.Good).As(out var allTaken)
        );
        // Last, so that the mask in it covers the rest of the dialog.
        box.Add(table);

        var panel = node.Attach(
            new SuperBonusPanelController
            {
                mainCanvas = Widgets.Modal(node, box, out var dimmer, CanvasOrder.ScreenDialog),
                contentPanel = box,
                backgroundImg = dimmer,
                cellTemplate = Card,
                gridLayoutCell = table.Require<GridLayout>(),
                txtRefreshTime = timeLeft,
                txtTicketYouHave = tickets,
                txtStartPickingPrice = price,
                btnStartPicking = pick,
                allRewardReceived = allTaken,
                maskStartPicking = mask,
                txtTap1ItemToPick = prompt,
            }
        );
        close.Clicked += panel.OnCloseClicked;
        pick.Clicked += panel.OnStartPickingClicked;
        return panel;
    }

    private static SuperBonusPanelRewardCellController BuildCard(Node node)
    {
        var received = Kit.Patch(Palette.Night.WithAlpha(0.6f))
            .Fill(4)
            .With(Kit.Icon(UiIcon.Check, 96).On(Anchor.Center).As(out var tick));
        var back = Kit.Tappable(Kit.Icon(ShopPage.Art + "cardBack", CardSize + 12)).On(Anchor.Center).Named("CardBack");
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
