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
            Kit.Canvas(node, CanvasOrder.Spinner);
            node.Add(Emblem.Swirl(140, SpinnerDegreesPerSecond));
            return node.Attach(new MiniLoading());
        }
    );

    public static readonly Template<ScreenOverlayCanvasManager> InputBlocker = new(
        nameof(ScreenOverlayCanvasManager),
        node =>
        {
            Kit.Canvas(node, CanvasOrder.InputBlocker);
            return node.With(Kit.Blocker()).Attach(new ScreenOverlayCanvasManager());
        }
    );

    private static LoadingCanvas BuildLoading(Node node)
    {
        Kit.Canvas(node, CanvasOrder.Loading);
        var sign = Kit.Column(Emblem.Build(240), Kit.Text("UI/Loading")).Width(400).At(Anchor.Center);
        node.Add(
            Kit.Blocker(),
            Kit.Backdrop().As(out var cover),
            Kit.Stack(Kit.Dimmer(0.55f), sign).Fill().Grouped(out var group)
        );

        // Most waits are over within a few frames, and should pass without a flicker.
        var fadeIn = new Clip("Show", 0.35f).Track(alpha => group.Alpha = alpha, (0, 0), (0.15f, 0), (0.35f, 1));
        node.Attach(new Animator { UsesRealTime = true }).Add(fadeIn);
        return node.Attach(new LoadingCanvas { sceneCover = cover });
    }
}
