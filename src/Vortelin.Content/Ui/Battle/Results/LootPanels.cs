/*
 * Holds the templates for the cells a battle's loot can consist of, and builds the panels that use
 * them. Collected makes the result screen's own box and passes it to In, which turns a box into a
 * list by attaching a controller with all the templates. Other callers can use In directly with
 * their own box. Cell is the common factory: each kind of loot supplies only a picture and a
 * function that creates its controller.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The list of what a battle brought, and its cells.</summary>
internal static class LootPanels
{
    private const float LootCell = 124;
    private const float TwoRows = 290;

    /// <summary>
    /// The "nest full" tag is added to the icon's parent, which works because Cell has already
    /// placed the icon in its frame when it calls this function. Without a parent the tag would
    /// silently be left out.
    /// </summary>
    private static readonly Template<EggCollectedController> Egg = Cell<EggCollectedController>(
        "EggCell",
        "Menu/Home/nest",
        (icon, _) =>
        {
            var full = Tag(Tone.Danger, Caption("Result/NestFull").Sized(22)).On(Anchor.Bottom, 0, 18).Hidden();
            icon.Node.Parent?.Add(full);
            return new() { image = icon, panelQuantityInfo = full };
        }
    );

    private static readonly Template<GemCollectedController> Gems = Cell<GemCollectedController>(
        "GemCell",
        UiIcon.Diamond,
        (_, count) => new() { txtQuantity = count }
    );

    private static readonly Template<GoldCollectedController> Gold = Cell<GoldCollectedController>(
        "GoldCell",
        UiIcon.Gold,
        (_, count) => new() { txtQuantity = count }
    );

    private static readonly Template<ItemEventCollectedController> Fireflies = Cell<ItemEventCollectedController>(
        "FireflyCell",
        GiftBoxes.Art + "firefly",
        (_, count) => new() { txtQuantity = count }
    );

    /// <summary>
    /// No picture is set here; the controller receives the icon as well as the count, so it can
    /// choose the picture itself.
    /// </summary>
    private static readonly Template<ItemTokenCollectedController> Tokens = Cell<ItemTokenCollectedController>(
        "TokenCell",
        null,
        (icon, count) => new() { icon = icon, txtQuantity = count }
    );

    private static readonly Template<AdditionalChestCollectedController> Chest =
        Cell<AdditionalChestCollectedController>(
            "ChestCell",
            GiftBoxes.Chest,
            (icon, _) =>
            {
                icon.Throbbing();
                return new();
            },
            CellFrame.Legendary
        );

    private static readonly Template FirstWinMark = Mark("Result/FirstWin");
    private static readonly Template PrizeMark = Mark("Result/Prize");

    /// <summary>The result's own list, which takes a second row only when it needs one.</summary>
    public static PanelItemCollectedController Collected()
    {
        // Five cells fit in a row: 5 × 124 + 4 × 12 = 668, while six need 804 and the box is 736
        // wide. The minimum height keeps room for one row even when the list is empty.
        var cells = Flow(new Vector2(LootCell), 12).Padding(0, 6).MinSize(height: LootCell).Align(Anchor.Center);
        var list = List(cells);
        // The list grows with its content up to 292. Two rows take 124 + 12 + 124 = 260 and fit,
        // three would take 396 and have to scroll.
        list.Node.Attach(new ListHeightFitter { list = list, maxHeight = TwoRows + 2 });
        var box = Panel(list).Padding(new Edges(8, 24, 8, 10)).Width(736);
        box.Add(Tag(Tone.Info, Caption("Result/Collected")).On(Anchor.Top));
        var panel = In(box, cells);
        // Only this panel has a list to scroll; In can't set it, because it knows just the box and
        // the content.
        panel.list = list;
        return panel;
    }

    /// <summary>Makes a box a list of collected things, whose cells go into <paramref name="content"/>.</summary>
    public static PanelItemCollectedController In(Node box, Node content, float cellSize = LootCell)
    {
        var empty = Body("Result/NothingCollected").Fill(40);
        return box.With(empty)
            .Attach(
                new PanelItemCollectedController
                {
                    eggCollectedPrefab = Egg,
                    gemCollectedPrefab = Gems,
                    goldCollectedPrefab = Gold,
                    itemEventCollectedPrefab = Fireflies,
                    tokenCollectedPrefab = Tokens,
                    additionChestPrefab = Chest,
                    additionalRewardCellPrefab = Widgets.RewardCells(cellSize),
                    firstWinMarkPrefab = FirstWinMark,
                    prizeMarkPrefab = PrizeMark,
                    content = content,
                    panelTextEmpty = empty,
                }
            );
    }

    private static Template Mark(string key) =>
        new(
            "RewardMark",
            node =>
                node.Fill().Add(Tag(Tone.Danger, Caption(key).Sized(22)).Padding(8, 0).Height(32).On(Anchor.Top, 0, -6))
        );

    /// <summary>
    /// The controller is created from the icon and count after they are placed, then attached to
    /// the cell's node, and only then can the button be connected to its OnClick. The function runs
    /// anew for each cell, so no two cells share an icon or label.
    /// </summary>
    private static Template<T> Cell<T>(
        string name,
        string? picture,
        Func<Image, Label, T> create,
        CellFrame frame = CellFrame.Plain
    )
        where T : CollectedCellController =>
        new(
            name,
            node =>
            {
                var (icon, count) = (Icon(picture), Caption(lines: 2));
                var button = Tappable(Kit.Cell(frame, icon, count, LootCell)).Size(LootCell);
                var cell = node.With(button).Attach(create(icon, count));
                button.Clicked += cell.OnClick;
                return cell;
            }
        );
}
