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
        var dialog = Kit.Dialog(
            Kit.Heading("Hud/ConsumablesTitle"),
            close: null,
            Kit.Row([.. cells.Select(cell => cell.Node)]),
            Kit.Row(
                gap: 40,
                Kit.Counter(UiIcon.Gold, Kit.Text().As(out var gold)),
                Kit.Counter(UiIcon.Diamond, Kit.Text().As(out var diamonds))
            )
        );
        return Kit.Stack(Kit.Dimmer(0.6f), dialog.At(Anchor.Center, 0, 200))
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
        var cell = Kit.Inset(
                Kit.Cell(CellFrame.Magical, Kit.Icon($"Icons/Items/{item}"), Kit.Text().As(out var count), size: 140)
                    .With(Kit.Icon(UiIcon.Check, 64).On(Anchor.TopRight, -10, -10).As(out var tick)),
                Kit.Caption($"Item/{item}_Name", lines: 2).Height(60),
                Kit.SmallButton(Tone.Info, "Hud/Use").As(out var button)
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
                    spriteSelect = Kit.ButtonSprite(Tone.Info),
                    spriteSelected = Kit.ButtonSprite(Tone.Confirm),
                    spriteBuy = Kit.ButtonSprite(Tone.Quiet),
                }
            );
        button.Clicked += cell.onButtonBuyClicked;
        return cell;
    }
}
