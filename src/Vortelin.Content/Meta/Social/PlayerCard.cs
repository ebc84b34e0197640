/*
 * Builds the dialog with a player's details: avatar, level, score, VIP and league icons, a mount
 * between two pets, and three pieces of equipment. The template creates empty widgets and gives
 * them to one controller, which is to fill them. Creature and Piece each return a smaller
 * controller for one item, and both rely on Slot for the stars and the level under the picture.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The card that opens when a row of a ranking is tapped.</summary>
public static class PlayerCard
{
    public static readonly Template<ViewPlayerInfoController> Template = new(
        "PlayerCard",
        node =>
        {
            var who = Row(
                gap: 16,
                LeagueRows.Avatar(96).As(out var avatar),
                Column(
                        gap: 0,
                        Text().Align(Anchor.Left).As(out var level),
                        Heading().Align(Anchor.Left).Tint(Palette.Gold).As(out var score)
                    )
                    .Grow(),
                Icon(size: 72).As(out var vip),
                Icon(size: 96).As(out var league)
            );
            // The middle creature is drawn at 270 and its neighbours at 140. The row below aligns
            // them at the bottom, so they stand on one line despite their sizes.
            var (left, mount, right) = (Creature(140), Creature(270), Creature(140));
            // The three pieces differ just in the hint icon, so their order here must match the
            // weapon, hat and jewel fields of the controller.
            var (weapon, hat, jewel) = (
                Piece(EquipmentViews.WeaponIcon),
                Piece(EquipmentViews.ClothesIcon),
                Piece(EquipmentViews.JewelryIcon)
            );
            var box = Dialog(
                Heading().As(out var name),
                CloseButton().As(out var close),
                who,
                Inset(Row(gap: 0, left, mount, right).Align(Anchor.Bottom)),
                Row(gap: 40, weapon, hat, jewel),
                Note().As(out var id)
            );
            // Modal gets the close button and the canvas order along with the controller, so no
            // click handler is added here.
            return Widgets.Modal(
                node,
                close,
                new ViewPlayerInfoController
                {
                    contentPanel = box,
                    vipLevelSprites = Tables.Load<VipUiInfo>("shop/vip-screens").vipLevelSprites,
                    avatar = avatar,
                    imgVipLevel = vip,
                    txtName = name,
                    txtLevel = level,
                    txtScore = score,
                    txtId = id,
                    imgLeagueCurrentSeason = league,
                    mountCtrl = mount,
                    leftPetCtrl = left,
                    rightPetCtrl = right,
                    weaponCtrl = weapon,
                    hatCtrl = hat,
                    jewelCtrl = jewel,
                },
                CanvasOrder.ScreenDialog
            );
        }
    );

    /// <summary>
    /// The fixed size around the icon keeps the slot's width the same whatever sprite is set later.
    /// </summary>
    private static ViewPlayerInfoPetController Creature(float size) =>
        Slot(Stack(Icon(size: size).As(out var icon)).Size(size, size), out var stars, out var level)
            .Attach(
                new ViewPlayerInfoPetController
                {
                    imageIcon = icon,
                    stars = stars,
                    txtLevel = level,
                }
            );

    /// <summary>
    /// Stacks the rays, the framed icon and the hint for an unfilled slot in one place. The rays
    /// and the hint go to the controller as separate nodes so that it can switch them.
    /// </summary>
    private static ViewPlayerInfoEquipmentController Piece(string slotIcon)
    {
        var (shine, empty) = (Rays(190), EquipmentViews.SlotHint(slotIcon, CellSize));
        return Slot(Stack(shine, Cell(CellFrame.Plain, Icon().As(out var icon)), empty), out var stars, out var level)
            .Attach(
                new ViewPlayerInfoEquipmentController
                {
                    imageIcon = icon,
                    stars = stars,
                    txtLevel = level,
                    defaultIcon = empty,
                    effect5Stars = shine,
                }
            );
    }

    /// <summary>
    /// Puts a row of stars and a level caption under any picture, and gives both out for the
    /// caller's controller. All the stars are created at once, so showing fewer means hiding some
    /// of them.
    /// </summary>
    private static Node Slot(Node picture, out Node[] stars, out Label level)
    {
        // The spread builds a real array here. A lazy query would create new icons each time it
        // was read, and the controller would then hold different stars from those in the row.
        stars = [.. Enumerable.Range(0, PetData.levelEvolutionMax).Select(_ => Icon(UiIcon.Star, 24).Node)];
        // The star row and the caption have fixed heights of 24 and 28, so slots stay level with
        // one another even when a caption is blank.
        return Column(gap: 2, picture, Row(gap: 0, stars).Height(24), Caption().Height(28).As(out level));
    }
}
