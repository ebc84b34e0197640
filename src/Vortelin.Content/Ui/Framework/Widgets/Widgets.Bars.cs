/*
 * Builds the menu's navigation: the paged tab bar, the top bar and a smaller row of sliding tabs.
 * Each builder lays out its nodes first, then attaches a controller that receives references to
 * them, so handlers that call the controller are wired last. In the tab bar, the numeric value of
 * a TabType ties everything together: it picks the icon and caption, the button and the page, so
 * these orders must agree.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

public static partial class Widgets
{
    /// <summary>The strip at the bottom of the menu that the tabs cover.</summary>
    public const float TabBarHeight = 132;

    /// <summary>
    /// Length of both clips of a tab's animator.
    /// </summary>
    private const float TabSeconds = 0.25f;
    private const float TabLift = 12;
    private const float BadgeShift = 28;
    /// <summary>
    /// Scale of a highlighted icon: 72 becomes about 97.
    /// </summary>
    private const float TabGrowth = 1.35f;

    /// <summary>
    /// Indexed by the number of a TabType, so a tab added or moved there needs the same change
    /// here; a value beyond the end throws when its button is built.
    /// </summary>
    private static readonly (string Icon, string Key)[] MenuTabs =
    [
        ("Icons/Items/equipmentEgg2", "Tabs/Shop"),
        (UiIcon.Trophy, "Tabs/Events"),
        (UiIcon.Home, "Tabs/Home"),
        ("Icons/Items/battlePass", "Tabs/Missions"),
        ("Icons/Features/TreasureHunt", "Tabs/Treasure"),
    ];

    /// <summary>The menu's five pages, each as large as the screen, and the bar of tabs over their lower edge.</summary>
    /// <param name="pages">In the order of <see cref="TabType"/>.</param>
    public static TabbarPanelController TabBar(params PanelController[] pages)
    {
        // Each page sits in a clipped stack of its own, so that its content can't spill over a
        // neighbouring page.
        var pager = Pages([.. pages.Select(page => Stack(page.Fill()).Clipped())]).Fill();
        // GetValues sorts by value, which keeps the badge and icon lists below in page order.
        var buttons = Enum.GetValues<TabType>().Select(TabButton).ToList();
        // Starts without width, and stands 22 taller than the bar.
        var highlighter = Surface("Ui/Widgets/tab")
            .Size(0, TabBarHeight + 22)
            .At(Anchor.BottomLeft)
            .Named("Highlighter");
        // Later children lie over earlier ones: the highlighter covers the footer but stays behind
        // the icons.
        var bar = Stack(
                Surface("Ui/Kit/footer").Fill(),
                highlighter,
                Row(gap: 0, [.. buttons.Select(tab => tab.Button.Node)])
            )
            .Height(TabBarHeight)
            .Across(Anchor.Bottom);

        // The mask comes last so that, once shown, it covers both the pages and the bar.
        var tabBar = Stack(pager, bar, Blocker().Hidden().As(out var mask))
            .Fill()
            .Named("TabBar")
            .Attach(
                new TabbarPanelController
                {
                    tabButtons = buttons.ToDictionary(tab => tab.Button.tabType, tab => tab.Button),
                    tabItems = Enum.GetValues<TabType>().ToDictionary(tab => tab, tab => pages[(int)tab]),
                    badgeContainers = buttons.ConvertAll(tab => tab.BadgePlace),
                    iconTransforms = buttons.ConvertAll(tab => tab.Icon),
                    horizontalScrollSnap = pager,
                    preventTouchMask = mask,
                    tabHighlighter = highlighter.Rect,
                    bottomBar = bar.Rect,
                }
            );
        // Attached after the controller exists, because the swipe asks it for the current tab: a
        // step of 1 on tab 2 requests tab 3.
        pager.View.Viewport.Node.Attach(
            new PageSwipe(step => tabBar.OnScreenChangedByDragging((int)tabBar.currentTab + step))
        );
        return tabBar;
    }

    /// <summary>The bar across the top of the menu, with the perks hanging below its left end.</summary>
    public static TopBarController TopBar(
        Node avatar,
        Node perks,
        params (ItemInfo.ItemID Item, Node Counter)[] counters
    )
    {
        // The perks are the bar's children, so they move with it; their offset leaves a gap of 4
        // below its lower edge.
        var bar = Row(gap: 10, [Surface("Ui/Kit/header").Fill(), avatar, .. counters.Select(entry => entry.Counter)])
            .Padding(new Edges(14, 0, 14, 8))
            .Height(TopBarHeight)
            .Across(Anchor.Top)
            .With(perks.At(Anchor.TopLeft, 14, -TopBarHeight - 4))
            .Named("TopBar");
        // An item listed twice makes ToDictionary throw.
        return bar.Attach(
            new TopBarController
            {
                pnlAvatar = avatar,
                pnlPerk = perks,
                ResourceDics = counters.ToDictionary(),
            }
        );
    }

    /// <summary>A row of equally wide tabs, with a highlight that slides between them.</summary>
    public static UIUpgradeTabNavigation SlidingTabs(params string[] keys)
    {
        var buttons = keys.Select(key => Tappable(Text(key).Sized(28)).Grow().Named(key)).ToList();
        // Its height is the row's 84 less the padding of 6 above and below.
        var highlight = Surface("Ui/Kit/infoFace").Size(0, 72).At(Anchor.Left, 6);
        var tabs = Stack(
                Surface("Ui/Kit/inset").Fill(),
                highlight,
                Row(gap: 0, [.. buttons.Select(button => button.Node)]).Padding(6)
            )
            .Height(84)
            .Named("SlidingTabs")
            .Attach(new UIUpgradeTabNavigation { listButton = buttons, rectHightlight = highlight.Rect });
        // Every handler captures its own index, which follows the order of the keys.
        foreach (var (index, button) in buttons.Index())
            button.OnClick(() => tabs.ButtonTabOnClick(index)).ClickSound = "switchTab";
        return tabs;
    }

    private static (TabbarButtonController Button, Node Icon, Node BadgePlace) TabButton(TabType tab)
    {
        var (path, key) = MenuTabs[(int)tab];
        var icon = Icon(path, 72).On(Anchor.Center, 0, 14);
        var badgePlace = Stack().Size(72).On(Anchor.Center, 10, 16).Named("Badges");
        var content = Stack(icon, Caption(key).Across(Anchor.Bottom, y: 8));
        // The locked look: a grey icon at 40% opacity, set lower than the normal one, with a
        // padlock over it.
        var faded = Icon(path, 72).Tint(Color.White.SetAlpha(0.4f)).On(Anchor.Center, 0, 4);
        faded.GreyAmount = 1;
        var locked = Stack(faded, Icon(UiIcon.Lock, 46).On(Anchor.Center, 22, -20)).Hidden();

        // The name comes from the key's last part: "Tabs/Shop" gives "ShopTab".
        var button = Tappable(content, locked, badgePlace).Grow().Named(Path.GetFileName(key) + "Tab");
        button.ClickSound = null;
        // Normal has no tracks; Highlight enlarges and lifts the icon while the badges move
        // sideways.
        var animator = button
            .Node.Attach(new Animator())
            .Add(new Clip("Normal", TabSeconds))
            .Add(
                new Clip("Highlight", TabSeconds)
                    .Scale(icon, (0, 1), (TabSeconds, TabGrowth, Ease.OutBack))
                    .MoveY(icon, (0, 0), (TabSeconds, TabLift, Ease.OutBack))
                    .MoveX(badgePlace, (0, 0), (TabSeconds, BadgeShift, Ease.OutBack))
            );
        var controller = button.Node.Attach(
            new TabbarButtonController
            {
                tabType = tab,
                btn = button,
                content = content,
                lockObj = locked,
                anim = animator,
            }
        );
        return (controller, icon, badgePlace);
    }
}
