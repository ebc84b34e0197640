/*
 * Builds the views of a reward item and of a mount, and a panel of boosts with a buy button. Each
 * method lays out its nodes, catches the parts that change at run time with As, and hands them to
 * the controller that it returns. The panel starts with an empty row and gives its controller the
 * ConsumableCell template, whose cells BuildConsumable fills in.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

public static partial class Widgets
{
    private static readonly Template<ConsumableItemUIController> ConsumableCell = new("Consumable", BuildConsumable);

    /// <summary>An item's cell with its quantity on a tag, over a description.</summary>
    public static RewardItemView ItemView()
    {
        var cell = Cell(CellFrame.Plain, Icon().As(out var icon))
            .With(Tag(Tone.Info, Caption().As(out var quantity)).On(Anchor.Bottom));
        return Column(gap: 26, cell, Note(lines: 2).As(out var description))
            .Width(180)
            .Named("ItemView")
            .Attach(
                new RewardItemView
                {
                    itemIcon = icon,
                    border = cell,
                    quantityText = quantity,
                    descriptionText = description,
                    listImgChangeColor = [cell, icon],
                }
            );
    }

    /// <summary>The mount of a soulstone, in its element's frame and with the stars that it starts with.</summary>
    public static ShipRewardItemView MountView()
    {
        const float size = 150;
        var cell = Cell(size: size);
        // The order sets what lies on top: the rim and the stars come after the face, so they are
        // drawn over it. An inset of 10 a side leaves the face 130 of the 150.
        cell.Node.Add(
            Picture().Wide().Fill(10).As(out var face),
            RimOf(cell),
            CellMarks.StarList(size).As(out var stars)
        );
        return cell.Named("MountView")
            .Node.Attach(
                new ShipRewardItemView
                {
                    itemIcon = face,
                    border = cell,
                    starsController = stars,
                }
            );
    }

    /// <summary>A row of boosts over the description and the price of the one in focus.</summary>
    public static PanelConsumableItemUIController Consumables()
    {
        // No key is passed, so the button has no caption, and PriceButton sizes the icon to 1.4
        // times the price's font size. The icon has no picture yet; the controller gets the gold
        // and diamond sprites for it below.
        var buy = PriceButton(Tone.Confirm, Icon().As(out var currency), Text().As(out var price)).Named("Buy");
        return Panel(
                Inset(Row().As(out var cells)),
                Row(Body(lines: 3).Align(Anchor.Left).Grow().As(out var description), buy)
            )
            .Named("Consumables")
            .Attach(
                new PanelConsumableItemUIController
                {
                    consumableItemPrefab = ConsumableCell,
                    contentOfListItem = cells,
                    txtItemDescription = description,
                    txtPrice = price,
                    imgCurrency = currency,
                    imgGold = Sprite.Load(UiIcon.Gold),
                    imgDiamond = Sprite.Load(UiIcon.Diamond),
                    btnBuy = buy,
                }
            );
    }

    private static ConsumableItemUIController BuildConsumable(Node node)
    {
        var focus = Selection().Hidden();
        // The frame shrinks from 1.25 times its size to its normal size within 0.2 seconds.
        focus
            .Node.Attach(new Animator())
            .Add(new Clip("Appear", 0.2f).Scale(focus, (0, 1.25f), (0.2f, 1, Ease.OutCubic)));
        // Focus follows the cell so that it is drawn over it, and both shrink together when
        // pressed. The button's look greys a group of its own on the body, apart from the one on
        // the outer node that the controller receives.
        var button = Tappable(Cell(CellFrame.Plain, Icon().As(out var icon), Caption().As(out var quantity)), focus)
            .Named("Boost");
        var cell = node.With(button)
            .Grouped(out var group)
            .Attach(
                new ConsumableItemUIController
                {
                    imgIcon = icon,
                    imgFocus = focus,
                    txtQuantity = quantity,
                    myCanvasGroup = group,
                }
            );
        // This has to wait until the controller exists, since it handles the click.
        button.Clicked += cell.CallEventOnTouch;
        return cell;
    }
}
