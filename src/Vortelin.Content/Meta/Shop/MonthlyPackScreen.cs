/*
 * Builds the popup that shows two monthly cards side by side, and registers it as a menu screen
 * whose data goes through the hub's PrepareMonthlyPack. Build makes both cards with the same
 * MonthlyCard method, so they differ only in name, picture, colour and button tone. Each card
 * carries an empty column and the Benefit template, from which its controller can fill in the
 * lines of benefits.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The two monthly cards.</summary>
public sealed class MonthlyPackScreen : IContentModule
{
    private static readonly Template<GuiMonthlyPack> Template = new("MonthlyPack", Build);
    private static readonly Template<GuiMonthlyCardItem> Benefit = new("Benefit", BuildBenefit);

    public void Register() =>
        MenuContent.AddScreen<GuiMonthlyPackData>(
            UIKeys.MonthlyPack,
            Template,
            ScreenRule.Offer,
            (hub, data) => hub.PrepareMonthlyPack(data)
        );

    private static GuiMonthlyPack Build(Node node)
    {
        var normal = MonthlyCard("MonthlyPack/Normal_Name", "moonCard", Palette.Sky, Tone.Confirm).Named("NormalCard");
        var royal = MonthlyCard("MonthlyPack/Super_Name", "royalCard", Palette.Gold, Tone.Main).Named("RoyalCard");
        // The widths add up exactly: 740 less 22 of padding on each side leaves 696, which is two
        // cards of 343 and the gap of 10. Change one of these numbers and the others have to
        // follow.
        var box = Dialog(
                Heading("Feature/MonthlyPack"),
                CloseButton().As(out var close),
                Body("MonthlyPack/Hint", lines: 2).Sized(26),
                Row(gap: 10, normal, royal)
            )
            .Gap(14)
            .Padding(new Edges(22, 66, 22, 36))
            .Width(740);
        return Widgets.Modal(
            node.Hidden(),
            close,
            new GuiMonthlyPack
            {
                contentPanel = box,
                guiMonthlyCard = normal,
                guiSuperMonthlyCard = royal,
            }
        );
    }

    /// <summary>
    /// Lays out one card and returns its controller, which Build then places in the row like any
    /// other node. The colour serves three times: for the glow, for the heading and, as itemColor,
    /// for the controller.
    /// </summary>
    private static GuiMonthlyCard MonthlyCard(string nameKey, string picture, Color color, Tone tone)
    {
        // SalePrice wires the click of its own button but leaves the badge unplaced, so the badge
        // has to be added to the card below, here in the picture's top right corner.
        var price = OfferWidgets.SalePrice(tone, 108, out var badge);
        var total = Row(gap: 6, Icon(UiIcon.Diamond, 36), Caption().As(out var totalText));
        return Inset(
                Stack(
                        Glow(280, color.SetAlpha(0.6f)),
                        Icon(OfferWidgets.Piles + picture, 190).Shining().On(Anchor.Center, -20),
                        badge.At(Anchor.TopRight)
                    )
                    .Height(160),
                Heading(nameKey).Sized(36).Tint(color),
                total,
                Column(gap: 6).As(out var benefits),
                Spacer(),
                OfferWidgets.Timer().As(out var timer),
                price
            )
            .Gap(6)
            .Padding(new Edges(10, 10, 10, 16))
            .Width(343)
            .Attach(
                new GuiMonthlyCard
                {
                    lineTemplate = Benefit,
                    itemHolder = benefits,
                    panelDiamond = total,
                    txtTotalDiamond = totalText,
                    price = price,
                    panelExpired = timer,
                    itemColor = color,
                }
            );
    }

    /// <summary>
    /// Builds one line of a card: a dot, a text of up to two lines, and a small picture with its
    /// amount.
    /// </summary>
    private static GuiMonthlyCardItem BuildBenefit(Node node)
    {
        var picture = Stack(
                Icon(size: 50).As(out var icon),
                Caption().Sized(22).Across(Anchor.Bottom, -6).As(out var amount)
            )
            .Size(66, 60);
        // Both backgrounds fill the line and go in before the row, so that they lie behind its
        // contents. The controller receives them separately as the plain and the rare one.
        node.Add(
            Patch(Color.White.SetAlpha(0.1f)).Fill().As(out var plain),
            Patch(Palette.Gold.SetAlpha(0.35f)).Fill().As(out var rare),
            Row(
                    gap: 8,
                    Dot().Size(16).As(out var dot),
                    Body(lines: 2).Sized(24).Align(Anchor.Left).Grow().As(out var text),
                    picture
                )
                .Padding(10, 0)
                .Height(70)
        );
        return node.Attach(
            new GuiMonthlyCardItem
            {
                imgBg = plain,
                imgRareBg = rare,
                imgDot = dot,
                txtDesc = text,
                pnlIcon = picture,
                imgIcon = icon,
                txtValue = amount,
            }
        );
    }
}
