/*
 * Builds the daily shop section, with its restock button and grid of goods, and three kinds of
 * goods card. Register adds only the section; the raid and egg card templates are public for use
 * elsewhere. The section's controller receives the daily card template and the grid to put cards
 * in. The three card builders share the CardParts layout and map its widgets onto the fields of
 * their own controller type, so a change to that layout shows in all three.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The daily shop's section and its cards, and the like card of the boss-raid shop.</summary>
public sealed class DailyShopSection : IContentModule
{
    /// <summary>Three fit side by side.</summary>
    public static readonly Vector2 CardSize = new(232, 340);

    public static readonly Template<ShopSoulstoneRowControllerOld> RaidCard = new("RaidSlot", BuildRaidCard);

    /// <summary>The like card of an event that sells eggs for its tokens. No event does so yet.</summary>
    public static readonly Template<GiftedRoadRowController> EggCard = new("EggSlot", BuildEggCard);

    private static readonly Template<ShopSoulstoneRowController> Card = new("DailySlot", BuildCard);
    private static readonly Template<ShopSoulstoneTabController> Section = new("DailyShop", BuildSection);

    public void Register() => ShopPage.AddSection(ShopPanelController.ShopTabId.Daily, Section);

    private static ShopSoulstoneTabController BuildSection(Node node)
    {
        var timer = Row(gap: 12, Body("Shop/NewGoodsIn"), Text().Width(136).As(out var timeLeft));
        // The restock button holds four alternative labels for what a restock costs: free, perk,
        // video and diamonds. All but the perk text start hidden, and that one starts without
        // words. The controller gets each of them and decides which to show.
        var free = Tag(Tone.Confirm, Caption("UI/Free")).Hidden();
        var perk = Text().Sized(26).Tint(Palette.Gold);
        var video = Icon(UiIcon.Video, 44).Hidden();
        var cost = Amount(UiIcon.Diamond, Text().As(out var price)).Hidden();
        var refresh = SmallButton(Tone.Info, Row(gap: 10, Text("Shop/Restock").Sized(26), free, perk, video, cost))
            .Named("Restock");
        // Answers a press that the button refuses, and so needs no controller. Accepted presses
        // are connected further down, once the tab exists.
        refresh.Refused += () => PopupManager.Toast("Shop/NoRestockLeft");
        node.Add(
            ShopPage.Stall(
                "Shop/DailyTitle",
                "red",
                Inset(Note("Shop/PricesRise")),
                Grid(3, CardSize, 14).As(out var grid),
                Inset(Row(gap: 20, timer, refresh))
            )
        );

        // The price goes in twice: cost is the whole diamond amount, to be shown or hidden, and
        // price is only the label inside it.
        var tab = node.Attach(
            new ShopSoulstoneTabController
            {
                rowTemplate = Card,
                rowContainer = grid,
                btnRefresh = refresh,
                timeLeftContainer = timer,
                refreshPriceContainer = cost,
                freeRefreshContainer = free,
                freeDailyRefreshPerkContainer = perk,
                adsRefreshContainer = video,
                txtTimeLeft = timeLeft,
                txtRefreshNow = price,
            }
        );
        refresh.Clicked += tab.OnRefreshClick;
        return tab;
    }

    private static ShopSoulstoneRowController BuildCard(Node node)
    {
        var card = new CardParts(node);
        // Added to the node and not to the face, so the badge stays outside the content group and
        // does not fade with it.
        node.Add(Badge().As(out var badge));
        // The border image is the face's own, and both sprites are supplied so that the controller
        // can swap between the lit and the plain card.
        return node.Attach(
            new ShopSoulstoneRowController
            {
                shopBuyButton = card.Buy,
                rewardCell = card.Cell,
                txtName = card.Name,
                txtStock = card.Stock,
                sold = card.Sold,
                soldText = card.SoldText,
                mainContent = card.Content,
                goNoti = badge,
                imgBorder = card.Face.Require<Image>(),
                spBorderFree = Art("litCard"),
                spBorderNormal = Art("card"),
            }
        );
    }

    private static GiftedRoadRowController BuildEggCard(Node node)
    {
        var card = new CardParts(node);
        // The confirm sprite is at index 0 and the main one at index 1, so reordering the list
        // changes what the controller finds at each index.
        return node.Attach(
            new GiftedRoadRowController
            {
                shopBuyButton = card.Buy,
                rewardCell = card.Cell,
                txtName = card.Name,
                txtStock = card.Stock,
                sold = card.Sold,
                soldText = card.SoldText,
                mainContent = card.Content,
                spriteButtons = [ButtonSprite(Tone.Confirm), ButtonSprite(Tone.Main)],
            }
        );
    }

    private static ShopSoulstoneRowControllerOld BuildRaidCard(Node node)
    {
        var card = new CardParts(node);

        // This controller gets no label for the sold-out text, so the stamp keeps the wording set
        // in CardParts.
        return node.Attach(
            new ShopSoulstoneRowControllerOld
            {
                mainContent = card.Content,
                rewardCell = card.Cell,
                txtName = card.Name,
                textNumberOfPack = card.Stock,
                btnBuy = card.Buy,
                sold = card.Sold,
            }
        );
    }

    /// <summary>A name over the goods over a price, with a stamp for when it is sold out.</summary>
    private sealed class CardParts
    {
        public CardParts(Node node)
        {
            // Kit.Card is the layout helper, not the enclosing class's Card template. The lower
            // column is 232 - 32 = 200 wide, which leaves 16 on either side, and is anchored to
            // the bottom so that it grows upwards.
            Face = Kit.Card(Name, Stack(Glow(210, Palette.Sky.SetAlpha(0.5f)), Cell.Hug()).Height(128))
                .Gap(0)
                .Padding(10, 6)
                .Align(Anchor.Top)
                .Size(CardSize.X, CardSize.Y)
                // In a sale the button has a second line, and pushes the stock up.
                .With(Column(gap: 2, Stock, Buy).Width(CardSize.X - 32).At(Anchor.Bottom, 0, 16))
                .Grouped(out var content);
            Content = content;
            // The stamp is a sibling of the face, not a child. Dimming the Content group for a
            // sold-out card therefore leaves the stamp at full strength.
            Sold = Tag(Tone.Danger, SoldText).At(Anchor.Bottom, 0, 36).Rotated(6).Hidden();
            node.Add(Face, Sold);
        }

        public Node Face { get; }
        public CanvasGroup Content { get; }
        /// <summary>
        /// The height is fixed for two lines, so a short name does not move the goods below it.
        /// </summary>
        public Label Name { get; } = Caption(lines: 2).Sized(23).Height(64);
        public Label Stock { get; } = Caption().Sized(22).Tint(Palette.Gold);
        public RewardCellController Cell { get; } = Widgets.RewardCell(124);
        public ShopBuyButton Buy { get; } = BuyButtons.Build();
        public Label SoldText { get; } = Text("Shop/SoldOut");
        public Node Sold { get; }
    }
}
