/*
 * Registers the starter pack offer as a menu screen and lays out its dialog. The menu gets a
 * template and a step that passes the offer's data to the hub's PrepareStarterPack. Build makes
 * the dialog with an empty row for tiles and hands that row to GuiStarterPack together with the
 * template for a tile. BuildTile makes one tile, whose tap goes to the tile's own controller.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The starter pack, under a picture of its mount.</summary>
public sealed class StarterPackScreen : IContentModule
{
    private const float TileSize = 134;

    private static readonly Template<GuiStarterPack> Template = new("StarterPack", Build);
    private static readonly Template<GuiStarterPackItem> Tile = new("StarterItem", BuildTile);

    public void Register() =>
        MenuContent.AddScreen<GuiStarterPackData>(
            UIKeys.StarterPack,
            Template,
            ScreenRule.Offer,
            (hub, data) => hub.PrepareStarterPack(data)
        );

    private static GuiStarterPack Build(Node node)
    {
        // Comes before the dialog because one call makes two pieces that end up apart: the price
        // goes near the foot, the badge on the corner of the picture.
        var price = OfferWidgets.SalePrice(Tone.Main, 140, out var badge);
        var box = Dialog(
                Heading().As(out var name),
                CloseButton().As(out var close),
                Stack(
                        Glow(560),
                        Rays(560),
                        Stack(Widgets.LivePicture(460, 420).On(Anchor.Center).As(out var mount)).Fill().Bobbing(),
                        badge.At(Anchor.TopRight)
                    )
                    .Height(420),
                Body(lines: 2).As(out var hint),
                Row(gap: 12).As(out var tiles),
                price,
                OfferWidgets.VipPoints().As(out var points)
            )
            .Gap(18);
        return Widgets.Modal(
            node.Hidden(),
            close,
            new GuiStarterPack
            {
                contentPanel = box,
                tileTemplate = Tile,
                itemContent = tiles,
                imgBrivel = mount,
                txtName = name,
                txtHint = hint,
                vipPoints = points,
                price = price,
            }
        );
    }

    private static GuiStarterPackItem BuildTile(Node node)
    {
        var frame = Cell(CellFrame.Plain, Icon().As(out var icon), Caption().Sized(26).As(out var count), TileSize);
        node.Add(Tappable(frame).As(out var button));
        var tile = node.Attach(
            new GuiStarterPackItem
            {
                imgIcon = icon,
                imgBorder = frame,
                txtValue = count,
            }
        );
        // Bound after Attach, since the handler is a method of the tile that Attach returns.
        button.Clicked += tile.OnClickMainBtn;
        return tile;
    }
}
