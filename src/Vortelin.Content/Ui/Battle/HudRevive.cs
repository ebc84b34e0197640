namespace Vortelin.Content;

/// <summary>The offer to bring the fallen mount back.</summary>
internal static class HudRevive
{
    private const float DialSize = 250;

    public static PanelAskForReviveController Offer()
    {
        var dialog = Kit.Dialog(
            Kit.Heading("Hud/ReviveTitle"),
            close: null,
            Kit.Stack(
                    Kit.Rays(430),
                    HudLayout.Socket(DialSize),
                    Kit.Icon(size: 160).On(Anchor.Center).Throbbing(1.06f).As(out var mount),
                    Kit.Ring(DialSize - 20).Tint(Palette.Gold).On(Anchor.Center).As(out var ring),
                    Kit.Title().Sized(84).On(Anchor.Bottom, 0, 16).As(out var seconds),
                    Kit.TapArea().As(out var hurryOnDial)
                )
                .Height(DialSize + 20),
            Kit.Row(
                gap: 10,
                Kit.Icon(UiIcon.Heart, 44),
                Kit.Text("Hud/RevivesLeft"),
                Kit.Text().Tint(Palette.Gold).As(out var revives)
            ),
            Kit.Row(
                Kit.PriceButton(Tone.Main, Kit.Icon(UiIcon.Diamond), Kit.Heading().As(out var price), "Hud/Revive")
                    .Width(270)
                    .As(out var byDiamonds),
                Kit.Button(Tone.Confirm, Kit.Caption("Hud/Revive"), Kit.Amount(UiIcon.Video, Kit.Heading("Hud/Watch")))
                    .Width(270)
                    .Named("Hud/Watch")
                    .As(out var byVideo)
            ),
            Kit.Note().As(out var vip)
        );
        var screen = Kit.Stack(
            Kit.Dimmer(),
            Kit.TapArea().As(out var hurry),
            dialog.Popping(),
            Kit.Counter(UiIcon.Diamond, Kit.Text().As(out var balance)).At(Anchor.TopRight, -HudLayout.Margin, -23),
            Kit.Body("Hud/HurryHint").Across(Anchor.Bottom, 230).As(out var hint),
            Kit.Button(Tone.Quiet, "UI/Cancel").At(Anchor.Bottom, 0, 190).As(out var cancel)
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
                    text_TimeLeft = seconds,
                    text_MyDiamonds = balance,
                    text_CountRevivesLeft = revives,
                    txtVipBenefit = vip,
                    imgTimeLeft = ring,
                    imgMount = mount,
                    hurryHint = hint,
                }
            );
        byDiamonds.Clicked += offer.OnButtonReviveByDiamondClicked;
        byVideo.Clicked += offer.OnButtonReviveByShowVideoAdsClicked;
        cancel.Clicked += offer.OnButtonCanelClicked;
        hurry.Clicked += offer.TimeLeftQuickly;
        hurryOnDial.Clicked += offer.TimeLeftQuickly;
        return offer;
    }
}
