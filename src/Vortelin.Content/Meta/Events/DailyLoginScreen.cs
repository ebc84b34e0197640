/*
 * Registers the login calendar as a menu screen and builds it from two templates, one for the
 * dialog and one for a single day. BuildScreen leaves the flow of days empty and gives its
 * controller the Day template along with the container to fill. Both builders create their
 * elements first, put them into a controller, and join the clicks last, because the handlers are
 * methods of that controller.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The login calendar.</summary>
public sealed class DailyLoginScreen : IContentModule
{
    private static readonly Template<DailyLoginRewardCellController> Day = new("LoginDay", BuildDay);
    private static readonly Template<DailyLoginRewardController> Screen = new("DailyLogin", BuildScreen);

    /// <summary>
    /// Passes the template only; BuildScreen runs when a screen is made from it.
    /// </summary>
    public void Register() => MenuContent.AddScreen(UIKeys.DailyLogin, Screen);

    private static DailyLoginRewardController BuildScreen(Node node)
    {
        var gift = Stack(Rays(240, Palette.Gold).On(Anchor.Center), Icon(UiIcon.Gift, 130).Bobbing()).Size(150);
        var box = Dialog(
                Heading("DailyLogin/Title"),
                CloseButton().As(out var close),
                Row(gap: 24, gift, Body("DailyLogin/Hint").Align(Anchor.Left).Grow()),
                Flow(new Vector2(150, 196), 14).As(out var days),
                Row(
                    Button(Tone.Confirm, "Achievements/Claim").Named("Claim").As(out var claim),
                    Button(Tone.Info, "DailyLogin/Double", UiIcon.Video)
                        .Named("Double")
                        .ShiningForVideo()
                        .As(out var twice),
                    Button(Tone.Info, "DailyLogin/Tomorrow").Named("Done").As(out var done)
                )
            )
            .Width(720);
        // The corner button goes to Modal, while the controller's buttonClose is the separate
        // button labelled for tomorrow. That one is joined to OnCloseClicked below, so the dialog
        // has two ways out.
        var screen = Widgets.Modal(
            node,
            close,
            new DailyLoginRewardController
            {
                contentPanel = box,
                cellContainer = days,
                cellTemplate = Day,
                buttonClaim = claim,
                buttonClaimX2 = twice,
                buttonClose = done,
            }
        );
        done.Clicked += screen.OnCloseClicked;
        claim.Clicked += screen.OnClaimClick;
        twice.Clicked += screen.OnClaimX2Click;
        return screen;
    }

    private static DailyLoginRewardCellController BuildDay(Node node)
    {
        // The tap area holds the selection frame, so a single element both marks the day and takes
        // its tap. It reaches the controller as glowBorder, and hiding it would remove the mark
        // and the tap together.
        node.Add(
            Card(
                    Surface("Ui/Kit/litCard").Fill().As(out var glow),
                    Caption().As(out var day),
                    Widgets.RewardCell(112).As(out var reward),
                    Icon(UiIcon.Check, 72).On(Anchor.Center, 0, -16).As(out var check),
                    TapArea().With(Selection()).Named("Today").As(out var today)
                )
                .Gap(8)
        );
        var cell = node.Attach(
            new DailyLoginRewardCellController
            {
                rewardCell = reward,
                glow = glow,
                glowBorder = today,
                txtDay = day,
                imgCheck = check,
            }
        );
        today.Clicked += cell.OnGlowBorderClicked;
        return cell;
    }
}
