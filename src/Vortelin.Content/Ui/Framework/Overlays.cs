using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>What covers the screen while the player has to wait.</summary>
public static class Overlays
{
    private const float SpinnerDegreesPerSecond = -720;

    public static readonly Template<LoadingCanvas> Loading = new(nameof(LoadingCanvas), BuildLoading);

    public static readonly Template<MiniLoading> Spinner = new(
        nameof(MiniLoading),
        node =>
        {
            Canvas(node, CanvasOrder.Spinner);
            node.Add(Emblem.Swirl(140, SpinnerDegreesPerSecond).Grouped(out var group));
            FadeInLate(node, group, delay: 0.3f);
            return node.Attach(new MiniLoading());
        }
    );

    public static readonly Template<ScreenOverlayCanvasManager> InputBlocker = new(
        nameof(ScreenOverlayCanvasManager),
        node =>
        {
            Canvas(node, CanvasOrder.InputBlocker);
            return node.With(Blocker()).Attach(new ScreenOverlayCanvasManager());
        }
    );

    /// <summary>A loading screen for a wait that is long enough to read a tip. It starts hidden.</summary>
    public static readonly Template<SceneLoaderController> TipScreen = new("TipScreen", BuildTipScreen);

    private static SceneLoaderController BuildTipScreen(Node node)
    {
        var page = Stack(
            Surface("Boot/Sky").Fill(),
            Emblem.Build(360).At(Anchor.Center, y: 190),
            Column(
                    gap: 30,
                    Paper(Writing(lines: 3).Sized(32).As(out var tip)).MinSize(height: 170),
                    Bar(Tone.Main, height: 44).As(out var bar)
                )
                .Width(620)
                .At(Anchor.Bottom, y: 170)
        );
        Canvas(node.Hidden().Grouped(out var group), CanvasOrder.Loading)
            .With(page.Fill(), CircleFade().As(out var circle));
        return node.Attach(
            new SceneLoaderController
            {
                tips = GameTips.Keys,
                txtTip = tip,
                myCanvasGroup = group,
                mySliderLoading = bar,
                fullLoadingScreen = page,
                minimalLoadingScreen = circle,
            }
        );
    }

    private static UICircleFade CircleFade()
    {
        const float reach = 2 * Screen.Height;
        var hole = Surface("Ui/Widgets/iris").On(Anchor.Center);
        foreach (var side in new[] { Anchor.Top, Anchor.Bottom, Anchor.Left, Anchor.Right })
        {
            // Each sheet laps over the edge by a unit, so that no seam shows.
            var centre = (2 * side - Vector2.One) * (reach / 2 - 1);
            hole.With(Dimmer(1).Size(reach).On(side, centre.X, centre.Y));
        }
        return Stack(hole).Fill().Named("CircleFade").Attach(new UICircleFade { hole = hole.Rect });
    }

    private static LoadingCanvas BuildLoading(Node node)
    {
        var canvas = Canvas(node, CanvasOrder.Loading);
        var sign = Column(Emblem.Build(240), Text("UI/Loading")).Width(400).At(Anchor.Center);
        // The backdrop may still be on its way to the screen, and the half-built scene must not show meanwhile.
        var cover = Stack(Dimmer(1), Backdrop()).Fill();
        node.Add(Blocker(), cover, Stack(Dimmer(0.55f), sign).Fill().Grouped(out var group));

        // A battle takes about 0.3 seconds to load, and the menu more than 0.5.
        FadeInLate(node, group, delay: 0.6f);
        return node.Attach(new LoadingCanvas { sceneCover = cover, canvas = canvas });
    }

    /// <summary>Most waits are over soon, and should pass without a flicker.</summary>
    private static void FadeInLate(Node node, CanvasGroup group, float delay)
    {
        var end = delay + 0.2f;
        var fadeIn = new Clip("Show", end).Track(alpha => group.Alpha = alpha, (0, 0), (delay, 0), (end, 1));
        node.Attach(new Animator { UsesRealTime = true }).Add(fadeIn);
    }
}
