/*
 * Lays out the offer of two consumables before a battle, with the player's gold and diamonds
 * between them at the bottom. Offer makes a cell for each item through Cell, places the two cells,
 * and gives the same list to the panel controller. Each cell wires its own button to its own
 * controller, so the panel needs no click handling here.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The consumables that may be taken into a battle, on both sides of the waiting mount.</summary>
internal static class HudConsumables
{
    private const float SideMargin = 12;
    /// <summary>
    /// Lifts both cells above the row of counters, which sits 8 units from the bottom.
    /// </summary>
    private const float AboveCounters = 70;

    public static ConsumableItemPanelInGameController Offer(SpriteRenderer shadow)
    {
        // The order decides the side: the first cell goes to the left and the second to the right.
        // A further entry would reach the controller through items but would also need a place in
        // the stack below.
        List<ConsumableItemInGameController> cells =
        [
            Cell(ConsumableItemInfo.Type.SpecialSkillPotion, ItemInfo.ItemID.ConsumableSpecialSkill),
            Cell(ConsumableItemInfo.Type.RiroravuExpBoost, ItemInfo.ItemID.ConsumableX2Exp),
        ];
        return Stack(
                cells[0].Node.At(Anchor.BottomLeft, SideMargin, AboveCounters),
                cells[1].Node.At(Anchor.BottomRight, -SideMargin, AboveCounters),
                Row(
                        gap: 30,
                        Counter(UiIcon.Gold, Text().As(out var gold)),
                        Counter(UiIcon.Diamond, Text().As(out var diamonds))
                    )
                    .At(Anchor.Bottom, 0, 8)
            )
            .Fill()
            .Named("Consumables")
            .Grouped(out var group)
            .Attach(
                new ConsumableItemPanelInGameController
                {
                    myCanvasGroup = group,
                    myShadow = shadow,
                    items = cells,
                    txtGoldInfo = gold,
                    txtDiamondInfo = diamonds,
                }
            );
    }

    /// <summary>
    /// The type tells the controller what it offers, while the item only picks the name and the
    /// icon. Nothing checks that the two belong together, so the caller must pair them rightly.
    /// </summary>
    private static ConsumableItemInGameController Cell(ConsumableItemInfo.Type type, ItemInfo.ItemID item)
    {
        var note = new ShowPopUpIfButtonIsDisable { message = "Hud/NoPetCanLearn", textType = TextType.LocalizedTerm };
        // Kit.Cell has to be spelled out inside, because the method of the same name in this class
        // would be found before the imported one.
        var cell = Panel(
                Caption($"Item/{item}_Name"),
                Kit.Cell(CellFrame.Magical, Icon($"Icons/Items/{item}"), Text().As(out var count), size: 110)
                    .With(Icon(UiIcon.Check, 56).On(Anchor.TopRight, -10, -10).As(out var tick)),
                SmallButton(Tone.Info, Text().Sized(26).As(out var action)).Named("Use").As(out var button)
            )
            .Padding(14, 14)
            .Gap(8)
            .Width(196)
            .Attach(
                new ConsumableItemInGameController
                {
                    myType = type,
                    btnBuy = button,
                    imageButton = button.Image ?? throw new InvalidOperationException("The button has no face."),
                    imageSelected = tick,
                    textUse = action,
                    txtQuantity = count,
                    noUseNote = button.Node.Attach(note),
                    spriteSelect = ButtonSprite(Tone.Info),
                    spriteSelected = ButtonSprite(Tone.Confirm),
                    spriteBuy = ButtonSprite(Tone.Quiet),
                }
            );
        // Can only be wired now, since the handler belongs to the controller that was just made
        // from this button.
        button.Clicked += cell.onButtonBuyClicked;
        return cell;
    }
}
