/*
 * Builds the VIP dialog in two parts: the player's own level with its progress bar at the top, and
 * below it a level to look through, with badge, benefits and gifts. The arrows call the controller
 * to change the level shown. Build leaves the labels, badges and benefit rows empty and gives them
 * to the controller, together with the row template and the table of levels.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The VIP levels.</summary>
public sealed class VipScreen : IContentModule
{
    private static readonly Template<VipPanelController> Template = new("VipPanel", Build);

    /// <summary>
    /// The controller gets this template and the container for the rows, so the number of benefits
    /// is not fixed by the layout. A row carries a single text beside a check mark.
    /// </summary>
    private static readonly Template<VipBenefitRowController> Benefit = new(
        "VipBenefit",
        node =>
        {
            node.Add(Row(gap: 12, Icon(UiIcon.Check, 36), Text().Sized(26).Align(Anchor.Left).Grow().As(out var text)));
            return node.Attach(new VipBenefitRowController { txtBenefit = text });
        }
    );

    /// <summary>
    /// The last argument passes the opening data to PrepareVipPanel on the hub, so the panel's
    /// preparation is found there and not in this class.
    /// </summary>
    public void Register() =>
        MenuContent.AddScreen<BaseUIData>(
            UIKeys.VipPanel,
            Template,
            ScreenRule.Cover,
            (hub, data) => hub.PrepareVipPanel(data)
        );

    private static VipPanelController Build(Node node)
    {
        var own = Row(
            gap: 20,
            Column(gap: 0, Icon(size: 104).As(out var ownBadge), Text().As(out var ownName)).Width(120),
            Column(
                    gap: 10,
                    Body(lines: 2).As(out var missing),
                    Bar(Tone.Main, Caption().As(out var points)).As(out var bar)
                )
                .Grow()
        );
        var shown = Row(
            IconButton(UiIcon.Left, Tone.Info).As(out var left),
            Column(gap: 0, Rays(240), Icon(size: 150).Shining().As(out var badge), Heading().As(out var name)).Grow(),
            IconButton(UiIcon.Right, Tone.Info).As(out var right)
        );
        // The benefits have a fixed height of 250 and are aligned to the top, so the dialog keeps
        // its size when levels with few and many benefits follow each other.
        var box = Dialog(
                Heading("Vip/Title"),
                CloseButton().As(out var close),
                Inset(own),
                shown,
                Inset().Gap(8).Height(250).Align(Anchor.Top).As(out var benefits),
                Caption("Vip/Gift").Tint(Palette.Gold),
                Widgets.RewardFlow(out var gifts, 104, 12),
                Button(Tone.Main, "Vip/GetPoints", "Icons/Items/vipPoint")
                    .OnClick(VipPanelController.OnButtonGetClicked)
                    .As(out var getPoints)
            )
            .Gap(18);
        // The table is loaded each time the panel is built. Counting joins the bar to the caption
        // inside it, so the controller works both through the one expProgressBar field.
        var panel = Widgets.Modal(
            node.Hidden(),
            close,
            new VipPanelController
            {
                contentPanel = box,
                vipUiInfo = Tables.Load<VipUiInfo>("shop/vip-screens"),
                expProgressBar = bar.Counting(points),
                imgCurrentVipLevel = ownBadge,
                txtCurrentVipLevel = ownName,
                txtVipPointToUpLevel = missing,
                imgDisplayingVipLevel = badge,
                txtDisplayingVipLevel = name,
                vipBenefitRowTemplate = Benefit,
                vipBenefitContainer = benefits,
                rewardCells = gifts,
                buttonGet = getPoints,
            }
        );
        // The arrows are made long before the panel, but their handlers belong to it, so they can
        // be joined only now.
        left.Clicked += panel.OnButtonArrowLeftClicked;
        right.Clicked += panel.OnButtonArrowRightClicked;
        return panel;
    }
}
