/*
 * Builds the gifted road screen and the templates from which its map is put together. Register
 * ties the screen to its UI key; BuildScreen then lays out the header, the road list and the shop
 * tab, and passes the map, gift and end templates to the controller. The map template in turn
 * carries the templates for rows and lines, so the path from screen to slot runs through nested
 * templates. Gift and end nodes share one frame from Plaque, whose returned look object lets their
 * controllers change the state of the node.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The gifted road's screen, with its map and nodes.</summary>
public sealed class RoadScreen : IContentModule
{
    /// <summary>
    /// Every row gets this many slots in ListNodes, whether or not a gift stands in each.
    /// </summary>
    private const int SlotsInARow = 3;
    /// <summary>
    /// Rows follow each other without a gap, so a node 228 high leaves 300 - 228 = 72 between nodes
    /// of neighbouring rows, where the lines can be seen.
    /// </summary>
    private const float RowHeight = 300;
    private const float LineWidth = 34;

    private static readonly Vector2 NodeSize = new(200, 228);
    /// <summary>
    /// The builders refer to templates declared further down. That works because a method group is
    /// stored here and those fields are read when the builder runs.
    /// </summary>
    private static readonly Template<RoadGiftUIController> Screen = new("GiftedRoad", BuildScreen);
    private static readonly Template<PathHolder> Map = new("RoadMap", BuildMap);
    private static readonly Template<RowNodeView> MapRow = new("RoadRow", BuildRow);
    private static readonly Template<RoadGiftItemView> Gift = new("RoadGift", BuildGift);
    private static readonly Template<RoadGiftEndPath> End = new("RoadEnd", BuildEnd);
    /// <summary>
    /// Track and arrows differ in name and pattern alone: null gives no pattern sprite. Both use
    /// LineWidth, so an arrow line laid over its track covers the same width.
    /// </summary>
    private static readonly Template<UILineHelper> Track = Line("RoadTrack", null);
    private static readonly Template<UILineHelper> Arrows = Line("RoadArrows", "Sprites/GiftedRoad/arrow");

    /// <summary>
    /// The top bar is placed above this screen, which is why BuildScreen pads its page by
    /// TopBarHeight at the top.
    /// </summary>
    public void Register() =>
        MenuContent.AddScreen(UIKeys.EventGiftedRoad, Screen, new(CoversHub: false, TopBarPlace.Above));

    /// <summary>
    /// Returns a template, not a line: the lambda runs for each node it is given, so each use gets
    /// a connector of its own. The helper exposes the connector's lineRender to the code that draws
    /// the path.
    /// </summary>
    private static Template<UILineHelper> Line(string name, string? pattern) =>
        new(
            name,
            node =>
            {
                var line = Widgets.Connector(Color.White, LineWidth, pattern);
                node.On(Anchor.Center).Add(line);
                return node.Attach(new UILineHelper { lineRender = line.lineRender });
            }
        );

    private static RoadGiftUIController BuildScreen(Node node)
    {
        // The countdown is wrapped in its own group, handed over as enableMain, so it can be
        // changed without touching the season caption beside it.
        var header = Panel(
                Row(
                    Icon(size: 120).As(out var logo).Breathing(),
                    Column(
                            gap: 4,
                            Heading().Align(Anchor.Left).As(out var title),
                            Row(
                                    Caption().Tint(Palette.Gold).As(out var season),
                                    Widgets.Countdown(24).As(out var countdown).Grouped(out var timeLeft)
                                )
                                .Align(Anchor.Left)
                        )
                        .Grow(),
                    IconButton(UiIcon.Info, Tone.Info, 68).Named("RoadInfo").As(out var info)
                )
            )
            .Padding(20, 10);
        // Built empty; the controller gets this list both as the tab to show and as the scroll
        // area, along with the templates for its content.
        var road = List().Named("Road");
        var shop = RoadShop.Tab();
        var tabs = Widgets.SlidingTabs("Road/Road", "Road/Exchange");
        // The road and the shop share one stack and so the same space. RoadShop.Tab returns its
        // list hidden, which leaves the road as the first tab in view.
        var page = Column(
                gap: 0,
                Backdrop().As(out var backdrop),
                Column(header).Padding(new Edges(14, 6, 14, 0)),
                Stack(road, shop).Grow(),
                Footer(BackButton().As(out var back), tabs.Grow())
            )
            .Padding(new Edges(Top: TopBarHeight))
            .Fill();
        // Here the footer's back button takes the part that a close button has in the dialogs, and
        // the node is not hidden first.
        var screen = Widgets.Modal(
            node,
            back,
            new RoadGiftUIController
            {
                contentPanel = page,
                bgImage = backdrop,
                imgLogo = logo,
                txtTitle = title,
                txtSeasonOperating = season,
                CDTimeView = countdown,
                TabController = tabs,
                goRoadTab = road,
                enableMain = timeLeft,
                scrollRect = road,
                PromoTab = shop,
                dialogData = Tables.Load<DataDialogueList>("events/gifted-road/dialogue"),
                pathHolderTemplate = Map,
                GiftItemTemplate = Gift,
                RoadEndPathTemplate = End,
            }
        );
        tabs.OnChangeTab += screen.TabNavigation_OnChangeTab;
        info.Clicked += screen.OnButtonEventInfo;
        return screen;
    }

    /// <summary>
    /// The lines' stack fills the map and comes before the rows, so that the nodes can cover the
    /// line ends, as Slot relies on. The controller receives the two as separate parents.
    /// </summary>
    private static PathHolder BuildMap(Node node) =>
        node.With(Column(gap: 0, Stack().Fill().As(out var lines), Column(gap: 0).As(out var rows)))
            .Attach(
                new PathHolder
                {
                    colorAvailable = Color.Hex("#ffae1a"),
                    colorDisable = Palette.Ink.SetAlpha(0.45f),
                    linesParent = lines,
                    rowParent = rows,
                    lineArrowTemplate = Arrows,
                    lineBGTemplate = Track,
                    RowNodeTemplate = MapRow,
                }
            );

    private static RowNodeView BuildRow(Node node)
    {
        // Kept as an array because the same slots go into the row and into ListNodes; running the
        // query twice would give the controller slots that are not on screen.
        PathNode[] slots = [.. Enumerable.Range(0, SlotsInARow).Select(_ => Slot())];
        var label = Stack(Icon(MenuArt.Sheet + "levelDisc", 50), Caption().As(out var number)).Size(50).At(Anchor.Left);
        node.Add(Row(gap: 18, [.. slots.Select(slot => slot.holder), label]).Height(RowHeight));
        return node.Attach(
            new RowNodeView
            {
                txtNode = number,
                label = label,
                ListNodes = slots,
            }
        );
    }

    /// <summary>The markers lie under the node, which hides the ends of the lines.</summary>
    private static PathNode Slot()
    {
        // The markers sit 50 to either side of the centre, 100 apart. Half the node's height is
        // 228 / 2 = 114, so each lies 64 inside the edge and a line ending there is covered.
        var (start, end) = (Stack().On(Anchor.Center, 0, 50), Stack().On(Anchor.Center, 0, -50));
        return new(Stack(start, end).Size(NodeSize.X, NodeSize.Y), start, end);
    }

    /// <summary>
    /// Shared frame of gift and end nodes. The group covers the card alone; the light, padlock and
    /// check are its siblings, so dimming the card leaves them unaffected.
    /// </summary>
    private static RoadNodeLook Plaque(Node node, params Node[] content)
    {
        var light = Stack(Glow(340, Palette.Gold).On(Anchor.Center)).Fill();
        var card = Card(content).Gap(6).Padding(new Edges(8, 12, 8, 14)).Grouped(out var group);
        var (padlock, check) = (
            Icon(UiIcon.Lock, 54).On(Anchor.TopRight, -14, -14),
            Icon(UiIcon.Check, 90).On(Anchor.Center)
        );
        node.Fill().Add(light, card, padlock, check);
        return new(group, unlitGrey: 0.6f, light, padlock, check);
    }

    private static RoadGiftItemView BuildGift(Node node)
    {
        // The single cell and the nested rewards are stacked in the same place, and both go to the
        // controller, which has to show the one that fits the gift.
        var (cell, nested, buy) = (Widgets.RewardCell(114), Widgets.NestedRewards(114), BuyButtons.Build());
        var goods = Stack(Rays(220, Palette.Gold).On(Anchor.Center).As(out var rays), cell, nested).Height(116);
        var look = Plaque(node, goods, buy);
        node.Add(RoadShop.VipPoints(out var vipText).On(Anchor.TopLeft, 44, 0).As(out var vip));
        // The sprites are found by position: Confirm is 0, Main is 1 and Info is 2. Reordering
        // them changes the button's look without any compile error. RoadShop's offers pass a list
        // with the first two alone.
        return node.Attach(
            new RoadGiftItemView
            {
                look = look,
                shopBuyButton = buy,
                rewardCell = cell,
                NestedItemCell = nested,
                chestEffect = rays,
                vipPoints = vip,
                vippointText = vipText,
                spriteButtons = [ButtonSprite(Tone.Confirm), ButtonSprite(Tone.Main), ButtonSprite(Tone.Info)],
            }
        );
    }

    private static RoadGiftEndPath BuildEnd(Node node)
    {
        var (buy, countdown) = (BuyButtons.Build(Tone.Special), Widgets.Countdown(24));
        // Switched off on this countdown alone; the one in the screen's header keeps its default.
        countdown.PlayAnimAlert = false;
        var look = Plaque(node, Icon("Icons/Features/FortuneTree", 84), Caption("Road/NewRoad"), buy);
        // Added to the outer node after the plaque, so the countdown stays outside the card's
        // group and does not grey out with it.
        node.Add(countdown.On(Anchor.Top, 0, 18));
        return node.Attach(
            new RoadGiftEndPath
            {
                look = look,
                shopBuyButton = buy,
                cdTimeView = countdown,
            }
        );
    }
}
