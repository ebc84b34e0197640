/*
 * Builds the piggy bank's popup and registers it as a menu screen. Build stacks the pig pictures
 * and the diamond piles, one of each per stage, and hands them over as arrays in which the same
 * index means the same stage. Two controllers share the work: the row controller, attached to the
 * dialog box, holds the figures and buttons and handles their clicks, while the popup controller
 * holds the box, its animation and the row controller.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The piggy bank's popup.</summary>
public sealed class PiggyBankScreen : IContentModule
{
    /// <summary>
    /// The order matters, since a palette's position decides its stage: "rose" is at index 0 and
    /// gives stage 1, "ice" stage 2 and "gold" stage 3. The length also sets the number of diamond
    /// piles, so a fourth palette would call for a diamond4 picture as well.
    /// </summary>
    private static readonly string[] PiggyPalettes = ["rose", "ice", "gold"];
    private static readonly Template<PiggyBankUIController> Template = new("PiggyBank", Build);

    public void Register() => MenuContent.AddScreen(UIKeys.PiggyBank, Template, ScreenRule.Cover);

    private static PiggyBankUIController Build(Node node)
    {
        Node[] piggies =
        [
            .. PiggyPalettes.Select(
                (palette, level) => Icon($"Shop/Piggy?stage={level + 1}&palette={palette}", 400).Node
            ),
        ];
        var scene = Showpiece(piggies, out var glow, out var full, out var worth, out var badge);
        // Counts from 1 because the pile pictures are numbered so: three pigs give diamond1,
        // diamond2 and diamond3. They are stacked in one spot below, which leaves it to the row
        // controller to pick what shows.
        Node[] hoards =
        [
            .. Enumerable.Range(1, piggies.Length).Select(size => Icon($"{OfferWidgets.Piles}diamond{size}", 92).Node),
        ];
        var savings = Row(
            gap: 10,
            Stack(hoards).Size(92, 68),
            Bar(Tone.Info, Text().As(out var saved), 52).Grow().As(out var bar)
        );
        var info = Inset(
                Body(lines: 4).Sized(26).As(out var description),
                Row(gap: 8, Icon(UiIcon.Clock, 32), Caption().As(out var hour), Caption().As(out var until))
            )
            .Gap(8);
        var video = VideoButton(out var perVideo, out var videosLeft);
        Widgets.VideoNotice(video);
        var buy = Button(Tone.Main, Caption("Piggy/Break"), Text().Sized(34).As(out var price)).Named("Buy");
        // The VIP points hang 20 below the buy button's lower edge, and the bottom padding of 30
        // on that row keeps room for them.
        var box = Dialog(
                Heading().As(out var title),
                CloseButton().As(out var close),
                scene,
                savings,
                info,
                Body("Piggy/Completed", lines: 3).As(out var completed),
                Row(video, buy.With(OfferWidgets.VipPoints().On(Anchor.Bottom, 0, -20).As(out var points)))
                    .Padding(new Edges(Bottom: 30))
            )
            .Gap(16);
        // Goes on the box rather than on the popup's root, and before the popup is made, because
        // the popup controller takes this row as piggyBankRow.
        var row = box.Attach(
            new PiggyBankRowController
            {
                piggyIcons = piggies,
                diamondIcons = hoards,
                glowDiamond = full,
                diamondContainer = savings,
                diamondSlider = bar,
                textDiamond = saved,
                textTitle = title,
                textDescription = description,
                txtCompletedEvent = completed,
                txtTime = until,
                txtHour = hour,
                badge = badge,
                badgeTxt = worth,
                textPrice = price,
                vipPoints = points,
                btnBreak = buy,
                btnBreakShiny = Widgets.ShineOf(buy),
                btnRV = video,
                txtRV = perVideo,
                txtTimeRVLeft = videosLeft,
            }
        );
        var popup = Widgets.Modal(
            node.Hidden(),
            close,
            new PiggyBankUIController
            {
                contentPanel = box,
                animPopup = box.Attach(new AnimPopup { contentHolder = box }),
                piggyBankRow = row,
                imgGlowPig = glow,
                infoHolder = info,
            }
        );
        // Both clicks go to the row controller, not to the popup that is returned.
        buy.Clicked += row.OnBreakClick;
        video.Clicked += row.OnWatchRVClick;
        return popup;
    }

    /// <summary>
    /// Stacks the picture from back to front: glow, rays, pigs, rosette. The two lights end up in
    /// different hands: the glow becomes the popup's imgGlowPig, the rays become the row's
    /// glowDiamond.
    /// </summary>
    private static Node Showpiece(Node[] piggies, out Image glow, out Image full, out Label worth, out Node badge) =>
        Stack(
                Glow(520, Palette.Sky.SetAlpha(0.6f)).As(out glow),
                Rays(560).As(out full),
                Stack(piggies).Breathing(1.04f, 2),
                OfferWidgets
                    .Rosette(140, Text(lines: 2).Sized(28).Width(84).As(out worth))
                    .At(Anchor.TopRight)
                    .As(out badge)
            )
            .Height(380);

    private static Button VideoButton(out Label perVideo, out Label videosLeft) =>
        Button(
                Tone.Info,
                Row(gap: 8, Icon(UiIcon.Video, 44), Text().Sized(26).As(out perVideo), Caption().As(out videosLeft))
            )
            .Named("Video");
}
