using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The consumables that may be taken into a battle.</summary>
internal static class HudConsumables
{
    public static ConsumableItemPanelInGameController Panel()
    {
        List<ConsumableItemInGameController> cells =
        [
            Cell(ConsumableItemInfo.Type.SpecialSkillPotion, ItemInfo.ItemID.ConsumableSpecialSkill),
            Cell(ConsumableItemInfo.Type.RiroravuExpBoost, ItemInfo.ItemID.ConsumableX2Exp),
        ];
        var dialog = Dialog(
            Heading("Hud/ConsumablesTitle"),
            close: null,
            Row([.. cells.Select(cell => cell.Node)]),
            Row(
                gap: 40,
                Counter(UiIcon.Gold, Text().As(out var gold)),
                Counter(UiIcon.Diamond, Text().As(out var diamonds))
            )
        );
        return Stack(Dimmer(0.6f), dialog.At(Anchor.Center, 0, 200))
            .Fill()
            .Named("Consumables")
            .Grouped(out var group)
            .Attach(
                new ConsumableItemPanelInGameController
                {
                    myCanvasGroup = group,
                    items = cells,
                    txtGoldInfo = gold,
                    txtDiamondInfo = diamonds,
                }
            );
    }

    private static ConsumableItemInGameController Cell(ConsumableItemInfo.Type type, ItemInfo.ItemID item)
    {
        var cell = Inset(
                Kit.Cell(CellFrame.Magical, Icon($"Icons/Items/{item}"), Text().As(out var count), size: 140)
                    .With(Icon(UiIcon.Check, 64).On(Anchor.TopRight, -10, -10).As(out var tick)),
                Caption($"Item/{item}_Name", lines: 2).Height(60),
                SmallButton(Tone.Info, "Hud/Use").As(out var button)
            )
            .Width(270)
            .Attach(
                new ConsumableItemInGameController
                {
                    myType = type,
                    btnBuy = button,
                    imageButton = button.Image ?? throw new InvalidOperationException("The button has no face."),
                    imageSelected = tick,
                    txtQuantity = count,
                    spriteSelect = ButtonSprite(Tone.Info),
                    spriteSelected = ButtonSprite(Tone.Confirm),
                    spriteBuy = ButtonSprite(Tone.Quiet),
                }
            );
        button.Clicked += cell.onButtonBuyClicked;
        return cell;
    }
}
