/*
 * Builds a shop's price button with three faces, free, video and price, side by side in one
 * button. All three are handed to the attached ShopBuyButton, which also receives the clicks.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The price button of every shop cell.</summary>
public static class BuyButtons
{
    /// <param name="caption">A line over the price.</param>
    public static ShopBuyButton Build(Tone tone = Tone.Confirm, Label? caption = null)
    {
        // Without a caption the old price has a line to itself and gets a small icon. With one it
        // stands right beside the price, whose icon of 40 serves for both, so its own size is 0.
        var (price, oldPrice) = (
            Price(Text(), iconSize: 40),
            Price(OfferWidgets.Struck(Caption()), iconSize: caption == null ? 26 : 0)
        );
        var free = Text("UI/Free");
        var video = Row(
            gap: 8,
            Icon(UiIcon.Video, 44),
            Text("UI/Free").As(out var oneVideo),
            Text().As(out var videoCount)
        );
        var cost =
            caption == null ? Column(gap: 0, oldPrice, price) : Column(gap: 0, caption, Row(gap: 10, oldPrice, price));
        var button = SmallButton(tone, free, video, cost).MinSize(170, 76).Named("Buy");

        var buy = button.Node.Attach(
            new ShopBuyButton
            {
                buttonComponent = button,
                videoFace = ButtonSprite(Tone.Info),
                priceItemUi = price,
                oldPriceItemUi = oldPrice,
                freeZone = free,
                adsZone = video,
                currencyZone = cost,
                adsFree = oneVideo,
                txtAdsTrack = videoCount,
            }
        );
        button.Clicked += buy.OnClick;
        return buy;
    }

    /// <summary>
    /// Wraps icon and label in a component that exposes both, so that currency and amount can be
    /// set later.
    /// </summary>
    public static CurrencyCostItemUI Price(Label amount, float iconSize) =>
        Amount(Icon(size: iconSize).As(out var icon), amount)
            .Hug()
            .Attach(new CurrencyCostItemUI { priceText = amount, icon = icon });
}
