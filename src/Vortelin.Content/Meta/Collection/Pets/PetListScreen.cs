/*
 * Builds the pet list page: two battle slots above a sheet whose tabs switch between the pets and
 * their shards. Register hands the Manager template to the menu, along with a step that prepares
 * the list data. BuildScreen makes the slots, the tabs and an empty holder, and the screen
 * controller gets the Pets and Shards templates to put in that holder. Shards in turn makes its
 * rows from ShardRow, and each row makes its cells with ShardCell.
 */
using static Vortelin.Content.CollectionWidgets;
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The list of pets, with its two battle slots and its shard tab.</summary>
public sealed class PetListScreen : IContentModule
{
    /// <summary>
    /// Lower than the 800 of PetDetailScreen, which has a constant of the same name; the two are
    /// not linked.
    /// </summary>
    private const float SheetHeight = 690;

    private static readonly Template<UIPetList_Controller> Screen = new("PetList", BuildScreen);
    private static readonly Template<PetShardRowController> ShardRow = new("ShardRow", BuildShardRow);
    private static readonly Template<PetShardListController> Shards = new("Shards", BuildShards);
    private static readonly Template<UIPetScrollViewController> Pets = new(
        "PetGrid",
        node => PetWidgets.PetGrid(node.Fill(), "PetScreen/NoPets")
    );
    private static readonly Template<UIPetList_Manager> Manager = new(
        "PetListManager",
        node => node.Attach(new UIPetList_Manager { canvas = Canvas(node), assetController = Screen })
    );

    public void Register() =>
        MenuContent.AddScreen(
            UIKeys.PetList,
            Manager,
            (UIPetList_Manager list, PetListUIData data) => list.StartShow(data),
            ScreenRule.Page,
            (hub, data) => hub.PreparePetList(data)
        );

    private static UIPetList_Controller BuildScreen(Node node)
    {
        // The slots are 340 wide, so with centres at -184 and 184 the left one ends at -14 and the
        // right one begins at 14. That leaves a gap of 28; a wider slot needs a larger offset.
        var left = Slot(UIPetListUsingListItem_Controller.Side.Left, -184);
        var right = Slot(UIPetListUsingListItem_Controller.Side.Right, 184);
        // The dimmer comes after the slots in their stack, so once shown it darkens both of them
        // but not the sheet, which is added to the screen later.
        var slots = Stack(left, right, Dimmer(0.6f).Hidden().As(out var dark)).Fill();
        var book = MenuArt.Tile(MenuArt.Sheet + "book", "PetScreen/Book", 84).At(Anchor.Right, -32, 4);
        var (petsTab, shardsTab) = (Tab("PetScreen/Tab", MenuArt.Sheet + "paw"), Tab("PetScreen/Shards", UiIcon.Star));
        var holder = Surface("Ui/Kit/inset").Grow();
        // The positive offset puts the guide above the top edge of the sheet. It stays hidden
        // until the controller, which gets it as textGuide, shows it.
        var guide = Text("PetScreen/ChangeGuide").Tint(Palette.Gold).Across(Anchor.Top, 42).Hidden();
        var sheet = PetWidgets.Sheet(SheetHeight, Tabs(petsTab, shardsTab), holder, guide);
        // The order runs from back to front. The backdrop has a wrapper with a group of its own,
        // so it can fade without taking the slots or the sheet with it.
        node.Fill()
            .Add(
                Blocker(),
                Stack(Backdrop(Place.Meadow)).Fill().Grouped(out var background),
                slots,
                PetWidgets.TitleBar("PetScreen/Title", out var back, out var header).With(book),
                sheet
            );

        var screen = node.Attach(
            new UIPetList_Controller
            {
                assetScrollviewController = Pets,
                assetPetShardListController = Shards,
                panelMain = sheet.Rect,
                scrollviewControllerHolder = holder,
                backgroundController = background,
                petUsingListController = slots.Attach(
                    new UIPetListUsingList_Controller { petUsingLeft = left, petUsingRight = right }
                ),
                buttonClose = back,
                header = header,
                tabPetList = petsTab,
                tabShard = shardsTab,
                imageDark = dark,
                textGuide = guide,
            }
        );
        back.Clicked += screen.OnClickButtonClose;
        book.Clicked += screen.OnClickButtonVudidodu;
        // The tabs come as a pair, so a switch in either direction changes this one, and a handler
        // on the shard tab would only repeat the call.
        petsTab.Changed += _ => screen.OnTabToggleValueChanged();
        return screen;
    }

