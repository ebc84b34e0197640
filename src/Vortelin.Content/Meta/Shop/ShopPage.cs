/*
 * Builds the shop tab from sections that other modules register through AddSection under a path
 * made from their tab id. When the page is built, it goes through Shelves in order, looks up each
 * path, and adds a section and a toggle for each one found. A section registered after that is not
 * picked up, and one whose id is missing from Shelves never shows. Stall gives sections their
 * common look.
 */
using static Vortelin.Content.Kit;
using static Vortelin.Game.ShopPanelController;

namespace Vortelin.Content;

/// <summary>The shop tab. It lists the sections that have entered themselves with <see cref="AddSection"/>.</summary>
public sealed class ShopPage : IContentModule
{
    public const string Art = "Shop/Stall/";

    private const float SectionGap = 34;

    /// <summary>The sections from top to bottom, with the icons of their toggles.</summary>
    private static readonly (ShopTabId Id, string Icon)[] Shelves =
    [
        (ShopTabId.Daily, "Icons/Features/dailyOffer"),
        (ShopTabId.Gacha, "Icons/Items/petEgg2"),
        (ShopTabId.ChapterPack, "Icons/Features/ChapterPack"),
        (ShopTabId.Diamond, UiIcon.Diamond),
        (ShopTabId.Gold, UiIcon.Gold),
        (ShopTabId.Decoration, "Ui/Frames/Gold"),
    ];

    private static readonly Template<ShopPanelController> Page = new("Shop", Build);

    public void Register() => MenuContent.AddTab(TabType.SHOP, Page);

    /// <summary>
    /// Only stores the template; the section itself is built along with the page. The order of
    /// these calls doesn't affect the order on the page, which Shelves alone decides.
    /// </summary>
    public static void AddSection(ShopTabId id, ITemplate<ShopTabController> section) =>
        Catalog.Register(PathOf(id), section);

    /// <summary>A section's look: a column of its wares under an awning with its title.</summary>
    /// <param name="palette">The colour of the awning's stripes.</param>
    public static Node Stall(string titleKey, string palette, params Node[] wares)
    {
        var awning = Surface($"{Art}awning?palette={palette}")
            .Height(104)
            .With(Heading(titleKey).Across(Anchor.Center, y: 10, margin: 190));
        return Column(gap: 14, [awning, .. wares]);
    }

    /// <summary>
    /// AddSection and Build both go through here, so that they agree on the key. Daily, for
    /// example, gives "Shop/Sections/Daily".
    /// </summary>
    private static string PathOf(ShopTabId id) => $"Shop/Sections/{id}";

    private static ShopPanelController Build(Node node)
    {
        var list = List();
        // The bar of toggles lies over the top of the list and is JumpMargin high, so the first
        // section has to start below it, here with 10 to spare.
        list.Content.Node.Gap(SectionGap).Padding(new Edges(18, JumpMargin + 10, 18, 40));
        var notice = RemoveAdsNotice().Hidden();
        var (sections, toggles) = (new List<ShopTabController>(), new List<Toggle>());
        foreach (var (id, icon) in Shelves)
        {
            // An id without a registered template yields null and is skipped along with its
            // toggle. Both lists therefore stay in step: if Gacha were missing, index 1 would be
            // ChapterPack in each. Sections start hidden.
            if (Catalog.Find<ITemplate<ShopTabController>>(PathOf(id))?.Build().Hidden() is { } section)
            {
                section.id = id;
                sections.Add(section);
                toggles.Add(ShelfToggle(id, icon));
                list.Content.Node.Add(section);
            }
            // Stands outside the check above, so the notice gets its place after the diamonds even
            // when no diamond section is registered.
            if (id == ShopTabId.Diamond)
                list.Content.Node.Add(notice);
        }

        var bar = Surface("Ui/Kit/header")
            .Height(JumpMargin)
            .Across(Anchor.Top)
            .With(Tabs([.. toggles]).Fill(new Edges(14, 6, 14, 16)));
        var loading = Icon(UiIcon.Refresh, 96).At(Anchor.Center).Hidden();
        loading.Node.Attach(new RotateSelf { speed = 360 });
        // The list comes first in the stack so that the bar and the loading icon lie over it. The
        // margins keep all three clear of the top bar and the tab bar.
        node.Add(
            Backdrop(Place.Shop),
            Stack(list, bar, loading).Fill(new Edges(Top: TopBarHeight, Bottom: Widgets.TabBarHeight))
        );

        var panel = node.Attach(
            new ShopPanelController
            {
                controllers = sections,
                toggles = toggles,
                _scrollRectComponent = list,
                loadingAnimation = loading,
                removeAdsNotice = notice,
            }
        );
        notice.Clicked += panel.OnClickButtonRemoveAdsInfo;
        return panel;
    }

    /// <summary>
    /// The tab gets no caption key of its own because icon and caption are placed by hand, one
    /// above the other. The caption's key comes from the id: Gold reads "Shop/ShelfGold", so a new
    /// shelf needs a text under such a key.
    /// </summary>
    private static Toggle ShelfToggle(ShopTabId id, string icon) =>
        Tab(key: null)
            .With(
                Icon(icon, 42).On(Anchor.Center, 0, 12),
                Caption($"Shop/Shelf{id}").Sized(22).Across(Anchor.Bottom, 2)
            )
            .Named($"{id}Shelf");

    private static Button RemoveAdsNotice() =>
        Tappable(Inset(Row(gap: 12, Icon(UiIcon.Info, 40), Caption("UI/purchaseWillRemoveAds"))))
            .Named("RemoveAdsNotice");
}
