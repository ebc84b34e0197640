/*
 * Builds the equipment part of the mount screen out of one shared cell. PieceCell makes the cell
 * with all its marks, and the worn slots, the bag's rows, the dialog and the upgrade sheet wrap
 * it, each with its own controller and click handler. Bag and Detail are templates whose Build
 * methods run per node: they make the children, attach a controller that holds references to them,
 * and only then subscribe its methods to the buttons. A cell starts without a piece and is filled
 * later by its controller.
 */
using static Vortelin.Content.CollectionWidgets;
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>Equipment on the mount screen: its cell, the worn slots, the bag and the dialog of one piece.</summary>
internal static class EquipmentViews
{
    /// <summary>The secondary stats of a legendary piece.</summary>
    public const int MostSubstats = 4;

    /// <summary>
    /// The height of the dialog's lower edge relative to its anchor, since BuildDetail puts the
    /// pivot at the bottom.
    /// </summary>
    private const float DetailBottom = -320;

    /// <summary>
    /// The three paths serve twice: as the kind mark on a piece and as the hint in an empty worn
    /// slot. Sharing them keeps the two pictures the same.
    /// </summary>
    public const string WeaponIcon = "Icons/Gear/weapon";
    public const string ClothesIcon = "Icons/Gear/clothes";
    public const string JewelryIcon = "Icons/Gear/jewelry";

    /// <summary>
    /// The row template that BuildBag gives to the long list; it is set before Bag, in the order of
    /// the text.
    /// </summary>
    private static readonly Template<UIMountDetailEquipmentListScrollviewRow_Controller> BagRow = new(
        "Row",
        BuildBagRow
    );

    public static readonly Template<UIMountDetailEquipmentList_Controller> Bag = new("Bag", BuildBag);

    public static readonly Template<UIMountDetailEquipmentDetail_Controller> Detail = new(
        "EquipmentDetail",
        BuildDetail
    );

    /// <summary>
    /// Makes a square cell with each mark scaled from the one size. The result is the controller;
    /// its button has no handler yet, so each user subscribes its own, or none for a showpiece.
    /// </summary>
    public static EquipmentCell PieceCell(float size)
    {
        // The order is the order of the layers: the frame lies at the bottom, the picture on it,
        // and the marks and twinkles above. Moving the frame further down the list would cover
        // what stands before it.
        var button = Tappable(
                Cell(size: size).As(out var frame),
                CellMarks.Picture(size).As(out var icon),
                CellMarks.Foot(size).As(out var foot),
                CellMarks.Kind(size).As(out var kind),
                CellMarks.New(size).As(out var isNew),
                CellMarks.Level(size).As(out var level),
                CellMarks.Stars(size, out var stars),
                Widgets.Particles(size, Emitters.Twinkles(Color.White, perSecond: 4)).As(out var twinkles)
            )
            .Size(size)
            .Named("Piece")
            .Grouped(out var group);
        // The cell carries the sprites it may need, a plain frame for no piece, the frames by
        // rarity and a picture for each of the three item types, so it can change its look without
        // loading anything itself.
        var cell = button.Node.Attach(
            new EquipmentCell
            {
                button = button,
                canvasGroup = group,
                imageFrame = frame,
                imageIcon = icon,
                imageFoot = foot,
                imageType = kind,
                imageNew = isNew,
                textLevel = level,
                stars = stars,
                effect5Stars = twinkles,
                emptyFrame = CellSprite(CellFrame.Plain),
                rarityFrames = CellSprites(),
                typeSprites = new Dictionary<ItemType, Sprite?>
                {
                    [ItemType.Weapon] = Sprite.Load(WeaponIcon),
                    [ItemType.Clothes] = Sprite.Load(ClothesIcon),
                    [ItemType.Jewelry] = Sprite.Load(JewelryIcon),
                },
            }
        );
        // Puts the cell in its empty state before anyone gets it, so that no mark shows before a
        // piece is set.
        cell.Show(null);
        return cell;
    }

