/*
 * Builds a full-screen tip card and a banner for the bottom edge, and enters both in the catalog
 * under the paths that their component classes name. Each builder lays out the widgets first,
 * catches with As those that the component needs, and then attaches the component with these
 * references.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The looks of the tips that stand in for ads.</summary>
public sealed class TipAds : IContentModule
{
    public static readonly Template<TipCard> Card = new(nameof(TipCard), BuildCard);
    public static readonly Template<TipBanner> Banner = new(nameof(TipBanner), BuildBanner);

    public void Register()
    {
        Catalog.Register(TipCard.Path, Card);
        Catalog.Register(TipBanner.Path, Banner);
    }

    private static TipCard BuildCard(Node node)
    {
        Canvas(node, CanvasOrder.FullScreenAd);
        node.Add(
            Surface("Boot/Sky").Fill(),
            Dialog(
                Heading("Ads/Title"),
                CloseButton().As(out var close),
                Emblem.Build(260),
                Paper(Writing(lines: 4).Sized(34).As(out var tip)).MinSize(height: 190),
                Bar(Tone.Main).As(out var progress),
                Row(Text().As(out var countdown), Button(Tone.Confirm).Width(280).As(out var finish)).Height(96)
            )
        );

        var card = node.Attach(
            new TipCard
            {
                tip = tip,
                countdown = countdown,
                progress = progress,
                finishButton = finish,
            }
        );
        // Wired only now because the handlers need the finished card. Both buttons call the same
        // Close, so the card can't tell from the call which one was pressed.
        close.Clicked += card.Close;
        finish.Clicked += card.Close;
        return card;
    }

    private static TipBanner BuildBanner(Node node)
    {
        Canvas(node, CanvasOrder.Banner);
        // The strip takes its height from TipBanner, so a change there resizes it here too.
        node.Add(
            Footer(Icon(UiIcon.Info, 40), Body(lines: 2).Sized(24).Align(Anchor.Left).Grow().As(out var tip))
                .Padding(20, 2)
                .Height(TipBanner.Height)
                .Across(Anchor.Bottom)
        );
        return node.Attach(new TipBanner { tip = tip });
    }
}
