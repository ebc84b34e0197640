/*
 * Builds the chapter pack cards and the paged list that holds them, and registers that list twice:
 * as a shop section and inside a popup. Both routes go through BuildList, which takes a frame
 * function for the surroundings and hands the card template to its controller. Each builder makes
 * its widgets first, catching the ones it needs in out variables, and then attaches a controller
 * that refers to them. A card's clicks are connected last, because their handlers belong to that
 * controller.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The chapter packs, as a section of the shop and as a popup.</summary>
public sealed class ChapterPackScreens : IContentModule
{
    /// <summary>
    /// Fixes the height of the pages. BuildCard sets no height of its own, so a taller card layout
    /// has to be matched here.
    /// </summary>
    private const float CardHeight = 420;

    private static readonly Template<ChapterPackItemUI> PackCard = new("ChapterPackCard", BuildCard);
    private static readonly Template<ChapterPackPopup> Popup = new("ChapterPackPopup", BuildPopup);

    public void Register()
    {
        MenuContent.AddScreen<ChapterPackPopupUIData>(
            UIKeys.ChapterPack,
            Popup,
            new(CoversHub: true, TopBarPlace.Unchanged),
            (_, data) => MainMenuScreenController.PrepareChapterPack(data)
        );
        ShopPage.AddSection(
            ShopPanelController.ShopTabId.ChapterPack,
            new Template<ChapterPackShopController>(
                "ChapterPacks",
                node => BuildList(node, cards => ShopPage.Stall("ChapterPack/Title", "violet", cards))
            )
        );
    }

    /// <summary>
    /// The frame receives the pages and arrows as one node and returns what goes under the given
    /// node. The shop wraps them in a titled stall, while the popup passes them through unchanged
    /// because its dialog already has the heading.
    /// </summary>
    private static ChapterPackShopController BuildList(Node node, Func<Node, Node> frame)
    {
        var pages = Pages().Height(CardHeight);
        // The arrows turn the pages directly and also go to the controller, so the tree and the
        // controller must share these same instances. Their offsets mirror each other, 18 in from
        // either side, hence the negative value on the right.
        var previous = IconButton(UiIcon.Left, Tone.Info, 68).At(Anchor.BottomLeft, 18, 24).OnClick(pages.Previous);
        var next = IconButton(UiIcon.Right, Tone.Info, 68).At(Anchor.BottomRight, -18, 24).OnClick(pages.Next);
        return node.With(frame(Stack(pages, previous, next)))
            .Attach(
                new ChapterPackShopController
                {
                    cardTemplate = PackCard,
                    pages = pages,
                    buttonNext = next,
                    buttonPrev = previous,
                }
            );
    }

    private static ChapterPackPopup BuildPopup(Node node)
    {
        // BuildList returns its controller, so the last As catches the ChapterPackShopController
        // itself, ready for the popup to hold.
        var box = Dialog(
                Heading("ChapterPack/Title"),
                CloseButton().As(out var close),
                Body("ChapterPack/Hint", lines: 2),
                BuildList(new Node("ChapterPacks"), cards => cards).As(out var list)
            )
            .Width(736);
        // The node starts hidden. The animator sits on the dialog box and not on the modal's own
        // node, with the box as its content holder.
        return Widgets.Modal(
            node.Hidden(),
            close,
            new ChapterPackPopup
            {
                contentPanel = box,
                animPopup = box.Attach(new AnimPopup { contentHolder = box }),
                chapterPackShopController = list,
            }
        );
    }

    private static ChapterPackItemUI BuildCard(Node node)
    {
        var chest = Tappable(
                Rays(250),
                Icon(size: 190).Shining().As(out var picture),
                Heading().At(Anchor.BottomRight).As(out var chests)
            )
            .Size(200)
            .Named("Chest");
        var buy = Button(Tone.Main, Heading().As(out var price)).Named("Buy");
        // The cells row is left empty here. It goes to the RewardCellList below, together with the
        // template for its cells.
        node.Add(
            OfferWidgets.Banner(out _, "Sprites/Backdrops/tallStars?palette=violet"),
            Column(
                    gap: 12,
                    Heading().As(out var title),
                    Row(
                        gap: 30,
                        chest,
                        Column(
                            gap: 8,
                            Row(gap: 12).As(out var cells),
                            OfferWidgets.VipPoints().As(out var points),
                            Caption().Sized(22).As(out var guarantee)
                        )
                    ),
                    buy
                )
                .Padding(16),
            OfferWidgets
                .Rosette(108, Text().As(out var worth), Caption("Offers/Value").Sized(22))
                .At(Anchor.TopLeft, 16, -14)
                .As(out var badge)
        );
        var card = node.Attach(
            new ChapterPackItemUI
            {
                _textTitle = title,
                _textPrice = price,
                _objBadget = badge,
                _textPercent = worth,
                chest = chest,
                _imgChest = picture,
                _textChestQuantity = chests,
                _textGuarantee = guarantee,
                _listReward = new RewardCellList(Widgets.RewardCellTemplate, cells),
                vipPoints = points,
            }
        );
        // Both handlers are methods of this one card, so they can be connected only once the
        // instance exists.
        buy.Clicked += card.Buy;
        chest.Clicked += card.OnClickChest;
        return card;
    }
}
