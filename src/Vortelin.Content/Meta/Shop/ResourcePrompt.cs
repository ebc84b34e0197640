/*
 * Builds a dialog with four ways to get a resource: a free refill, a store purchase, an exchange
 * for diamonds and a video, with a button to the shop below them. Each way is a card made by
 * Offer, and the controller receives each card as a container of its own beside the texts and
 * icons inside it. Nothing is registered here; callers build the dialog from the public Template.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The dialog that offers what the player is short of.</summary>
public static class ResourcePrompt
{
    /// <summary>
    /// One width for the four offers' buttons, so they line up under each other although their
    /// captions differ in length.
    /// </summary>
    private const float ButtonWidth = 210;

    public static readonly Template<PromptForResourceController> Template = new("PromptForResource", Build);

    private static PromptForResourceController Build(Node node)
    {
        var refill = Offer(
            Icon(UiIcon.Stamina),
            Text(lines: 2).Align(Anchor.Left).As(out var refills),
            Button(Tone.Confirm, "Prompt/Refill").As(out var use)
        );
        // The purchase button is made without a caption, because its label is handed to the
        // controller as txtIAPPrice. The tag is added to the finished card, so it can lean over
        // the corner without taking space in the row.
        var store = Offer(
                Icon(UiIcon.Diamond),
                Column(
                    gap: 0,
                    Heading().Sized(36).Align(Anchor.Left).As(out var diamonds),
                    Note().Align(Anchor.Left).As(out var vipPoints)
                ),
                Button(Tone.Confirm).Named("Purchase").As(out var purchase)
            )
            .With(
                Tag(Tone.Danger, Caption("Prompt/Double")).Rotated(12).On(Anchor.TopLeft, 30, -8).As(out var doubled)
            );
        // Icon and amount start out blank here and in the video offer, and are passed to the
        // controller, as what is on offer isn't known while building.
        var exchange = Offer(
            Icon().As(out var packIcon),
            Heading().Align(Anchor.Left).As(out var packAmount),
            PriceButton(Tone.Confirm, Icon(UiIcon.Diamond), Text().Sized(34).As(out var price))
                .Named("Buy")
                .As(out var buy)
        );
        var video = Offer(
            Icon().As(out var videoIcon),
            Heading().Align(Anchor.Left).As(out var videoAmount),
            Button(Tone.Info, "Prompt/Watch", UiIcon.Video).ShiningForVideo().As(out var watch)
        );
        var box = Dialog(
                Heading().As(out var title),
                CloseButton().As(out var close),
                Stack(Rays(300), Glow(240), Icon(size: 160).On(Anchor.Center).As(out var resource)).Height(190),
                Body().Sized(30).As(out var question),
                refill,
                store.As(out var storeOffer),
                exchange,
                video,
                SmallButton(Tone.Quiet, "Prompt/Shop").As(out var shop)
            )
            .Gap(18);

        // The node is passed without being hidden first, and with a canvas order of its own. The
        // close button goes both to Modal and to the controller.
        var prompt = Widgets.Modal(
            node,
            close,
            new PromptForResourceController
            {
                contentPanel = box,
                buttonBack = close,
                txtTitle = title,
                txtWantGetSome = question,
                imgResource = resource,
                wingRefillContainer = refill,
                txtFreeRefillPack = refills,
                IAPContainer = storeOffer,
                ribbonX2 = doubled,
                txtIAPAmount = diamonds,
                txtIAPPrice = purchase.Label,
                txtVipPoint = vipPoints,
                buyContainer = exchange,
                imgBuyRewardCurrency = packIcon,
                txtBuyRewardAmount = packAmount,
                txtBuyPrice = price,
                videoContainer = video,
                imgVideoRewardCurrency = videoIcon,
                txtVideoRewardAmount = videoAmount,
            },
            CanvasOrder.ResourcePrompt
        );
        // These handlers are methods of the controller, so they have to wait until Modal has
        // returned it. Each button leads to one method.
        use.Clicked += prompt.OnRefillWingClick;
        purchase.Clicked += prompt.OnButtonIAPClick;
        buy.Clicked += prompt.OnBuyClick;
        watch.Clicked += prompt.OnWatchClick;
        shop.Clicked += prompt.OnGoToShopClick;
        return prompt;
    }

    /// <summary>
    /// Sets the icon's size and the button's width itself, so callers needn't; whatever they set
    /// there would be overridden. The goods in the middle take the remaining width.
    /// </summary>
    private static Node Offer(Image icon, Node goods, Button button) =>
        Card(Row(icon.Size(84), goods.Grow(), button.Width(ButtonWidth)));
}
