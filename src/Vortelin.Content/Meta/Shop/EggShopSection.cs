/*
 * Builds the shop section for eggs and chests: two gift cards, the bonus row, a column of banners
 * and a column of priced chests. Some rows are built at once and handed to the section's
 * controller, while banners, their info panel and further chests go in as templates. ChestParts
 * makes the widgets that chest rows have in common and connects their free and open buttons.
 * PricedParts adds the two offers and lays everything out as a poster over a shelf of buttons.
 * Banners use the same poster and shelf but have their own controller.
 */
using static Vortelin.Content.Kit;
using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Content;

/// <summary>The shop's eggs and chests: a poster for each banner and premium chest, and two cards of gifts.</summary>
public sealed class EggShopSection : IContentModule
{
    private const float Gap = 14;
    /// <summary>
    /// Width of one offer button. PricedParts also works out the width of its open button from it,
    /// so the two change together.
    /// </summary>
    private const float OfferWidth = 232;
    private const string StarEgg = ShopPage.Art + "starEgg";

    private static readonly Template<RowTimeLimitedDroneBoxController> Banner = new("Banner", BuildBanner);
    private static readonly Template<PanelTimeLimitedDroneBoxPopupController> BannerInfo = new(
        "BannerInfo",
        BuildBannerInfo
    );
    /// <summary>
    /// Chests made from the template are teal, while the ones built by name in BuildSection choose
    /// their own palette.
    /// </summary>
    private static readonly Template<ShopPanelRowController> PricedRow = new(
        "Chest",
        node => BuildPriced(node, "teal")
    );
    private static readonly Template<ShopEggTabController> Section = new("EggShop", BuildSection);

    public void Register() => ShopPage.AddSection(ShopPanelController.ShopTabId.Gacha, Section);

    private static ShopEggTabController BuildSection(Node node)
    {
        var bonus = SuperBonusScreens.Row.Build();
        // These fixed rows start hidden, and nothing in this class shows them; that is left to the
        // controllers that receive them.
        var egg = BuildPriced(new Node("RoyalEgg").Hidden(), "violet");
        var chest = BuildPriced(new Node("RoyalChest").Hidden(), "sea");
        var stones = BuildSoulChest(new Node("SoulChest").Hidden());
        var giftEgg = BuildGift(new Node("GiftEgg").Hidden());
        var giftChest = BuildGift(new Node("GiftChest").Hidden());
        // The two gift cards and their gap fill 2 * 359 + 14 = 732. The rows column already holds
        // the three fixed chests when it becomes _rowContainer, whereas the banners column starts
        // empty.
        node.Add(
            ShopPage.Stall(
                "Shop/EggsTitle",
                "violet",
                Row(Gap, giftEgg.Width(359), giftChest.Width(359)),
                bonus,
                Column(Gap).As(out var banners),
                Column(Gap, egg, chest, stones).As(out var rows)
            )
        );
        // The soul chest is registered twice, as shipShardChest and under its item in pricedRows.
        // Both refer to the same row.
        return node.Attach(
            new ShopEggTabController
            {
                superBonusRowController = bonus,
                freeDroneController = giftEgg,
                freeEquipmentController = giftChest,
                shipShardChest = stones,
                pricedRows = new()
                {
                    [ItemID.petEgg2] = egg,
                    [ItemID.equipmentEgg2] = chest,
                    [ItemID.shipShardChest1] = stones,
                },
                rowTemplate = PricedRow,
                _rowContainer = rows,
                bannerTemplate = Banner,
                infoTemplate = BannerInfo,
                _rowContainerBanner = banners,
                _imageDroneBox = Sprite.Load(StarEgg),
            }
        );
    }

    /// <summary>
    /// The palette ends up in the backdrop's path: "violet" becomes "stars?palette=violet", which
    /// Poster turns into "Sprites/Backdrops/stars?palette=violet".
    /// </summary>
    private static ShopPanelRowController BuildPriced(Node node, string palette)
    {
        var parts = new PricedParts(node, $"stars?palette={palette}");
        return parts.Attach(node, new ShopPanelRowController { view = parts.View, offers = parts.Offers });
    }

    private static ShipShardChestRowShop BuildSoulChest(Node node)
    {
        var parts = new PricedParts(node, "clouds?palette=teal");
        // The timer is added after PricedParts has filled the node, and is anchored to the node's
        // corner instead of taking a place in the shelf.
        node.Add(Amount(UiIcon.Clock, Caption().As(out var clock)).At(Anchor.TopRight, -30, -20).As(out var timer));
        return parts.Attach(
            node,
            new ShipShardChestRowShop
            {
                view = parts.View,
                offers = parts.Offers,
                _rectTimer = timer,
                _txtClock = clock,
            }
        );
    }

