/*
 * Builds the grids of currency packs and registers the gold and diamond ones as shop sections.
 * Each public builder makes a grid whose first child is a free card, then attaches a controller
 * that gets the free row, the template for the paid cards, the grid to hold them and the pictures
 * by size. The public builders can also be called from elsewhere, with a frame of the caller's
 * choice for gold and diamonds. Free and paid cards share one layout, CardParts, and differ in
 * colours, size and the controller attached.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The packs of gold, diamonds and stamina, for the shop tab and the cash shop.</summary>
public sealed class CurrencySections : IContentModule
{
    /// <summary>
    /// Three cards and two gaps of 14 make a row of 3 * 224 + 2 * 14 = 700.
    /// </summary>
    private static readonly Vector2 CardSize = new(224, 290);
    /// <summary>
    /// Two cards and one gap make 2 * 342 + 14 = 698, so a stamina row is about as wide as a row of
    /// three.
    /// </summary>
    private static readonly Vector2 WideCardSize = new(342, 272);

    private static readonly Template<GoldShopItemUi> GoldCard = new("GoldPack", BuildGoldCard);
    private static readonly Template<DiamondShopItemUi> DiamondCard = new("DiamondPack", BuildDiamondCard);
    private static readonly Template<ShopItemUi> StaminaCard = new("StaminaPack", BuildStaminaCard);

    public void Register()
    {
        ShopPage.AddSection(
            ShopPanelController.ShopTabId.Gold,
            new Template<BuyCoinController>(
                "GoldShop",
                node => Gold(node, grid => ShopPage.Stall("Cash/Gold", "amber", grid))
            )
        );
        ShopPage.AddSection(
            ShopPanelController.ShopTabId.Diamond,
            new Template<BuyDiamondController>(
                "DiamondShop",
                node => Diamonds(node, grid => ShopPage.Stall("Cash/Diamond", "water", grid))
            )
        );
    }

    /// <param name="frame">Puts the grid of cards into its surroundings.</param>
    public static BuyCoinController Gold(Node node, Func<Node, Node> frame)
    {
        // The free card is already a child of the grid when the grid becomes itemHolder, so code
        // that clears or indexes the holder's children has to reckon with it.
        var grid = Grid(3, CardSize, 14, FreeCard(ResourceType.Gold, UiIcon.Gold, CardSize).As(out var free));
        return node.With(frame(grid))
            .Attach(
                new BuyCoinController
                {
                    freeRow = free,
                    rowTemplate = GoldCard,
                    itemHolder = grid,
                    icons = Pictures("gold", 5),
                }
            );
    }

    /// <inheritdoc cref="Gold"/>
    public static BuyDiamondController Diamonds(Node node, Func<Node, Node> frame)
    {
        var grid = Grid(3, CardSize, 14, FreeCard(ResourceType.Diamond, UiIcon.Diamond, CardSize).As(out var free));
        return node.With(frame(grid))
            .Attach(
                new BuyDiamondController
                {
                    freeRow = free,
                    rowTemplate = DiamondCard,
                    itemHolder = grid,
                    icons = Pictures("diamond", 5),
                }
            );
    }

    /// <summary>
    /// Takes no frame: the grid goes straight into the node, and Register adds no section for it.
    /// </summary>
    public static BuyWingController Stamina(Node node)
    {
        var grid = Grid(
            2,
            WideCardSize,
            14,
            FreeCard(ResourceType.Wing, UiIcon.Stamina, WideCardSize).As(out var free)
        );
        return node.With(grid)
            .Attach(
                new BuyWingController
                {
                    freeRow = free,
                    rowTemplate = StaminaCard,
                    itemHolder = grid,
                    icons = Pictures("stamina", 3),
                }
            );
    }

    /// <summary>
    /// Numbers the pictures from 1 but stores them from index 0: "stamina" with a count of 3 loads
    /// stamina1, stamina2 and stamina3 into indexes 0 to 2. The count must match the pictures that
    /// exist, and an entry may be null. A count of zero gives an empty array and a negative one
    /// throws.
    /// </summary>
    private static Sprite?[] Pictures(string currency, int count) =>
        [.. Enumerable.Range(1, count).Select(size => Sprite.Load($"{OfferWidgets.Piles}{currency}{size}"))];

    /// <summary>
    /// The node's name comes from the enum value, so ResourceType.Gold gives "FreeGold".
    /// </summary>
    private static FreeResourceRow FreeCard(ResourceType type, string icon, Vector2 size)
    {
        var node = new Node($"Free{type}");
        var card = new CardParts(node, LitCard(), Palette.Gold, size, Tone.Info);
        // Shrinks the picture after CardParts has sized it. The glow and the space around it keep
        // the size worked out from the card, so the layout stays level with the paid cards.
        card.Picture.Size(84).Sprite = Sprite.Load(icon);
        // Starts hidden, in the strip just above the button that the diamond card uses for its VIP
        // points.
        var countdown = Caption().Sized(22).Across(Anchor.Bottom, CardParts.OverButton).Hidden();
        node.Add(countdown);
        return node.Attach(
            new FreeResourceRow
            {
                type = type,
                shopBuyButton = card.Buy,
                quantityText = card.Quantity,
                txtVideoCountdown = countdown,
                readyShiny = Widgets.ShineOf(card.Buy.buttonComponent),
            }
        );
    }

    // The exchange takes the diamonds after its question, so neither this card nor stamina's may take them too.
    private static GoldShopItemUi BuildGoldCard(Node node)
    {
        var card = new CardParts(node, Card(), Palette.Gold, CardSize);
        return node.Attach(
            new GoldShopItemUi
            {
                shopBuyButton = card.Buy,
                icon = card.Picture,
                quantityText = card.Quantity,
                oldQuantityText = card.OldQuantity,
                CanUpdateResources = false,
            }
        );
    }

    private static ShopItemUi BuildStaminaCard(Node node)
    {
        // The struck-out old quantity exists in CardParts but is not handed to this controller, so
        // it stays in its initial hidden state here.
        var card = new CardParts(node, Card(), Palette.Good, WideCardSize);
        return node.Attach(
            new ShopItemUi
            {
                shopBuyButton = card.Buy,
                icon = card.Picture,
                quantityText = card.Quantity,
                CanUpdateResources = false,
            }
        );
    }

    private static DiamondShopItemUi BuildDiamondCard(Node node)
    {
        var card = new CardParts(node, Card(), Palette.Sky, CardSize);
        // The VIP points start hidden but the "x2" rosette starts visible, so it is up to the
        // controller to hide the ribbon through x2Ribbon when no doubling applies.
        node.Add(
            OfferWidgets.VipFigure(out var points).At(Anchor.Bottom, 0, CardParts.OverButton).Hidden(),
            OfferWidgets.Rosette(68, Text().Sized(26).Showing("x2")).At(Anchor.TopRight, -6, -54).As(out var doubled)
        );
        return node.Attach(
            new DiamondShopItemUi
            {
                shopBuyButton = card.Buy,
                icon = card.Picture,
                quantityText = card.Quantity,
                oldQuantityText = card.OldQuantity,
                vipPointText = points,
                x2Ribbon = doubled,
            }
        );
    }

    /// <summary>An amount over its picture over a price.</summary>
    private sealed class CardParts
    {
        /// <summary>
        /// Distance from the card's bottom edge for whatever sits above the buy button. The button
        /// starts at 14, which leaves it 92 - 14 = 78 in height.
        /// </summary>
        public const float OverButton = 92;

        /// <summary>
        /// Quantity and OldQuantity come from property initialisers, which run before this body, so
        /// they can be laid out here.
        /// </summary>
        public CardParts(Node node, Node face, Color light, Vector2 size, Tone tone = Tone.Confirm)
        {
            // The picture gets the height left after 156 is kept for the texts and the button: 290
            // gives 134, and 272 gives 116. The glow is 1.3 times that, but the stack is held to
            // the plain size so the glow takes no extra room.
            var side = size.Y - 156;
            Picture = Icon(size: side);
            Buy = BuyButtons.Build(tone);
            node.Add(
                face.Size(size.X, size.Y),
                Column(
                        gap: -4,
                        Quantity,
                        OldQuantity,
                        Stack(Glow(side * 1.3f, light.SetAlpha(0.55f)), Picture.On(Anchor.Center)).Size(side)
                    )
                    .Across(Anchor.Top, -10, 12),
                Buy.Width(192).At(Anchor.Bottom, 0, 14)
            );
        }

        public Image Picture { get; }
        public ShopBuyButton Buy { get; }
        public Label Quantity { get; } = Text();
        public Label OldQuantity { get; } = OfferWidgets.Struck(Caption().Sized(26)).Hidden();
    }
}
