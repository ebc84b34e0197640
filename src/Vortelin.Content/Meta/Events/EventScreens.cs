/*
 * Registers the event list as a menu screen and five kinds of event panel in the catalog, under
 * keys that begin with Events/. AddPanel builds what the kinds share, a dialog with a banner,
 * times and a description, then calls the kind's finish function to add its own elements and
 * create its controller. The points and word kinds share AddExchange, and the two egg shop kinds
 * share EggShop. Elements come first, then the controller that holds them, then the clicks that
 * call its methods.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The list of running events, and the panels that the events' table names.</summary>
public sealed class EventScreens : IContentModule
{
    private static readonly Template<EventListController> Screen = new("EventList", BuildList);
    private static readonly Template<EventListRowController> EventRow = new("EventRow", BuildRow);
    private static readonly Template<Event105_WordItem_Controller> Letter = new("EventLetter", BuildLetter);

    /// <summary>
    /// Each name given to AddPanel becomes part of a catalog key: Points is registered as
    /// Events/Points, with a template named PointsEvent. Renaming one changes the key by which the
    /// panel is looked up.
    /// </summary>
    public void Register()
    {
        MenuContent.AddScreen(UIKeys.EventList, Screen, ScreenRule.Page);
        // The plain kind adds nothing to the box, so its finish function only creates the
        // controller.
        AddPanel("Plain", (heading, box) => new EventDetailController { heading = heading, contentPanel = box });
        AddPanel("Points", PointExchange);
        AddPanel("Word", WordExchange);
        AddPanel(
            "Egg",
            (heading, box) =>
                EggShop(
                    box,
                    shop => new Event21DetailController
                    {
                        heading = heading,
                        contentPanel = box,
                        buttonOpenEgg = shop.Buy,
                        textCost = shop.Cost,
                        textBuyCount = shop.Count,
                        textOutOfStock = shop.SoldOut,
                        featuredCells = shop.Cells,
                    }
                )
        );
        // Differs from the egg panel only in its name and controller type; the layout and the buy
        // click come from the same EggShop call, so a change there affects both.
        AddPanel(
            "Chest",
            (heading, box) =>
                EggShop(
                    box,
                    shop => new Event22DetailController
                    {
                        heading = heading,
                        contentPanel = box,
                        buttonOpenEgg = shop.Buy,
                        textCost = shop.Cost,
                        textBuyCount = shop.Count,
                        textOutOfStock = shop.SoldOut,
                        featuredCells = shop.Cells,
                    }
                )
        );
    }

    private static EventListController BuildList(Node node)
    {
        // List and note are kept in variables because both go into the dialog and to the
        // controller, which takes the list twice: its outer rectangle as list, and its content as
        // the container for rows.
        var list = List();
        var empty = EmptyNote("Events/None", MenuArt.Sheet + "pennant");
        var box = Dialog(Heading("Events/Title"), CloseButton().As(out var close), list, empty)
            .Width(724)
            .Padding(new Edges(20, 70, 20, 36));
        return Widgets.Modal(
            node,
            close,
            new EventListController
            {
                contentPanel = box,
                list = list.Node.Rect,
                rowContainer = list.Content,
                rowTemplate = EventRow,
                emptyNote = empty,
            }
        );
    }

    private static EventListRowController BuildRow(Node node)
    {
        // Built ahead of the banner, which takes the words as a finished node and lets them grow
        // beside the emblem.
        var words = Column(
            gap: 6,
            Heading().Align(Anchor.Left).As(out var name),
            Caption(lines: 2).Align(Anchor.Left).As(out var slogan),
            Amount(UiIcon.Clock, Caption().Sized(22).Tint(Palette.Gold).As(out var time)).Align(Anchor.Left)
        );
        // The whole banner is wrapped in the button, so a tap anywhere on the row opens the same
        // handler.
        var button = Tappable(Banner(words, out var backdrop, out var emblem));
        var row = node.With(button)
            .Attach(
                new EventListRowController
                {
                    imgBackground = backdrop,
                    imgEmblem = emblem,
                    txtName = name,
                    txtDescription = slogan,
                    txtTime = time,
                }
            );
        button.Clicked += row.OnClick;
        return row;
    }

    /// <summary>
    /// Shared by the list's rows and the panels, so both have the same height of 208. The backdrop
    /// and emblem come back through out parameters because the callers' controllers need them as
    /// well as the node. The glow is 220 wide in a stack of 150, so it reaches 35 past the stack on
    /// each side.
    /// </summary>
    private static Node Banner(Node words, out Image backdrop, out Image emblem) =>
        Row(
                Picture().Fill().As(out backdrop),
                words.Grow(),
                Stack(Glow(220).On(Anchor.Center), Icon(size: 150).As(out emblem).Bobbing()).Size(150)
            )
            .Padding(28, 12)
            .Height(208);

    /// <param name="finish">Adds the kind's own elements to the box, and gives its controller.</param>
    private static void AddPanel(string name, Func<EventHeading, Node, EventDetailController> finish) =>
        Catalog.Register(
            $"Events/{name}",
            new Template<EventDetailController>(
                $"{name}Event",
                node =>
                {
                    // These two labels take the place in the banner that the name, slogan and time
                    // have in a list row.
                    var times = Column(
                        gap: 10,
                        Caption().Align(Anchor.Left).As(out var start),
                        Caption().Align(Anchor.Left).As(out var end)
                    );
                    var box = Dialog(
                            Heading().As(out var title),
                            CloseButton().As(out var close),
                            Banner(times, out var backdrop, out var emblem),
                            Body().As(out var description)
                        )
                        .Width(712);
                    // The arguments are positional, and start and end have the same type, as do
                    // backdrop and emblem, so a swap would compile and show the wrong thing.
                    var heading = new EventHeading(backdrop, emblem, title, description, start, end);
                    // The node is hidden first, so a panel starts out of sight. The finish call is
                    // an argument, so it runs before Modal does, and the kind's elements are
                    // already in the box, below the description, when Modal gets the controller.
                    return Widgets.Modal(node.Hidden(), close, finish(heading, box));
                }
            )
        );

    /// <summary>
    /// Adds the part common to both exchanges: what has been collected, the rewards, and a row with
    /// the count and the trade button. The caller supplies the collected node, and must join the
    /// trade click itself, since its controller doesn't exist yet.
    /// </summary>
    private static (RewardCellList Cells, Label Count, Button Trade) AddExchange(Node box, Node collected)
    {
        box.Add(
            collected,
            Inset(Caption("Missions/Rewards"), Widgets.RewardFlow(out var cells)),
            Row(
                gap: 32,
                Text().As(out var count),
                Button(Tone.Confirm, "Events/Trade").Named("Trade").As(out var trade)
            )
        );
        return (cells, count, trade);
    }

    private static Event05DetailController PointExchange(EventHeading heading, Node box)
    {
        // Points are shown as two labels side by side, the total in gold and then the price.
        var (cells, count, trade) = AddExchange(
            box,
            Row(gap: 48, Text().Tint(Palette.Gold).As(out var points), Text().As(out var price))
        );
        var panel = new Event05DetailController
        {
            heading = heading,
            contentPanel = box,
            rewardItemContainer = cells,
            txtExchanged = count,
            btnClaimReward = trade,
            txtTotalPoint = points,
            txtPrice = price,
        };
        trade.Clicked += panel.OnBtnClaimRewardClicked;
        return panel;
    }

    private static Event105DetailController WordExchange(EventHeading heading, Node box)
    {
        // The flow starts empty; the controller gets it as a container, with the Letter template
        // to fill it.
        var (cells, count, trade) = AddExchange(box, Flow(new Vector2(84, 120), 6).As(out var word));
        var panel = new Event105DetailController
        {
            heading = heading,
            contentPanel = box,
            rewardItemContainer = cells,
            txtExchanged = count,
            btnClaimReward = trade,
            wordItemContainer = word,
            letterTemplate = Letter,
        };
        trade.Clicked += panel.OnBtnClaimRewardClicked;
        return panel;
    }

    /// <summary>
    /// The sprites are in alphabetical order, so a letter's index is its distance from A: A is 0, C
    /// is 2 and Z is 25. Range yields numbers from 65 to 90, and the cast to char is what turns 65
    /// into EventItemA instead of EventItem65. All 26 are loaded for each letter item that is
    /// built.
    /// </summary>
    private static Event105_WordItem_Controller BuildLetter(Node node) =>
        node.With(Column(gap: 2, Icon(size: 84).As(out var picture), Text().As(out var count)))
            .Attach(
                new Event105_WordItem_Controller
                {
                    imgWord = picture,
                    txtQuantity = count,
                    spriteWords =
                    [
                        .. Enumerable
                            .Range('A', 26)
                            .Select(letter => Sprite.Load($"Icons/Items/EventItem{(char)letter}")),
                    ],
                }
            );

    /// <summary>
    /// The create function lets each shop choose its controller type while the layout and the click
    /// stay here. It receives the finished elements and must put them into the controller's fields,
    /// as nothing else passes them on.
    /// </summary>
    private static EventEggShopController EggShop(Node box, Func<EggCounter, EventEggShopController> create)
    {
        var buy = PriceButton(Tone.Confirm, Icon(UiIcon.Diamond), Text().As(out var cost)).Named("Buy");
        // The count, buy button and sold-out text share a row, and the sold-out text is not hidden
        // here. The controller gets it as textOutOfStock.
        box.Add(
            Inset(Caption("Events/Featured"), Widgets.RewardFlow(out var cells, 150)),
            Row(gap: 32, Text().As(out var count), buy, Text("Error/709").Tint(Palette.Bad).As(out var soldOut))
        );
        var panel = create(new(buy, cost, count, soldOut, cells));
        // Joined through the base type, so it works for either shop's controller and the create
        // functions need not do it.
        buy.Clicked += panel.OnButtonBuyEgg;
        return panel;
    }

    /// <summary>
    /// Carries the shop's elements from EggShop to the create function. Cost and Count are both
    /// labels, so their order matters where the record is made.
    /// </summary>
    private sealed record EggCounter(Button Buy, Label Cost, Label Count, Node SoldOut, RewardCellList Cells);
}