    /// <summary>
    /// Uses ChestParts directly, with its own compact card and a single buy button. The layout has
    /// to place the shared widgets itself, because View hands them to the row whether or not they
    /// are in the tree.
    /// </summary>
    private static ShopPanelFreeEggRowController BuildGift(Node node)
    {
        var parts = new ChestParts(pictureSize: 120);
        var buy = BuyButtons.Build();
        var words = Column(gap: 4, parts.Name, parts.TicketLine, parts.Countdown).Grow();
        // The video and open buttons share the width that the buy button leaves. The group covers
        // the whole card, buttons included.
        node.Add(
            Card(
                    Row(gap: 4, parts.Showcase, words),
                    parts.Description.Height(64),
                    Row(gap: 8, parts.Video.Grow(), parts.Open.Grow(), buy)
                )
                .Gap(6)
                .Grouped(out var group)
        );
        return parts.Attach(
            node,
            new ShopPanelFreeEggRowController
            {
                view = parts.View,
                shopBuyButton = buy,
                canvasGroup = group,
            }
        );
    }

    private static RowTimeLimitedDroneBoxController BuildBanner(Node node)
    {
        // Each offer is a button with the caption inside it. The controller needs both, so they
        // travel as a pair.
        var (one, ten) = (Offer("BuyOne", Tone.Confirm), Offer("BuyTen", Tone.Main));
        var help = IconButton(UiIcon.Help, Tone.Quiet, 56);
        var clock = MenuArt.Clock(40);
        // The pets row starts empty. The controller gets it along with createFeatureCell, which
        // makes a new pet cell on every call.
        var words = Column(
            gap: 4,
            Heading().Align(Anchor.Left).As(out var title),
            Caption().Align(Anchor.Left).As(out var contents),
            Row(gap: 10).Padding(new Edges(Top: 12)).Align(Anchor.Left).As(out var pets),
            Caption().Align(Anchor.Left).As(out var pity)
        );
        var poster = Poster("rays?palette=violet", words, Icon(StarEgg, 210).Bobbing());
        var timer = Row(gap: 6, clock, Caption().As(out var timeLeft)).Grow();
        node.Add(Shelf(poster.With(help.At(Anchor.TopRight, -8, -8)), timer, one.Button, ten.Button));

        var row = node.Attach(
            new RowTimeLimitedDroneBoxController
            {
                artWork = poster,
                _txtTittle = title,
                txtContents = contents,
                _txtPityCount = pity,
                _txtClock = timeLeft,
                _clockControl = clock,
                _featureDroneContainer = pets,
                createFeatureCell = () => Widgets.PetCell(92),
                _btnBuyOne = one.Button,
                _textBuyOne = one.Caption,
                _btnBuyTen = ten.Button,
                _textBuyTen = ten.Caption,
            }
        );
        // The help button is the one click connected here. The two offers reach the controller as
        // fields instead.
        help.Clicked += row.DoActionHelp;
        return row;
    }

    private static PanelTimeLimitedDroneBoxPopupController BuildBannerInfo(Node node)
    {
        var box = Dialog(Heading().As(out var title), CloseButton().As(out var close), Body(lines: 6).As(out var text));
        // The close button is passed to the animated panel and gets no handler here. The panel
        // must exist before the controller, which keeps it as its animator.
        var panel = Widgets.AnimatedPanel(node, box, close);
        // Gives the panel its own canvas in the season pass's dialog order, so changing that
        // constant moves this panel too.
        Canvas(node, SeasonPassPage.DialogOrder);
        return node.Attach(
            new PanelTimeLimitedDroneBoxPopupController
            {
                _animatorController = panel,
                _txtTittle = title,
                _txtDescriptions = text,
            }
        );
    }

    private static Image Poster(string backdrop, Node words, Node picture) =>
        Surface($"Sprites/Backdrops/{backdrop}")
            .Height(228)
            .With(words.Width(440).At(Anchor.Left, 22), Stack(picture).On(Anchor.Right, -152));

    /// <summary>
    /// The row has a minimum height of 96, so a shelf keeps its shape when some of its controls are
    /// hidden.
    /// </summary>
    private static Node Shelf(Image poster, params Node[] controls) =>
        Card(poster, Row(gap: 10, controls).MinSize(height: 96)).Padding(new Edges(12, 12, 12, 16)).Gap(10);

    private static (ShopBuyButton Button, Label Caption) Offer(string name, Tone tone) =>
        (BuyButtons.Build(tone, Caption().As(out var caption)).Width(OfferWidth).Named(name), caption);

