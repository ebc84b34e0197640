/*
 * Builds the special offers popup: a row of tabs, one page that serves whichever offer is picked,
 * a note for when there is none, and a second popup with the details of an offer. Clicking a tab
 * calls ShowTab on the list controller with that tab's type, and the page's info button calls
 * OnDetailsClicked. The page has a fixed set of item rows made in advance, whereas the detail
 * popup gets an empty column and the DetailRow template to fill it from.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The list of special offers, and the detail of one.</summary>
public sealed class SpecialOfferScreens : IContentModule
{
    /// <summary>
    /// The number of item rows made in advance for the page. The controller receives just these
    /// rows, so an offer with more items than this would find no row for the rest.
    /// </summary>
    private const int MostItems = 4;
    /// <summary>
    /// Shared by the list and the detail popup, so the one covers the other at the same width.
    /// </summary>
    private const float BoxWidth = 736;

    private static readonly Template<SpecialOfferListController> Template = new("SpecialOffers", Build);
    private static readonly Template<SpecialOfferDetailRowController> DetailRow = new("OfferDetailRow", BuildDetailRow);

    public void Register() =>
        MenuContent.AddScreen<SpecialOfferUIData>(
            UIKeys.SpecialOffer,
            Template,
            ScreenRule.Cover,
            (hub, data) => hub.PrepareSpecialOffers(data)
        );

    private static SpecialOfferListController Build(Node node)
    {
        // Keeps the order of SpecialOfferListController.Tabs, which the pairing of types and tabs
        // further down relies on.
        List<ButtonOffer> tabs = [.. SpecialOfferListController.Tabs.Select(OfferTab)];
        // Hung from the top, so that the tabs stay put while pages of different lengths come and go.
        var box = Dialog(
                Heading("Home/Offers"),
                CloseButton().As(out var close),
                Row(gap: 8, [.. tabs.Select(tab => tab.Node)]),
                OfferPage(out var details).As(out var page),
                Stack(EmptyNote("Offers/None", "Icons/Features/tag")).Height(400).As(out var empty)
            )
            .Gap(14)
            .Padding(new Edges(28, 70, 28, 40))
            .Width(BoxWidth)
            .At(Anchor.Top, 0, -130);
        var list = Widgets.Modal(
            node.Hidden(),
            close,
            new SpecialOfferListController
            {
                contentPanel = box,
                animPopup = box.Attach(new AnimPopup { contentHolder = box }),
                _listButtonOffer = tabs,
                page = page,
                emptyNote = empty,
                specialOfferDetail = Detail(),
            }
        );
        // Added after the list's own box so that the details open on top of it. The detail popup
        // belongs to this screen's node and isn't registered as a screen itself.
        node.Add(list.specialOfferDetail);
        details.Clicked += list.OnDetailsClicked;
        // Zip pairs each type with the tab made from it, which works because both run in the same
        // order. ButtonOffer holds only the tab's look, so the button is fetched from the node
        // they share. Each handler captures its own type, since the loop variable is new on each
        // pass.
        foreach (var (type, tab) in SpecialOfferListController.Tabs.Zip(tabs))
            tab.Node.Require<Button>().Clicked += () => list.ShowTab(type);
        return list;
    }

    /// <summary>
    /// Makes one tab. The lit background and the gold line are kept apart from the plain panel and
    /// handed to ButtonOffer, so it can mark the tab as chosen without touching the rest.
    /// </summary>
    private static ButtonOffer OfferTab(SpecialOfferPackType type)
    {
        var lit = new Node("Lit").Attach(new Image { Sprite = ButtonSprite(Tone.Info) }).Fill();
        var line = Patch(Palette.Gold).Across(Anchor.Bottom, 10, 36).Height(5);
        // The title is read from GameInformation while the tab is being built, so the instance
        // must exist by then and specialOfferBorder must have an entry for each type in Tabs.
        var button = Tappable(
            Surface("Ui/Kit/panel").Fill(),
            lit,
            Text(GameInformation.instance.commonSprites.specialOfferBorder[type].tabTitleId).Sized(28),
            line
        );
        button.ClickSound = "switchTab";
        return button
            .Height(76)
            .Grow()
            .Named($"{type}Tab")
            .Node.Attach(new ButtonOffer { _imageBG = lit, _imageDecorTitleLine = line });
    }

    /// <summary>
    /// Builds the page and passes its info button out, because the click belongs to the list
    /// controller, which doesn't exist yet when this runs.
    /// </summary>
    private static SpecialOfferListRowController OfferPage(out Button details)
    {
        var words = Column(
                gap: 0,
                Heading().Align(Anchor.Left).As(out var title),
                BannerNote().Align(Anchor.Left).As(out var description),
                Row(OfferWidgets.Timer().As(out var timer)).Align(Anchor.Left)
            )
            .Grow();
        var banner = Stack(
                OfferWidgets.Banner(out var picture),
                Row(gap: 12, Icon(size: 104).As(out var icon), words).Padding(16, 8),
                IconButton(UiIcon.Info, Tone.Quiet, 60).Named("Details").At(Anchor.TopRight, -10, -8).As(out details)
            )
            .Height(156);
        // The rows are made once, here, and handed to the page controller as a list. They go into
        // the column in the same order, below the banner and the divider.
        List<SpecialOfferDetailRowController_1> rows = [.. Enumerable.Range(0, MostItems).Select(_ => ItemRow())];
        return Column(gap: 10, [banner, Divider().As(out var line), .. rows.Select(row => row.Node)])
            .Named("OfferPage")
            .Attach(
                new SpecialOfferListRowController
                {
                    titleText = title,
                    descriptionText = description,
                    iconImage = icon,
                    banner = picture,
                    bgLine = line,
                    timer = timer,
                    rows = rows,
                }
            );
    }

    /// <summary>
    /// Makes one item of the page, with its goods on the left and its price on the right. Its
    /// controller is SpecialOfferDetailRowController_1; the similarly named class without the
    /// suffix belongs to the detail popup's rows.
    /// </summary>
    private static SpecialOfferDetailRowController_1 ItemRow()
    {
        // The first reward gets a large cell of its own, and the others go into a row that starts
        // empty. The rays are 164 wide in a stack of 128, so they reach 18 past the cell on each
        // side. Grouped lets the controller handle the goods as one, apart from the price.
        var goods = Row(
                gap: 14,
                Stack(Rays(164).As(out var light), Widgets.RewardCell(128).As(out var first)).Size(128),
                Column(
                        gap: 4,
                        Text().Sized(28).Align(Anchor.Left).As(out var name),
                        Divider().As(out var line),
                        Row(gap: 6).Align(Anchor.Left).Height(92).As(out var others)
                    )
                    .Grow()
            )
            .Grow()
            .Grouped(out var group);
        // The fixed width keeps the buttons of all items in line, while the goods take what is
        // left. The glow goes in first and is handed over as imageBGButton.
        var price = Column(
                gap: 4,
                Glow(180).As(out var glow),
                BuyButtons.Build().As(out var buy),
                Tag(Tone.Danger, Text().As(out var soldText)).Rotated(6).As(out var sold),
                OfferWidgets.VipPoints().As(out var points)
            )
            .Width(176);
        // The cells are 92 in size to match the height of the row they go into, so the two have to
        // change together.
        return Card(Row(gap: 12, goods, price))
            .Named("OfferItem")
            .Attach(
                new SpecialOfferDetailRowController_1
                {
                    txtName = name,
                    shopBuyButton = buy,
                    soldIcon = sold,
                    soldText = soldText,
                    objVipPoint = points,
                    bigRewardCell = first,
                    bigRewardLight = light,
                    cells = new RewardCellList(Widgets.RewardCells(92), others),
                    goods = group,
                    imageBGButton = glow,
                    imageTitleLine = line,
                }
            );
    }

    /// <summary>
    /// Builds the detail popup with an empty column for its rows and returns its controller. The
    /// caller has to add it to the screen's node.
    /// </summary>
    private static SpecialOfferDetailController Detail()
    {
        var box = Dialog(
                Heading().As(out var title),
                CloseButton().As(out var close),
                Row(
                    gap: 8,
                    Caption("Offers/Left"),
                    Caption().As(out var left),
                    Spacer(),
                    OfferWidgets.Timer().As(out var timer)
                ),
                Column(gap: 12).As(out var rows),
                OfferWidgets.RemoveAdsNote().As(out var note)
            )
            .Gap(14)
            .Width(BoxWidth);
        var popup = Widgets
            .OverScreen(box, out var dimmer)
            .Named("OfferDetail")
            .Attach(
                new SpecialOfferDetailController
                {
                    contentPanel = box,
                    backgroundImg = dimmer,
                    txtTitle = title,
                    txtPackLeft = left,
                    timeLeft = timer,
                    rowContainer = rows,
                    rowTemplate = DetailRow,
                    anyPurchaseWillRemoveAds = note,
                }
            );
        // This popup comes from OverScreen, which isn't given the close button, so the click is
        // wired by hand; the list passes its own button to Modal instead.
        close.Clicked += popup.OnButtonCloseClicked;
        return popup;
    }

    /// <summary>
    /// Builds one pack in the detail popup: a banner behind, icon and words above, rewards and
    /// price below. The popup's controller gets this as rowTemplate.
    /// </summary>
    private static SpecialOfferDetailRowController BuildDetailRow(Node node)
    {
        var words = Column(
                gap: 0,
                Heading().Sized(34).Align(Anchor.Left).As(out var name),
                BannerNote().Align(Anchor.Left).As(out var description)
            )
            .Grow();
        var price = Column(
                gap: 2,
                SmallButton(Tone.Confirm, Text().As(out var priceText)).Wide().Named("Buy").As(out var buy),
                OfferWidgets.VipPoints().As(out var points)
            )
            .Width(176);
        // The banner goes in first because it fills the whole row and has to lie behind the
        // column. The row of cells grows, which pushes the price to the right edge however few
        // rewards there are.
        node.Add(
            OfferWidgets.Banner(out var picture),
            Column(
                    gap: 10,
                    Row(Icon(size: 100).As(out var icon), words),
                    Row(Row(gap: 8).Align(Anchor.Left).Grow().As(out var cells), price)
                )
                .Padding(18, 14)
        );
        return node.Attach(
            new SpecialOfferDetailRowController
            {
                imgPackIcon = icon,
                background = picture,
                txtName = name,
                txtDescription = description,
                txtPrice = priceText,
                btnBuy = buy,
                vipPoints = points,
                cells = new RewardCellList(Widgets.RewardCells(100), cells),
            }
        );
    }
}
