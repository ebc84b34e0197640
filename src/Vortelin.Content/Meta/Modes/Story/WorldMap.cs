/*
 * Builds the scrolling story map as one tall column, with a page of 1200 units for each stage laid
 * from the bottom up. Build reads the stage list from GameInformation, so that must be loaded
 * before the template is built. It makes the grounds, roads, landmarks and clouds itself, but for
 * maps, lockers, boxes and packs it makes only empty holders, and gives these to the controller
 * along with the WorldMapMarkers templates. Places come from WorldMapRoute, relative to a page,
 * and BottomOf turns them into heights in the column.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The road through the story. Each stage is a page, with a <see cref="WorldMapRoute"/> of its own.</summary>
internal static class WorldMap
{
    private const float PageWidth = Screen.Width;
    private const float PageHeight = 1200;

    /// <summary>The view reaches this far beyond the screen, so that markers come and go unseen.</summary>
    private const float Overhang = 110;
    /// <summary>
    /// Extra height above the last page. The column's height and the last stage's ground both use
    /// it, so that the land reaches the column's top.
    /// </summary>
    private const float Headroom = 260;
    private const float NameWidth = 270;
    private const int RoadSteps = 80;

    public static readonly Template<UIStoryMode_WorldMap_Controller> Template = new("WorldMap", Build);

    /// <summary>
    /// Read anew from the game's data on each use, while the built map keeps the number of stages
    /// it had when Build ran.
    /// </summary>
    private static List<StageMapStoryModeInfo> Stages => GameInformation.instance.mapStoryModeInfo.listStageInfo;

    private static UIStoryMode_WorldMap_Controller Build(Node node)
    {
        var stages = Enumerable.Range(0, Stages.Count).ToList();
        // A stage whose data and route disagree on the number of maps is only logged, and building
        // goes on with the route's number. The message counts stages from one.
        foreach (var stage in stages.Where(stage => Stages[stage].listMapInfo.Count != Route(stage).Maps.Length))
            Log.Missing($"{Route(stage).Maps.Length} maps, as the world map shows them, in stage", $"{stage + 1}");
        var grounds = stages.ConvertAll(Ground);
        var sights = stages.ConvertAll(Sights);
        // One bank more than there are stages: one at the foot of each page and one at the top of
        // the last. Three stages give four banks.
        var clouds = Enumerable.Range(0, Stages.Count + 1).Select(CloudBank);
        // One flat list, by stage and then by the route's order. With five maps to a route, the
        // third map of the second stage has index 7.
        var maps = stages.SelectMany(stage => Route(stage).Maps.Select(place => Holder(stage, place))).ToList();
        // The first stage has no locker, so locker 0 belongs to stage 1. A locker stands in the
        // middle of its page's lower edge, where the road enters. The slice needs at least one
        // stage and throws on an empty list.
        var lockers = stages[1..].ConvertAll(stage => Holder(stage, Vector2.Zero));
        var boxes = stages.ConvertAll(stage => Holder(stage, Route(stage).Box));
        var packs = stages.ConvertAll(stage => Holder(stage, Route(stage).Pack));
        var pin = Icon(WorldMapMarkers.Sheet + "pin").Size(74, 92).On(Anchor.Bottom).Hidden().Named("Indicator");

        // Made empty and filled later, because its banners follow the column's Rect, which exists
        // only once the column has been built with this node in it.
        var banners = new Node("Banners");
        var content = Column([
            .. grounds.Select(Page),
            banners.Fill(),
            .. clouds,
            .. sights.Select(Page),
            .. boxes,
            .. packs,
            .. lockers,
            .. maps,
            pin,
        ]);
        banners.Attach(
            new Beside(new TallBanners(content.Rect, isLeft => stages.SelectMany(stage => SightsBeside(stage, isLeft))))
        );
        var list = Scroller(rect => new ScrollView { Content = rect }, content, Axis.Vertical);
        // Two stages give 110 + 2 * 1200 + 260 = 2770.
        content.Height(Overhang + Stages.Count * PageHeight + Headroom);
        var storage = new Node("Storage").Hidden();
        var sides = new Node("Sides").Attach(new Beside(new SideFrame()));
        // The negative edges stretch the list by Overhang past the screen's top and bottom.
        // BottomOf adds the same amount, so the first page still starts at the screen's lower edge
        // when scrolled right down.
        node.Fill().Grouped(out var group).Add(list.Fill(new Edges(0, -Overhang, 0, -Overhang)), sides, storage);

        // The controller's lists go by position. In listBackgroundImage all grounds come before
        // all sights, so with N stages the pictures of stage i are at i and N + i.
        return node.Attach(
            new UIStoryMode_WorldMap_Controller
            {
                assetMapItem = WorldMapMarkers.MapItem,
                assetStageLocker = WorldMapMarkers.Locker,
                assetChapterBox = WorldMapMarkers.ChapterBox,
                assetChapterPack = WorldMapMarkers.ChapterPack,
                scrollRect = list,
                panelFreeStages = storage,
                canvasGroup = group,
                listBackgroundImage = [.. grounds, .. sights],
                listMapItemHolder = maps,
                listStageLockerHolder = lockers,
                listChapterBoxHolder = boxes,
                listChapterPackHolder = packs,
                imgIndicator = pin,
            }
        );
    }

    private static WorldMapRoute Route(int stage) => WorldMapRoute.Of(stage);

    /// <summary>
    /// Height of a page's lower edge in the column, with stages counted from zero: stage 2 starts
    /// at 110 + 2 * 1200 = 2510. The number of stages itself is also valid and gives the last
    /// page's top.
    /// </summary>
    private static float BottomOf(int stage) => Overhang + stage * PageHeight;

    /// <summary>
    /// A point without size, measured from the bottom middle of the column. The marker templates
    /// centre themselves on it.
    /// </summary>
    private static Node Holder(int stage, Vector2 place) =>
        new Node("Holder").Size(0).On(Anchor.Bottom, place.X, BottomOf(stage) + place.Y);

    /// <summary>
    /// Only the picture inside starts hidden. The page keeps its size and place, and the picture is
    /// what the controller receives.
    /// </summary>
    private static Node Page(Node picture, int stage) =>
        new Node("Page")
            .Size(PageWidth, PageHeight)
            .At(Anchor.Bottom, 0, BottomOf(stage))
            .With(picture.Fill().Hidden());

    private static Node CloudBank(int stage) =>
        Picture(WorldMapMarkers.Sheet + "clouds").GoingOn().Size(PageWidth, 190).On(Anchor.Bottom, 0, BottomOf(stage));

    /// <summary>In a wide window the land goes on with other sights to the left than to the right.</summary>
    private static IEnumerable<TallBanners.Thing> SightsBeside(int stage, bool isLeft)
    {
        const int rows = 3;
        const int columns = 4;
        var setting = Stages[stage].setting;
        // Takes the layer with the most drawings and drops repeats. The setting must have a layer
        // with at least one drawing, or the remainder below would divide by zero.
        var sights = LandLayer.Of(setting).MaxBy(layer => layer.drawings.Count)!.drawings.Distinct().ToList();
        // The right side starts just past the middle of the list. With 6 sights the left starts at
        // 0 and the right at 4.
        var first = isLeft ? 0 : sights.Count / 2 + 1;
        for (var column = 0; column < columns; column++)
        for (var row = 0; row < rows; row++)
        {
            // Counts up each column and wraps round. With 6 sights, column 1 and row 2 on the
            // right give (4 + 3 + 2) % 6 = 3.
            var sight = sights[(first + rows * column + row) % sights.Count];
            // Every other column is raised by 130, the odd ones on the left and the even ones on
            // the right. The highest sight is then at 270 + 640 + 130 = 1040, still within its
            // page.
            var isRaised = column % 2 == (isLeft ? 1 : 0);
            var x = 210 + 330 * column + 40 * (row % 2);
            var y = BottomOf(stage) + 270 + 320 * row + (isRaised ? 130 : 0);
            yield return new($"Lands/{setting}/{sight}", x, y, Width: 300);
        }
    }

    /// <summary>The stage's battle background, with its layers standing still.</summary>
    private static Node Ground(int stage)
    {
        var setting = Stages[stage].setting;
        var isLast = stage == Stages.Count - 1;
        // Negative margins let the first ground reach down through the overhang and the last one
        // up through the headroom. A single stage gets both.
        var margin = new Edges(Top: isLast ? -Headroom : 0, Bottom: stage == 0 ? -Overhang : 0);
        string[] layers = ["ground", setting == "Isles" ? "islands" : "scenery"];
        var pictures = layers.Select(layer => Surface($"Backgrounds/{setting}/{layer}").Fill(margin)).ToList();
        pictures[0].GoingOn();
        return Stack([.. pictures.Select(picture => picture.Node)]);
    }

    private static Node Sights(int stage)
    {
        var setting = Stages[stage].setting;
        var title = Column(
            gap: 0,
            Caption().Showing(Loc.Format("WorldMap/Chapter", stage + 1)).Tint(Palette.Gold),
            Text($"Dungeons/StageName_{stage + 1:00}").Sized(30)
        );
        var landmark = Stack(Icon($"WorldMap/Landmarks/{setting}").Size(330, 367).On(Anchor.Center).Bobbing(8, 2));
        var route = Route(stage);
        // An islet lies 42 below each map and the box, so a map at height 260 has its islet at
        // 218. The pack gets none.
        var islets = route.Maps.Append(route.Box).Select(place => Put(Islet(), place.MoveY(-42)));
        return Stack([
            Road(stage),
            Put(landmark.Size(0), route.Landmark),
            Put(Panel(title).Padding(14, 10).Width(NameWidth), route.Sign),
            .. islets,
        ]);

        Node Islet() => Icon($"WorldMap/Islets/{setting}").Size(176, 137);
        Node Put(Node element, Vector2 place) => element.On(Anchor.Bottom, place.X, place.Y);
    }

    private static Node Road(int stage)
    {
        var road = new Polyline
        {
            Sprite = Sprite.Load($"WorldMap/Roads/{Stages[stage].setting}") ?? Sprite.Band,
            Thickness = 44,
            TileLength = 48,
        };
        // The points are measured from the page's bottom middle, hence the node of no size below.
        // 80 steps give 81 points. On the last stage the road ends at the last map, elsewhere it
        // runs on to the upper edge to meet the next page's road.
        road.Points = Route(stage).Trace(PageHeight, endsHere: stage == Stages.Count - 1, RoadSteps);
        return new Node("Road").Attach(road).Size(0).On(Anchor.Bottom);
    }
}
