/*
 * Builds the pet book page: a detail card above a grid of pet kinds, both starting away from their
 * places at the AwayY of their own controllers. Register passes the Manager template to the menu,
 * and that manager holds the Screen template. BuildScreen makes the two panels and the title bar
 * and ties them to one screen controller. The grid makes its rows from the KindRow template, and
 * each row makes its cells with KindCell.
 */
using static Vortelin.Content.CollectionWidgets;
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The pet book: a card over a grid of every kind.</summary>
public sealed class PetBookScreen : IContentModule
{
    private static readonly Template<Vudidodu_Controller> Screen = new("PetBook", BuildScreen);
    private static readonly Template<VudidoduListRow_Controller> KindRow = new("KindRow", BuildRow);
    private static readonly Template<Vudidodu_Manager> Manager = new(
        "PetBookManager",
        node => node.Attach(new Vudidodu_Manager { canvas = Canvas(node), assetController = Screen })
    );

    public void Register() =>
        MenuContent.AddScreen(
            UIKeys.Vudidodu,
            Manager,
            (Vudidodu_Manager book, VudidoduUIData data) => book.StartShow(data),
            ScreenRule.Page
        );

    private static Vudidodu_Controller BuildScreen(Node node)
    {
        var (card, grid) = (KindCard(), KindGrid());
        node.Fill()
            .Add(
                Blocker(),
                Backdrop(Place.Meadow),
                card,
                grid,
                PetWidgets.TitleBar("PetScreen/Book", out var back, out var header)
            );
        var screen = node.Attach(
            new Vudidodu_Controller
            {
                header = header,
                btnClose = back,
                vudidoduDetailController = card,
                vudidoduListController = grid,
            }
        );
        back.Clicked += screen.OnClickButtonBack;
        return screen;
    }

    private static VudidoduDetail_Controller KindCard()
    {
        var avatar = Widgets.LivePicture(340, 340).On(Anchor.Center);
        // The controller's front sprite is read back from this card as spriteCardFont, so it
        // follows whatever surface is chosen here.
        var card = Surface("Ui/Kit/paper").With(Rays(250, Palette.Gold), avatar).Size(250, 270);
        var name = Row(
            gap: 10,
            Icon(size: 48).As(out var element),
            Heading().Align(Anchor.Left).Grow().As(out var title)
        );
        var words = Column(gap: 8, name, Body(lines: 6).Sized(26).Align(Anchor.TopLeft).As(out var description));
        var attack = PetWidgets.SkillCard(size: 96);
        var panel = Panel(Row(gap: 24, card, words.Grow()), attack)
            .Size(724, 452)
            .At(Anchor.Top, 0, -TopBarHeight - 112);

        // The panel keeps its resting place, 112 below the top bar, while the full-size slider
        // around it carries the AwayY offset. Bringing the slider to zero puts the card in place,
        // whatever the panel's own layout is.
        var slider = Stack(panel).Fill();
        slider.Rect.AnchoredPosition = new Vector2(0, VudidoduDetail_Controller.AwayY);
        return slider.Attach(
            new VudidoduDetail_Controller
            {
                viewObject = new()
                {
                    imagePetCard = card,
                    imagePetAvatar = avatar,
                    imagePetElemental = element,
                    textPetName = title,
                    textPetDescription = description,
                    attack = attack,
                },
                elementSprites = PetWidgets.ElementIcons,
                spriteCardFont = card.Sprite,
                spriteCardBack = Art("specialFace"),
            }
        );
    }

    private static VudidoduList_Controller KindGrid()
    {
        var count = NamedValue(MenuArt.Sheet + "paw", Text("PetScreen/Collected"), Text().Tint(Palette.Gold));
        var list = Widgets.LongList(KindRow).Fill();
        var sheet = PetWidgets.Sheet(690, count, Surface("Ui/Kit/inset").With(list).Grow());
        // Here the sheet itself carries the offset, with no slider around it, so its own anchored
        // position is what has to change to bring it in.
        sheet.Rect.AnchoredPosition = new Vector2(0, VudidoduList_Controller.AwayY);
        return sheet.Attach(
            new VudidoduList_Controller { scrollrectPetList = list, textCollectedAmount = count.textValue }
        );
    }

    private static VudidoduListRow_Controller BuildRow(Node node)
    {
        // The same cells go to the row's layout and to its controller, so the controller fills
        // exactly the cells that are on show.
        var cells = RowOf(KindCell);
        return PetWidgets.GridRowOf(node, cells).Attach(new VudidoduListRow_Controller { listItem_Controller = cells });
    }

    private static VudidoduListItem_Controller KindCell()
    {
        var (frame, selection) = (Cell(size: CellSide), Selection());
        var avatar = CellMarks.Picture(CellSide, hasFoot: false);
        // A tenth wider than the cell, so that the light reaches past the edge of the frame.
        var light = Glow(CellSide * 1.1f, Color.Hex("#d6ccff"));
        // The rim is derived from the frame, so the frame has to exist first. The selection comes
        // last, to lie over the picture and the rim.
        var button = PetWidgets.Socket(CellSide, frame, light, avatar, Widgets.RimOf(frame), selection).Named("Kind");
        // The cell's controller sits on the button's own node, so the tap area and the cell are
        // one object in the tree.
        var cell = button.Node.Attach(
            new VudidoduListItem_Controller
            {
                imagePetAvatar = avatar,
                imageItemFrame = frame,
                imageOutlineLight = light,
                imageItemSelect = selection,
            }
        );
        button.Clicked += cell.OnClickItem;
        return cell;
    }
}