    /// <summary>A cell that is only looked at.</summary>
    public static Node Showpiece(float size, out EquipmentCell cell)
    {
        // The glow is 1.8 times the cell, about 302 behind a cell of 168, so it shows as a rim
        // around it. The cell is assigned inside the call because it is both a child here and the
        // out value.
        var picture = Stack(Glow(size * 1.8f, Palette.Sky.SetAlpha(0.6f)), cell = PieceCell(size))
            .Hug()
            .Grouped(out var group);
        // The cell is built on a tappable button; the group around it switches the pointer off for
        // the whole picture.
        group.BlocksPointer = false;
        return picture;
    }

    /// <summary>Shows what belongs in an empty slot.</summary>
    public static Image SlotHint(string icon, float slotSize) =>
        Icon(icon, slotSize * 0.6f).Tint(Color.White.SetAlpha(0.4f)).On(Anchor.Center);

    /// <summary>
    /// Comes hidden; the controller of the grid that it covers must show it.
    /// </summary>
    public static Node EmptyGridNote(string key) => NoteOverGrid(key, "Icons/Missions/gear");

    public static UIMountDetailEquipmentUsingList_Controller WornSlots()
    {
        // The names label the nodes, while the icons follow the item types: the amulet slot hints
        // at clothes and the ring slot at jewelry.
        var (weapon, amulet, ring) = (
            WornSlot("Weapon", WeaponIcon),
            WornSlot("Amulet", ClothesIcon),
            WornSlot("Ring", JewelryIcon)
        );
        var row = Row(gap: 22, weapon, amulet, ring).Named("Worn").Grouped(out var group);
        // The row is invisible when built. Its controller holds the group and has to raise the
        // alpha before the slots are seen.
        group.Alpha = 0;
        return row.Attach(
            new UIMountDetailEquipmentUsingList_Controller
            {
                weapon = weapon,
                amulet = amulet,
                ring = ring,
                canvasGroup = group,
            }
        );
    }

    private static UIMountDetailEquipmentUsingListItem_Controller WornSlot(string name, string icon)
    {
        const float size = 104;
        // The cell and its hint share an inner group, while the frame of the slot stays outside
        // it. Fading the content therefore leaves an empty frame in place instead of a hole in the
        // row. The hint is 0.6 of the slot, about 62 of 104.
        var cell = PieceCell(size);
        var hint = SlotHint(icon, size);
        var slot = Stack(Cell(size: size), Stack(cell, hint).Grouped(out var content))
            .Named(name)
            .Attach(
                new UIMountDetailEquipmentUsingListItem_Controller
                {
                    viewObject = cell,
                    imageType = hint,
                    canvasGroupContent = content,
                }
            );
        cell.button.Clicked += slot.OnClick;
        return slot;
    }

    private static UIMountDetailEquipmentList_Controller BuildBag(Node node)
    {
        var (list, note) = (Widgets.LongList(BagRow).Fill(), EmptyGridNote("MountPetDetail/NoEquipment"));
        // The grid has a group of its own inside the group of the whole bag, so the scroll view's
        // controller and the bag's controller can each set an opacity without overwriting the
        // other's.
        var grid = Stack(list, note).Fill().Grouped(out var gridGroup);
        return node.Fill()
            .With(grid)
            .Grouped(out var group)
            .Attach(
                new UIMountDetailEquipmentList_Controller
                {
                    canvasGroup = group,
                    equipmentList = grid.Attach(
                        new UIMountDetailEquipmentListScrollviewController
                        {
                            scrollViewOptimizer = list,
                            canvasGroup = gridGroup,
                            noteEmpty = note,
                        }
                    ),
                }
            );
    }

    private static UIMountDetailEquipmentListScrollviewRow_Controller BuildBagRow(Node node)
    {
        // Each row has a counter, because all rows come from one template. It stands first, which
        // makes a row one node longer than CellsPerRow, and it is kept out of listItemController,
        // so index 0 there is still a cell for a piece.
        var counter = ExpandButton(view => new UIMountDetailEquipmentListScrollviewRowItem_Expand_Controller(view));
        var cells = RowOf(BagCell);
        return node.With(CellRow([counter, .. cells]))
            .Height(CellSide)
            .Attach(
                new UIMountDetailEquipmentListScrollviewRow_Controller
                {
                    listItemController = cells,
                    expandButtonController = counter,
                }
            );
    }