    /// <summary>What every kind of chest row shows.</summary>
    private class ChestParts
    {
        /// <summary>
        /// The texts used here come from property initialisers, which run before any constructor
        /// body, so Tickets, OpenCaption and Held already exist.
        /// </summary>
        public ChestParts(float pictureSize, float nameSize = 30)
        {
            Name = Widgets.GlowingTitle(Palette.Gold.SetAlpha(0.5f), nameSize);
            Picture = Icon(size: pictureSize);
            Showcase = Stack(Glow(pictureSize * 1.5f), Picture.Bobbing()).Size(pictureSize);
            // Attach returns the tooltip and not the node, so the touch area is caught first and
            // added to the showcase on the next line. Without that step the tooltip would have no
            // place on the picture.
            Tooltip = Blocker().As(out var touchArea).Node.Attach(new ShowPopUpOnTouch { type = PopUpType.InfoBox });
            Showcase.Add(touchArea);
            TicketLine = Amount(SuperBonusScreens.Ticket, Tickets);
            Open = SmallButton(Tone.Main, Row(gap: 18, OpenCaption, Held)).Named("Open");
        }

        public Image Picture { get; }
        public Node Showcase { get; }
        public ShowPopUpOnTouch Tooltip { get; }
        public Node TicketLine { get; }
        public Button Open { get; }
        public GlowText Name { get; }
        public Label Description { get; } = BannerNote();
        public Label Tickets { get; } = Caption().Sized(22);
        public Label Countdown { get; } = Caption().Sized(22);
        public Label OpenCaption { get; } = Text();
        public Label Held { get; } = Caption();
        public Button Video { get; } = SmallButton(Tone.Info, "UI/Free", UiIcon.Video).Named("Video");

        /// <summary>
        /// Makes a new view on every read, but each one points at the same widgets. Read it once
        /// per row, as the builders do.
        /// </summary>
        public ChestRowView View =>
            new()
            {
                imgWhiteEgg = Picture,
                txtWhiteEggName = Name,
                descriptionText = Description,
                whiteEggPopUpInfo = Tooltip,
                txtBonus = Tickets,
                freeBuyBtn = Video,
                txtWhiteEggCountdown = Countdown,
                openFreeMultiButton = Open,
                openFreeMultiText = OpenCaption,
                txtBuy10EggValue = Held,
            };

        /// <summary>
        /// Connects the buttons common to chest rows and then attaches the row. The type parameter
        /// lets a caller get its own row type back, such as ShipShardChestRowShop. Call it once per
        /// set of parts, since a second call would connect the buttons to another row as well.
        /// </summary>
        public T Attach<T>(Node node, T row)
            where T : ShopChestRow
        {
            Video.Clicked += row.OnWatchFreeAds;
            Open.Clicked += row.OpenFreeAll;
            return node.Attach(row);
        }
    }

    /// <summary>Lays a chest out as a poster over its prices.</summary>
    private sealed class PricedParts : ChestParts
    {
        /// <summary>
        /// One, Ten and Guarantees are initialised before even the base constructor runs, and the
        /// base has built the name, showcase and open button by the time this body lays them out.
        /// </summary>
        public PricedParts(Node node, string backdrop)
            : base(pictureSize: 180, nameSize: 40)
        {
            Node[] lines =
            [
                Row(Name).Align(Anchor.Left),
                Description.Align(Anchor.Left),
                .. Guarantees.Select(line => line.Align(Anchor.Left).Node),
                TicketLine.Align(Anchor.Left),
            ];
            // As wide as the two offers with the shelf's gap between them, 2 * 232 + 10 = 474, so
            // it fills exactly their space when it is shown in their stead. If the gap in Shelf
            // changes, the 10 here must follow.
            Open.Size(2 * OfferWidth + 10, 92);
            // Grows into the width that the offers leave, with the countdown beside the video
            // button.
            var free = Row(gap: 0, Video.Height(92).Grow(), Countdown).Grow();
            node.Add(Shelf(Poster(backdrop, Column(gap: 0, lines), Showcase), free, One.Button, Ten.Button, Open));
        }

        public (ShopBuyButton Button, Label Caption) One { get; } = Offer("BuyOne", Tone.Confirm);
        public (ShopBuyButton Button, Label Caption) Ten { get; } = Offer("BuyTen", Tone.Main);

        /// <summary>
        /// The length of this array sets how many guarantee lines the poster has, and the
        /// controller receives the same array through Offers.
        /// </summary>
        public Label[] Guarantees { get; } = [Caption(), Caption()];

        public ChestOfferView Offers =>
            new()
            {
                btnBuyEgg = One.Button,
                txtBuy1Egg = One.Caption,
                btnBuy10Egg = Ten.Button,
                txtBuy10Egg = Ten.Caption,

                guaranteeTexts = Guarantees,
            };
    }
}
