/*
 * Builds the shop's decoration section: a titled stall around an empty column, and the template
 * for the rows that go into it. Register hands the section template to ShopPage, which looks it up
 * while building its own page, so registration has to come first. BuildSection gives its
 * controller the column and the row template; BuildRow lays out one row and passes its parts to a
 * row controller.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The shop's avatar frames, each shown around the player's own picture.</summary>
public sealed class FrameShopSection : IContentModule
{
    /// <summary>
    /// Shared by the hire, wear and buy buttons, so each takes the same space from the words
    /// column, which grows into whatever is left.
    /// </summary>
    private const float ButtonWidth = 166;

    private static readonly Template<ShopFrameRowController> Row = new("Frame", BuildRow);
    private static readonly Template<ShopFrameTabController> Section = new("FrameShop", BuildSection);

    public void Register() => ShopPage.AddSection(ShopPanelController.ShopTabId.Decoration, Section);

    private static ShopFrameTabController BuildSection(Node node)
    {
        node.Add(
            ShopPage.Stall(
                "Shop/FramesTitle",
                "teal",
                Inset(Note("Shop/FramesHint", lines: 2)),
                Column(gap: 10).As(out var rows)
            )
        );
        // The column is still empty at this point. The controller needs both the template and the
        // column to put rows on show.
        return node.Attach(new ShopFrameTabController { rowTemplate = Row, rowContainer = rows });
    }

    private static ShopFrameRowController BuildRow(Node node)
    {
        var portrait = Stack(
                Patch(Palette.Night).Fill(18),
                Icon(size: 84).On(Anchor.Center).As(out var avatar),
                Icon(size: 128).As(out var border),
                Icon(UiIcon.Check, 52).At(Anchor.BottomRight).As(out var worn)
            )
            .Size(128);
        // Label and value get a column of their own because the controller receives it as
        // expireDateContainer and can so treat the two lines as one.
        var term = Column(
            gap: 0,
            Note().Align(Anchor.Left).As(out var termLabel),
            Caption().Tint(Palette.Gold).Align(Anchor.Left).As(out var termValue)
        );
        var words = Column(gap: 2, Caption(lines: 2).Sized(25).Align(Anchor.Left).As(out var name), term);
        var hire = BuyButtons.Build(Tone.Info, Caption("Shop/Hire")).MinSize().Width(ButtonWidth).Named("Hire");
        var buy = BuyButtons.Build(Tone.Confirm, Caption("UI/Buy")).MinSize().Width(ButtonWidth);
        var wear = SmallButton(Tone.Special, Text().Sized(26).As(out var wearCaption))
            .Size(ButtonWidth, 92)
            .Named("Wear");
        hire.priceItemUi.priceText.Sized(26);
        buy.priceItemUi.priceText.Sized(26);
        var background = Surface("Ui/Frames/Backdrop")
            .Height(164)
            .With(Kit.Row(gap: 8, portrait, words.Grow(), hire, wear, buy).Fill(new Edges(14, 0, 22, 0)));
        node.Add(background);

        var row = node.Attach(
            new ShopFrameRowController
            {
                txtName = name,
                imgBorder = border,
                imgBG = background,
                imgAvatar = avatar,
                btnSelect = wear,
                txtSelect = wearCaption,
                imgSelected = worn,
                expireDateContainer = term,
                txtExpireDate = termLabel,
                txtExpireDateValue = termValue,
                btnHire = hire,
                btnBuy = buy,
            }
        );
        // The handler is a method of the controller, so it can be added only once Attach has
        // returned it. Hire and buy reach the controller as btnHire and btnBuy instead.
        wear.Clicked += row.OnButtonEquipClicked;
        return row;
    }
}
