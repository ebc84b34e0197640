namespace Vortelin.Game;

/// <summary>Moves the edges of full-height panels out of the banner's way.</summary>
public sealed class AdBannerResizer : Component
{
    /// <summary>Leaves a little air above the banner.</summary>
    private const float BottomAllowance = 1.1f;

    public required IReadOnlyList<Panel> Panels;

    public event Action? _onChangedSize;

    public void CallOnBannerShowed() => Arrange(hasBanner: true);

    public void CallOnBannerHide() => Arrange(hasBanner: false);

    // The strip may be created after this component, but never later than its first frame.
    protected override void OnStart()
    {
        if (AdStickyBanner.Current is not { } strip)
            return;

        strip.OnPayingUserStatusChanged += updateChange;
        updateChange(strip.IsPayingUser);
    }

    protected override void OnDestroy() => AdStickyBanner.Current?.OnPayingUserStatusChanged -= updateChange;

    private void updateChange(bool isPayingUser) => Arrange(AdStickyBanner.Instance.TakesRoom);

    private void Arrange(bool hasBanner)
    {
        foreach (var panel in Panels)
        {
            var rect = panel.PanelSafeArea;
            rect.SetTop(hasBanner ? panel.OffsetTop : panel.OriginTop);
            rect.SetBottom(hasBanner ? panel.OffsetBottom * BottomAllowance : panel.OriginBottom);
            if (panel.Scale is { } scale)
                rect.Node.Scale = hasBanner ? scale : Vector2.One;
        }

        _onChangedSize?.Invoke();
    }

    /// <summary>A panel with its margins: the offsets with the banner, the origins without.</summary>
    public sealed record Panel(
        UiRect PanelSafeArea,
        float OffsetTop = 0,
        float OffsetBottom = TipBanner.Height,
        float OriginTop = 0,
        float OriginBottom = 0,
        Vector2? Scale = null
    );
}
