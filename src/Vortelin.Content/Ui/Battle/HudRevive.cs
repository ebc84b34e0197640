/*
 * Builds the offer to revive the mount for diamonds or a video while a ring and a number show the
 * time left. Offer puts together the dialog first, then the screen around it, and then attaches
 * the controller that receives each changing part. The clicks are connected at the end, since all
 * of them call that controller. Tapping beside the dialog or on the dial hurries the countdown.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The offer to bring the fallen mount back.</summary>
internal static class HudRevive
{
    /// <summary>
    /// Not the dial size of 80 in HudLayout; here it sets the socket, the rings and the height of
    /// the picture's row.
    /// </summary>
    private const float DialSize = 320;

    public static PanelAskForReviveController Offer()
    {
        // Made ahead of the dialog because it is needed three times: in the dial, in the
        // controller and for its rig.
        var mount = Widgets.LivePicture(390, 344);
        // Three rings lie on each other: a dark one of 320, then a night-coloured and a golden
        // one, both of 300. Only the golden one goes to the controller, so the ring beneath shows
        // wherever the gold gives way. The tap area is the last child, so it lies over the mount
        // and the number.
        var dialog = Dialog(
            Heading("Hud/ReviveTitle"),
            close: null,
            Stack(
                    Rays(520),
                    HudLayout.Socket(DialSize),
                    Ring(DialSize).Tint(Palette.Ink).On(Anchor.Center),
                    Ring(DialSize - 20).Tint(Palette.Night).On(Anchor.Center),
                    Ring(DialSize - 20).Tint(Palette.Gold).On(Anchor.Center).As(out var ring),
                    mount.On(Anchor.Center, 0, 8),
                    Title().Sized(84).On(Anchor.Bottom, 0, 16).As(out var seconds),
                    TapArea().As(out var hurryOnDial)
                )
                .Height(DialSize + 20),
            Row(gap: 10, Icon(UiIcon.Heart, 44), Text("Hud/RevivesLeft"), Text().Tint(Palette.Gold).As(out var revives))
                .As(out var revivesBox),
            Caption().As(out var hearts),
            Row(
                PriceButton(
                        Tone.Main,
                        Icon(UiIcon.Diamond).As(out var diamond),
                        Heading().As(out var price),
                        "Hud/Revive"
                    )
                    .Width(270)
                    .As(out var byDiamonds),
                Button(Tone.Info, Caption("Hud/Revive"), Amount(UiIcon.Video, Heading().ForVideo("Hud/Watch")))
                    .Width(270)
                    .Named("Hud/Watch")
                    .As(out var byVideo)
            ),
            Note().As(out var vip)
        );
        // The wide tap area stands before the dialog, so it gets the taps beside it but not those
        // on its buttons. Cancel and the diamond counter come later and stay in front of it.
        var screen = Stack(
            Dimmer(),
            TapArea().As(out var hurry),
            dialog.Popping(),
            Counter(UiIcon.Diamond, Text().As(out var balance)).At(Anchor.TopRight, -HudLayout.Margin, -23),
            Text("Hud/HurryHint").Across(Anchor.Top, -204).As(out var hint),
            Button(Tone.Quiet, "UI/Cancel").At(Anchor.Bottom, 0, 190).As(out var cancel)
        );
        var offer = screen
            .Fill()
            .Named("ReviveOffer")
            .Grouped(out var group)
            .Attach(
                new PanelAskForReviveController
                {
                    myCanvasGroup = group,
                    btn_ReviveByDiamond = byDiamonds,
                    btn_ReviveByVideoAds = byVideo,
                    btn_Cancel = cancel,
                    text_DiamondsNeedToRevive = price,
                    imgReviveCurrency = diamond,
                    text_TimeLeft = seconds,
                    text_MyDiamonds = balance,
                    text_CountRevivesLeft = revives,
                    panelRevivesLeft = revivesBox,
                    txtHearts = hearts,
                    txtVipBenefit = vip,
                    imgTimeLeft = ring,
                    imgMount = mount,
                    hurryHint = hint,
                }
            );
        // The live picture must already hold a CreatureRig among its children, since the
        // exclamation mark adds no check when the game runs.
        offer.Node.Attach(new Dejection(mount.Node.GetInChildren<CreatureRig>()!));
        byDiamonds.Clicked += offer.OnButtonReviveByDiamondClicked;
        byVideo.Clicked += offer.OnButtonReviveByShowVideoAdsClicked;
        cancel.Clicked += offer.OnButtonCanelClicked;
        hurry.Clicked += offer.TimeLeftQuickly;
        // The dialog covers the outer tap area, so the dial needs its own way to the same handler.
        hurryOnDial.Clicked += offer.TimeLeftQuickly;
        return offer;
    }
}