    /// <summary>
    /// Called once per cell by RowOf, so each has its own controller, which sits on the cell's node
    /// and takes its clicks.
    /// </summary>
    private static UIMountDetailEquipmentListScrollviewRowItem_Controller BagCell()
    {
        var cell = PieceCell(CellSide);
        var item = cell.Node.Attach(new UIMountDetailEquipmentListScrollviewRowItem_Controller { viewObject = cell });
        cell.button.Clicked += item.OnClick;
        return item;
    }

    private static UIMountDetailEquipmentDetail_Controller BuildDetail(Node node)
    {
        var picture = Showpiece(168, out var cell);
        // Collected into an array because the labels are used twice, inside the lines and in the
        // controller; a lazy query would give each its own labels.
        Label[] substats =
        [
            .. Enumerable.Range(0, MostSubstats).Select(_ => Body(lines: 2).Sized(25).Align(Anchor.Left).Grow()),
        ];
        // Line i wraps label i, dot and frame included. A piece with fewer than four secondary
        // stats can so have the spare lines hidden whole, by the same index as their texts.
        Node[] lines = [.. substats.Select(text => Inset(Row(gap: 10, Dot(isLit: true), text)).Padding(16, 10))];
        var heading = Caption("MountPetDetail/SecondaryStats").Tint(Palette.Muted).Align(Anchor.Left);
        var primary = Text(lines: 3).Tint(Palette.Gold).Align(Anchor.Left);
        var sell = PriceButton(
                Tone.Danger,
                Icon(UiIcon.Gold),
                Text().Sized(26).As(out var price),
                "MountPetDetail/SellEquipment"
            )
            .MinSize(0, 100)
            .Width(170)
            .Named("Sell");
        var upgrade = SmallButton(Tone.Info, "MountPetDetail/Upgrade").Size(190, 100).Named("Upgrade");
        // Equip and unequip are equal in size, so the row is as wide with either one: 170 + 190 +
        // 200 and two gaps of 12 make 584.
        var equip = SmallButton(Tone.Confirm, "MountPetDetail/PutOn").Size(200, 100).Named("Equip");
        var unequip = SmallButton(Tone.Quiet, "MountPetDetail/TakeOff").Size(200, 100).Named("Unequip");
        var dialog = Dialog(
            Heading().As(out var name),
            CloseButton().As(out var close),
            Row(gap: 24, picture, primary.Grow()),
            Column(gap: 8, [heading, .. lines]),
            Row(gap: 12, sell, upgrade, equip, unequip)
        );
        // It grows upwards, so that its buttons stay where they were for the last piece.
        (dialog.Rect.Pivot, dialog.Rect.AnchoredPosition) = (Anchor.Bottom, new Vector2(0, DetailBottom));
        // The tap area lies over the dimmer and under the dialog, so it catches taps beside the
        // dialog and not those on it.
        var detail = node.Fill()
            .With(Dimmer().As(out var dimmer), TapArea().As(out var beside), dialog)
            .Attach(
                new UIMountDetailEquipmentDetail_Controller
                {
                    cell = cell,
                    txtName = name,
                    txtPrimaryStat = primary,
                    txtSecondaryStat = heading,
                    txtSubstats = substats,
                    substatContainers = lines,
                    btnEquip = equip,
                    btnUnEquip = unequip,
                    buttonUpgrade = upgrade,
                    txtSellPrice = price,
                    contentPanel = dialog,
                    backgroundImg = dimmer,
                    buttonBack = close,
                }
            );
        close.Clicked += detail.OnClickedButtonBack;
        // A tap beside the dialog does the same as the close button.
        beside.Clicked += detail.OnClickedButtonBack;
        sell.Clicked += detail.OnClickButtonSell;
        upgrade.Clicked += detail.OnClickButtonUpgrade;
        // When upgrading is not possible, the tap goes to a separate handler instead of being
        // lost.
        upgrade.Refused += detail.OnClickButtonUpgradeDisabled;
        equip.Clicked += detail.OnClickButtonEquip;
        unequip.Clicked += detail.OnClickButtonUnequip;
        return detail;
    }
}