    private static UIPetListUsingListItem_Controller Slot(UIPetListUsingListItem_Controller.Side side, float x)
    {
        var avatar = Widgets.LivePicture(264, 264).On(Anchor.Center);
        var shadow = Icon(MenuArt.Sheet + "shadow", 150).On(Anchor.Center, 0, -52);
        var name = Row(gap: 8, Icon(size: 40).As(out var element), Text().As(out var title));
        var rank = Row(gap: 8, Caption().As(out var level), Widgets.StarList(30).As(out var stars));
        // Holds what belongs to a filled slot. The mark of an empty slot is kept apart from it, so
        // the controller can show one or the other while the island beneath stays.
        var content = Stack(
                shadow,
                Stack(avatar).Size(0).On(Anchor.Center, 0, 1),
                Column(gap: 0, name, rank).Across(Anchor.Top)
            )
            .Fill();
        var emptyMark = Stack(Glow(220, Color.White.SetAlpha(0.4f)), Icon(UiIcon.Plus, 76)).On(Anchor.Center, 0, 14);
        // The island, the pet and the empty mark are parts of one button, so a tap on any of them
        // reaches OnClickView. The change and remove buttons are separate and lie over it.
        var view = Tappable(Icon(MenuArt.Sheet + "island", 300).On(Anchor.Center, 0, -92), content, emptyMark).Fill();
        var change = ChangingButton(Tone.Confirm, UiIcon.Plus).At(Anchor.Bottom).Named("Change");
        var remove = SmallButton(Tone.Info, "PetScreen/Remove").At(Anchor.Bottom).Named("Remove");
        // The controller gets this inner panel as panelMain, not the slot around it, so the panel
        // can move while the slot keeps its place on the screen.
        var panel = Stack(view.Named("View"), change, remove).Fill();

        var slot = Stack(panel)
            .Size(340, 420)
            .At(Anchor.Top, x, -TopBarHeight - 114)
            .Named($"{side}Slot")
            .Attach(
                new UIPetListUsingListItem_Controller
                {
                    side = side,
                    panelMain = panel.Rect,
                    content = content,
                    emptyMark = emptyMark,
                    imageAvatar = avatar,
                    imageShadow = shadow,
                    imageElement = element,
                    elementSprites = PetWidgets.ElementIcons,
                    textLevel = level,
                    textName = title,
                    groupStar = stars,
                    buttonChange = change,
                    spriteIconChange = Sprite.Load(UiIcon.Refresh),
                    spriteIconSelect = Sprite.Load(UiIcon.Plus),
                    buttonRemove = remove,
                }
            );
        view.Clicked += slot.OnClickView;
        // Change and remove run the same handler, and Clicked passes it nothing about which button
        // was tapped. A change to that handler therefore affects both.
        change.button.Clicked += slot.OnClickButonChange;
        remove.Clicked += slot.OnClickButonChange;
        return slot;
    }

    private static PetShardListController BuildShards(Node node)
    {
        var (list, note) = (Widgets.LongList(ShardRow).Fill(), PetWidgets.EmptyGridNote("PetScreen/NoShards"));
        // The list and the note for an empty list lie on the same node and in one group, so a fade
        // takes both, while emptyNote lets the controller treat the note by itself.
        return node.Fill()
            .With(list, note)
            .Grouped(out var group)
            .Attach(
                new PetShardListController
                {
                    scrollrectPetList = list,
                    canvasGroup = group,
                    emptyNote = note,
                }
            );
    }

    private static PetShardRowController BuildShardRow(Node node)
    {
        // The controller must get the very cells that were placed in the row; a second call of
        // RowOf would give it cells that nobody sees.
        var cells = RowOf(ShardCell);
        return PetWidgets.GridRowOf(node, cells).Attach(new PetShardRowController { listItem_Controller = cells });
    }

    private static PetShardRowItemController ShardCell()
    {
        var bar = Bar(Tone.Confirm, Caption().Sized(22).As(out var count), height: 32)
            .Width(CellSide * 0.7f)
            .At(Anchor.BottomRight, -6, 6);
        // Stretches the count over the bar that now holds it, so the bar's whole area lays it out
        // and not the length of its text.
        count.Fill();
        var avatar = CellMarks.Picture(CellSide);
        // Arguments are evaluated from left to right, so the first one sets the frame before RimOf
        // reads it. Moving the rim ahead of the cell would not compile.
        var content = Stack(Cell(size: CellSide).As(out var frame), avatar, Widgets.RimOf(frame), bar)
            .Fill()
            .Named("Shard");
        // The group is taken on the button, outside the content, so the controller can fade the
        // whole cell apart from what it does to the content.
        var button = PetWidgets.Socket(CellSide, content).Grouped(out var group);
        var cell = button.Node.Attach(
            new PetShardRowItemController
            {
                contentContainer = content,
                canvasGroup = group,
                imagePetAvatar = avatar,
                imageItemFrame = frame,
                shardProgressBar = bar,
                txtShardProgress = count,
            }
        );
        button.Clicked += cell.OnClickItem;
        return cell;
    }
}
