/*
 * Builds the tooltips for items and equipment, the list of a prize's contents, the account link
 * popup, the purchase popup and the notice before an ad. A builder lays out a dialog, hands the
 * parts that change to a controller and joins the clicks to the controller's methods, so the texts
 * and icons left blank here are for the controller to fill. The two tooltips and the purchase
 * popup open through BasicPopups.PopUp, while the reward list and the account link lay their own
 * dimmer. They differ in how they are dismissed, which depends on where a tap area is put, if
 * there is one.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>Tooltips, the list of a prize's contents, and the popups of accounts, purchases and ads.</summary>
public static class InfoPopups
{
    private const float TooltipWidth = 620;
    private const float WideButton = 540;
    /// <summary>
    /// The number of rows built for an equipment tooltip, and so the length of the array that its
    /// controller gets.
    /// </summary>
    private const int MostSubstats = 4;

    public static readonly Template<PopupInfoController> Info = new("PopupInfo", BuildInfo);

    public static readonly Template<PopupInfoEquipmentController> Equipment = new("PopupInfoEquipment", BuildEquipment);

    public static readonly Template<PopupRewardInfoController> Rewards = new("PopupRewardInfo", BuildRewards);

    public static readonly Template<PopupLoginController> AccountLink = new("PopupLogin", BuildAccountLink);

    public static readonly Template<PopupIAPValidate> Purchase = new("PopupPurchase", BuildPurchase);

    /// <summary>The notice before an interstitial. It starts hidden.</summary>
    public static readonly Template<GuiAdsNotify> AdNotice = new(nameof(GuiAdsNotify), BuildAdNotice);

    /// <summary>
    /// The light is larger than the space it takes in the column. At the default size of 150 the
    /// rays measure 285 and the glow 240, but the height is only 187.5, so they spill over the
    /// neighbours instead of pushing them away.
    /// </summary>
    private static Node Showpiece(string icon, float size = 150) =>
        Stack(Rays(size * 1.9f), Glow(size * 1.6f), Icon(icon, size).On(Anchor.Center)).Height(size * 1.25f);

    private static PopupInfoController BuildInfo(Node node)
    {
        // The label grows to fill the row, which pushes the amount to the right edge.
        var owned = Row(Body("UI/YouHave").Align(Anchor.Left).Grow(), Text().Tint(Palette.Gold).As(out var amount));
        var texts = Column(
            gap: 10,
            Heading(lines: 2).Sized(36).Tint(Palette.Gold).As(out var name),
            Divider().As(out var separator),
            Note().Sized(25).As(out var extra),
            Body().As(out var description)
        );
        // The footer holds the owned row and the note. The controller gets the footer, the row and
        // the note apart, so it can hide one line or the whole block.
        var box = Dialog(
                TooltipWidth,
                Row(gap: 22, Icon(size: 130).As(out var icon), texts.Grow()),
                Inset(owned, Body().Tint(Palette.Good).As(out var note)).As(out var footer)
            )
            .Gap(18);
        // The opening clip scales this full-screen area and not the box, so the box's own scale
        // stays out of the clip's hands. The controller gets the rects of both.
        var area = Stack(box);
        BasicPopups.PopUp(node, area.Fill());

        var popup = node.Attach(
            new PopupInfoController
            {
                area = area.Rect,
                panel = box.Rect,
                imgIcon = icon,
                txtName = name,
                txtExtraDescription = extra,
                txtDescription = description,
                txtYouHaveValue = amount,
                noteText = note,
                imageNameDescriptionSeparator = separator,
                txtYouHaveContainer = footer,
                youhaveText = owned,
            }
        );
        // Added after the box, so the tap area lies over it, and a tap anywhere, even on the
        // tooltip itself, closes the popup. A button inside the box would therefore get no taps.
        node.Add(TapArea().OnClick(popup.Close));
        return popup;
    }

    private static PopupInfoEquipmentController BuildEquipment(Node node)
    {
        // An array and not a lazy query, because the inset and the controller must hold the very
        // same rows: a query would make new ones each time it is read. The rows start with a
        // question icon and the random stat caption.
        Node[] slots =
        [
            .. Enumerable
                .Range(0, MostSubstats)
                .Select(_ => Row(gap: 12, Icon(UiIcon.Help, 34), Body("UI/RandomStat")).Align(Anchor.Left)),
        ];
        var heading = Column(
            gap: 8,
            Heading(lines: 2).Sized(36).Tint(Palette.Gold).Align(Anchor.Left).As(out var name),
            Widgets.StarRow(out var stars)
        );
        // The blank icon, name, stars and primary stat are caught here with As(out ...) and filled
        // by the controller.
        BasicPopups.PopUp(
            node,
            Dialog(
                    TooltipWidth,
                    Row(
                        gap: 22,
                        Cell(CellFrame.Plain, Icon().As(out var icon), size: 140),
                        heading.Align(Anchor.Left).Grow()
                    ),
                    Text(lines: 3).Align(Anchor.Left).As(out var primary),
                    Inset(slots).Gap(8).As(out var substats)
                )
                .Gap(18)
        );

        var popup = node.Attach(
            new PopupInfoEquipmentController
            {
                imgIcon = icon,
                txtName = name,
                stars = stars,
                txtPrimaryStat = primary,
                substatsContainer = substats,
                substatContainers = slots,
            }
        );
        // As in BuildInfo, the tap area covers the box too, so any tap closes the tooltip.
        node.Add(TapArea().OnClick(popup.Close));
        return popup;
    }

    private static PopupRewardInfoController BuildRewards(Node node)
    {
        var box = Dialog(
            Heading("Reward/Contents"),
            CloseButton().As(out var close),
            Inset(Widgets.RewardFlow(out var cells)).Padding(24),
            Note("Reward/TapForDetails")
        );
        // Here the tap area lies under the box: a tap outside closes the popup, while the reward
        // cells inside can still be tapped for their details. PopUp is not used, so no opening
        // clip is attached, and the controller gets the box as its panel.
        node.Fill().Add(Dimmer(), TapArea().As(out var outside), box);
        var popup = node.Attach(new PopupRewardInfoController { panel = box, _listRewards = cells });
        close.Clicked += popup.Close;
        outside.Clicked += popup.Close;
        return popup;
    }

    private static PopupLoginController BuildAccountLink(Node node)
    {
        // The number shown is read from the controller's own FirstLinkDiamonds, so a change there
        // also changes this text.
        var gift = Amount(UiIcon.Diamond, Heading().Showing($"{PopupLoginController.FirstLinkDiamonds}"));
        // The offer is handed to the controller as a block of its own, so the gift can be left out
        // without touching the rest of the box.
        var box = Dialog(
            Heading("Link/Title"),
            CloseButton().As(out var close),
            Showpiece("Ui/Widgets/cloud"),
            Body("Link/Text"),
            Inset(Row(Text("Link/Gift"), gift)).As(out var offer),
            Button(Tone.Info, "Login/WithProfile", SettingsScreen.ProfileIcon).Width(WideButton).As(out var social),
            Button(Tone.Confirm, "Login/WithGames", SettingsScreen.GamesIcon).Width(WideButton).As(out var games),
            Button(Tone.Special, "Login/WithGameCenter", SettingsScreen.GameHubIcon).Width(WideButton).As(out var hub)
        );
        // There is no tap area, so a tap beside the box is not wired to anything, and the close
        // button is the way to leave without linking.
        node.Fill().Add(Dimmer().As(out var dimmer), box);

        // Only the second and the third login button go to the controller, which can then treat
        // them apart from the rest. The profile button reaches it through its click alone.
        var popup = node.Attach(
            new PopupLoginController
            {
                btnLoginGooglePlay = games,
                btnLoginGameCenter = hub,
                panelContent = box,
                imageBackground = dimmer,
                firstLinkOffer = offer,
            }
        );
        close.Clicked += popup.Close;
        social.Clicked += popup.OnButtonLoginFBClicked;
        games.Clicked += popup.OnButtonLoginGooglePlayClicked;
        hub.Clicked += popup.OnButtonLoginGameCenterClicked;
        return popup;
    }

    private static PopupIAPValidate BuildPurchase(Node node)
    {
        // The swirl turns once a second, at half the speed of the waiting spinner in Overlays.
        var waiting = Column(Stack(Emblem.Swirl(150, -360)).Height(170), Body("Purchase/Waiting"));
        // Waiting, success and failure are three columns in one dialog. None of them is hidden
        // here, so the controller has to choose which one is seen.
        var success = Column(
            Showpiece(UiIcon.Check),
            Body("Purchase/Success"),
            Button(Tone.Confirm, "UI/Ok").As(out var ok)
        );
        // The failure text is kept as reason, so that the controller can replace the general
        // message with a closer one.
        var failure = Column(
            Icon(UiIcon.Warning, 130),
            Body("Purchase/Failed").As(out var reason),
            Row(
                Button(Tone.Quiet, "UI/Close").As(out var close),
                Button(Tone.Info, "Purchase/Refresh").As(out var refresh)
            )
        );
        // The player's id stands outside the three columns, so switching between them does not
        // take it away, and it can be copied in any state.
        var identity = Row(
            Column(
                    gap: 0,
                    Note("Purchase/PlayerId").Align(Anchor.Left),
                    Body(lines: 2).Sized(24).Align(Anchor.Left).As(out var id)
                )
                .Grow(),
            SmallButton(Tone.Quiet, "Purchase/Copy").As(out var copy)
        );
        // No close button is passed, so the popup can be left only through buttons that belong to
        // the success or the failure column, not while just the waiting column is seen.
        BasicPopups.PopUp(
            node,
            Dialog(Heading("Purchase/Title"), close: null, waiting, success, failure, Inset(identity))
        );

        var popup = node.Attach(
            new PopupIAPValidate
            {
                _playerIDText = id,
                pnl_loading = waiting,
                pnl_Success = success,
                pnl_failed = failure,
                failure = reason,
                retry = refresh.Node,
            }
        );
        // Success and failure share one way out, Close. Refresh asks the controller to look at the
        // purchase again and leaves the popup open as far as this wiring goes.
        ok.Clicked += popup.Close;
        close.Clicked += popup.Close;
        refresh.Clicked += popup.RefreshPurchase;
        copy.Clicked += popup.CopyID;
        return popup;
    }

    private static GuiAdsNotify BuildAdNotice(Node node)
    {
        var box = Dialog(
            Heading("AdNotice/Title"),
            close: null,
            Showpiece(UiIcon.Gift),
            Body("AdNotice/Text"),
            Button(Tone.Info, "AdNotice/Go", UiIcon.Video).As(out var go)
        );
        // Widgets.Modal takes the hidden node, the button and the controller together, so nothing
        // is attached or wired here. The controller is returned for the template.
        return Widgets.Modal(node.Hidden(), go, new GuiAdsNotify { contentPanel = box });
    }
}
