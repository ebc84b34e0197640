/*
 * Builds the popup for choosing a story stage: a strip of stage pictures with arrows and a name,
 * above the list of that stage's maps. The popup template calls Build for the strip, takes the
 * floor list from MapScreens, and gives both to the popup's controller. The strip has a single
 * glow, pin and padlock, which are shared by the stages and handed to the strip's controller
 * instead of being made for each item.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The strip of the story's stages, and a popup that holds it over the maps of the selected one.</summary>
public sealed class StageList : IContentModule
{
    private static readonly Vector2 ItemSize = new(352, 150);

    private static readonly Template<StageListPopup> Popup = new(
        "StageList",
        node =>
        {
            // The floor list fills its parent, so it is put in a stack 600 high below; without
            // that height it would have nothing to fill.
            var (list, maps) = (Build(), MapScreens.FloorList.Build());
            var box = Dialog(Heading("StageList/Title"), CloseButton().As(out var close), list, Stack(maps).Height(600))
                .Width(736);
            return Widgets.Modal(
                node,
                close,
                new StageListPopup
                {
                    contentPanel = box,
                    list = list,
                    mapList = maps,
                    assetMapDetails = MapScreens.Details,
                }
            );
        }
    );

    public void Register() => MenuContent.AddScreen(StageListPopup.ScreenKey, Popup);

    private static UIStageList_Controller Build()
    {
        // ToList builds each item once, so that the strip, the controller and the click handlers
        // all refer to the same objects. The order is that of the story's stage list, and the
        // index is the stage's position in it.
        var items = GameInformation.instance.mapStoryModeInfo.listStageInfo.Select((_, index) => Item(index)).ToList();
        var strip = Strip(280, [.. items.Select(item => item.Node)]);
        // The glow is 12 larger than an item in both directions, 364 by 162, and centred, so 6
        // shows on every side.
        var glow = Patch(Palette.Gold).Size(ItemSize.X + 12, ItemSize.Y + 12).On(Anchor.Center);
        var pin = Stack(Icon(WorldMapMarkers.Sheet + "pin").Size(62, 76).On(Anchor.Center).Bobbing(5, 0.2f))
            .On(Anchor.Top, 0, 10);
        var padlock = Lock();
        // The markers need a parent from the start and begin on the first stage. The stage list
        // must therefore not be empty, or reading items[0] throws.
        items[0].Node.Add(glow, pin, padlock);

        var list = Column(
                strip,
                Stack(
                        IconButton(UiIcon.Left).Named("Left").At(Anchor.Left).As(out var left),
                        Heading().Width(400).On(Anchor.Center).As(out var name),
                        IconButton(UiIcon.Right).Named("Right").At(Anchor.Right).As(out var right)
                    )
                    .Height(100)
            )
            .Attach(
                new UIStageList_Controller
                {
                    scrollRect = strip,
                    textStageName = name,
                    buttonLeft = left,
                    buttonRight = right,
                    lockController = padlock,
                    indicatorController = pin,
                    itemGlowController = glow,
                    listItem = items,
                }
            );
        left.Clicked += list.OnClickButtonLeft;
        right.Clicked += list.OnClickButtonRight;
        // The loop makes a new index for each pass, so every handler keeps the number of its own
        // stage. Require finds the button that Tappable put on the item's node.
        foreach (var (index, item) in items.Index())
            item.Node.Require<Button>().Clicked += () => list.OnClickStage(index);
        return list;
    }

    /// <summary>
    /// Names count from one and clicks from zero: the item called Stage1 reports index 0. The
    /// picture is left blank and handed to the item's controller.
    /// </summary>
    private static UIStageListItem_Controller Item(int index) =>
        Tappable(Icon().Size(ItemSize.X, ItemSize.Y).As(out var picture))
            .Node.Size(ItemSize.X, ItemSize.Y)
            .Named($"Stage{index + 1}")
            .Attach(new UIStageListItem_Controller { imageStageMap = picture });

    /// <summary>
    /// The canvas group covers the padlock and the star count together, so both can be faded by one
    /// value, while the icon is also passed alone.
    /// </summary>
    private static UIStageListLock_Controller Lock() =>
        Column(
                gap: 0,
                Stack(Icon(UiIcon.Lock, 72).On(Anchor.Center).As(out var padlock)).Size(72),
                Row(gap: 6, Icon(UiIcon.Star, 32), Text().Tint(Palette.Gold).As(out var stars))
            )
            .On(Anchor.Center)
            .Grouped(out var group)
            .Attach(
                new UIStageListLock_Controller
                {
                    textStarAmount = stars,
                    imageLock = padlock,
                    canvasGroup = group,
                }
            );
}
