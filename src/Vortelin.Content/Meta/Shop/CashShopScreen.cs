/*
 * Builds the cash shop screen: a carousel of offers, three tabs of currencies, and a notice that
 * leads to the popup for removing ads. The screen is registered as a template, so Build runs when
 * the template is built. It creates the panels and tabs, puts them on a page and gives them to a
 * CashShopManager. The carousel has a controller of its own, which starts with the lucky wheel
 * page and gets templates for further pages and their dots.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The cash shop, with its carousel and the popup that sells freedom from ads.</summary>
public sealed class CashShopScreen : IContentModule
{
    /// <summary>
    /// Fixed height of the carousel. A period pack has to fit its heading, its description and a
    /// row of 150 into it.
    /// </summary>
    private const float PageHeight = 290;

    private static readonly Template<CashShopManager> Template = new("CashShop", Build);
    private static readonly Template<WeeklyPackController> PeriodPack = new("PeriodPack", BuildPeriodPack);
    /// <summary>
    /// Plain dot without a colour of its own; the carousel controller gets the lit and the muted
    /// colour to tint it with.
    /// </summary>
    private static readonly Template<Image> PageDot = new(
        "PageDot",
        node => node.Attach(new Image { Sprite = Art("dot") }).Size(22)
    );

    public void Register() => MenuContent.AddScreen(UIKeys.CashShop, Template, ScreenRule.Page);

    private static CashShopManager Build(Node node)
    {
        // Listed in the same order as the tabs below, stamina, gold, diamonds, so change both
        // together. All start hidden. The grid => grid argument hands the grid back unchanged.
        ShopTabController[] panels =
        [
            CurrencySections.Stamina(new Node("Stamina").Hidden()),
            CurrencySections.Gold(new Node("Gold").Hidden(), grid => grid),
            CurrencySections.Diamonds(new Node("Diamonds").Hidden(), grid => grid),
        ];
        var tabs = Tabs(
            Tab("Cash/Stamina", UiIcon.Stamina),
            Tab("Cash/Gold", UiIcon.Gold).Named("GoldTab"),
            Tab("Cash/Diamond", UiIcon.Diamond).Named("DiamondTab")
        );
        // Note and button form one row, so the manager can show or hide them together through
        // anyPurchaseWillRemoveAds.
        var notice = Row(
            OfferWidgets.RemoveAdsNote(),
            SmallButton(Tone.Special, "Cash/RemoveAds").Width(220).As(out var noAds)
        );
        var page = Page(
                Place.Shop,
                Heading("Cash/Title"),
                BackButton().As(out var back),
                Carousel().As(out var carousel),
                tabs,
                List([.. panels.Select(panel => panel.Node)]).Grow(),
                notice
            )
            .Padding(new Edges(Top: TopBarHeight));
        // Find is followed by a null check, so if the page's parts were renamed, the spacing would
        // quietly stay at its default rather than fail.
        page.Find("Header")?.Padding(new Edges(124, 0, 124, 40));
        page.Find("Body")?.Gap(8).Padding(new Edges(24, 12, 24, 12));

        // The node is hidden before the manager is attached, so the shop is not visible merely
        // because it was built.
        var shop = Widgets.Modal(
            node.Hidden(),
            back,
            new CashShopManager
            {
                contentPanel = page,
                specialPackController = carousel,
                anyPurchaseWillRemoveAds = notice,
                tabs = tabs,
                panels = panels,
                removeAdsController = RemoveAds(),
            }
        );
        // Added after the page, so that the popup lies over it.
        node.Add(shop.removeAdsController);
        noAds.Clicked += shop.OnButtonRemoveAdsClicked;
        // Changing tabs raises Changed on the one switched off as well as on the one switched on.
        // The check lets only the latter refresh, once per switch.
        foreach (var tab in tabs.Toggles)
            tab.Changed += isOn =>
            {
                if (isOn)
                    shop.RefreshTabPanel();
            };
        return shop;
    }

    /// <summary>
    /// Begins with the wheel page alone and an empty row of dots. The controller gets the
    /// containers and templates to add the period packs.
    /// </summary>
    private static SpecialPackController Carousel()
    {
        var pages = Pages(WheelPage().As(out var wheel)).Height(PageHeight);
        var paging = Row(
            Tappable(Icon(UiIcon.Left, 44)).Size(110, 48).Named("Previous").As(out var previous),
            Row(gap: 10).As(out var dots),
            Tappable(Icon(UiIcon.Right, 44)).Size(110, 48).Named("Next").As(out var next)
        );
        var carousel = Column(gap: 0, pages, paging)
            .Named("Carousel")
            .Attach(
                new SpecialPackController
                {
                    specialPackUIInfo = Tables.Load<SpecialPackUIInfo>("shop/period-packs"),
                    horizontalScrollSnap = pages,
                    luckyWheelPage = wheel,
                    weeklyPackTemplate = PeriodPack,
                    dotTemplate = PageDot,
                    pagingContainer = dots,
                    litDotColor = Palette.Gold,
                    dotColor = Palette.Muted,
                }
            );
        // Connected after the carousel exists, since the lambdas capture it; -1 turns back a page
        // and 1 turns forward.
        previous.Clicked += () => carousel.Turn(-1);
        next.Clicked += () => carousel.Turn(1);
        return carousel;
    }

    private static OpenLuckyWheelPageController WheelPage()
    {
        // The handler is static, so it can be connected right here, without waiting for the page's
        // controller.
        var spin = Button(Tone.Main, "Cash/ToWheel").OnClick(CashShopManager.OnButtonLuckyWheelClicked);
        var locked = Row(gap: 8, Icon(UiIcon.Lock, 32), Caption().As(out var lockText));
        // The button and the lock notice both stand in the column, and the controller gets each to
        // show the one that applies.
        var words = Column(gap: 12, Heading("Cash/WheelTitle"), Caption("Cash/WheelText", lines: 2), spin, locked)
            .Grow();
        var wheel = Stack(Rays(280), Icon("Icons/Missions/wheel", 240).Breathing()).Size(250);
        return Stack(
                OfferWidgets.Banner(out _, "Sprites/Backdrops/bunting?palette=rose"),
                Row(words, wheel).Padding(24, 12)
            )
            .Named("WheelPage")
            .Attach(
                new OpenLuckyWheelPageController
                {
                    btnLuckyWheel = spin,
                    luckyWheelLock = locked,
                    txtLock = lockText,
                }
            );
    }

    /// <summary>
    /// Makes one carousel page for a pack, with both ways of paying laid out: a single price and a
    /// subscription. The banner is added first and so lies behind the texts and buttons.
    /// </summary>
    private static WeeklyPackController BuildPeriodPack(Node node)
    {
        var buy = Button(Tone.Main, Heading().As(out var price)).Named("Buy");
        var subscribe = Button(Tone.Main, Caption("Cash/Subscribe"), Text().As(out var fee)).Named("Subscribe");
        var unsubscribe = SmallButton(Tone.Quiet, "Cash/Unsubscribe");
        node.Add(
            OfferWidgets.Banner(out var picture),
            Column(
                    gap: 6,
                    Row(Heading().As(out var name), OfferWidgets.VipPoints().As(out var points)),
                    Caption().As(out var description),
                    Row(
                            Widgets.RewardFlow(out var cells, 128, 12).Padding(0, 11).Grow(),
                            Column(gap: 4, buy, subscribe, unsubscribe, OfferWidgets.Timer().As(out var timer))
                                .Width(230)
                        )
                        .Height(150)
                )
                .Padding(20, 10)
        );
        var page = node.Attach(
            new WeeklyPackController
            {
                txtName = name,
                txtDescription = description,
                imgBG = picture,
                vipPoints = points,
                rewardCells = cells,
                timeLeft = timer,
                btnBuy = buy,
                txtPrice = price,
                btnSubcribe = subscribe,
                txtSubscribePrice = fee,
                btnUnsubcribe = unsubscribe,
            }
        );
        // Buying and subscribing share one handler, so telling them apart is up to the controller.
        // Unsubscribing has its own.
        buy.Clicked += page.OnClickBuy;
        subscribe.Clicked += page.OnClickBuy;
        unsubscribe.Clicked += page.OnClickUnsubscribe;
        return page;
    }

    private static RemoveAdsController RemoveAds()
    {
        // The buy handler is static and is set while the dialog is being laid out. The close
        // handler belongs to the popup's controller, so it has to wait until that is attached.
        var box = Dialog(
            Heading("Cash/RemoveAds"),
            CloseButton().As(out var close),
            Row(
                gap: 28,
                Stack(Rays(300), Icon("Icons/Items/RemoveAds", 170)).Size(170),
                Icon(UiIcon.Plus, 52),
                Column(gap: 0, Icon(OfferWidgets.Piles + "diamond2", 170), Heading().As(out var diamonds))
            ),
            Body("UI/RemoveAdsDetails", lines: 5),
            Button(Tone.Main, Text().Sized(34).As(out var price))
                .Named("Buy")
                .OnClick(RemoveAdsController.OnButtonBuyClicked)
        );
        // OverScreen wraps the dialog and passes out the dimmer behind it, which the controller
        // needs as its background next to the box itself.
        var popup = Widgets
            .OverScreen(box, out var dimmer)
            .Named("RemoveAds")
            .Attach(
                new RemoveAdsController
                {
                    contentPanel = box,
                    backgroundImg = dimmer,
                    txtDiamond = diamonds,
                    txtPrice = price,
                }
            );
        close.Clicked += popup.OnButtonCloseClicked;
        return popup;
    }
}
