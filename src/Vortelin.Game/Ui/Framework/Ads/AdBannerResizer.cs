namespace Vortelin.Game;

/// <summary>Moves panels out of the banner's way.</summary>
public sealed class AdBannerResizer : Component
{
    /// <summary>Leaves a little air above the banner.</summary>
    private const float BottomAllowance = 1.1f;

    public required IReadOnlyList<Panel> Panels;

    public event Action? _onChangedSize;

    /// <summary>Has the layers of a screen that reach its bottom edge end above the banner.</summary>
    public static Node Fit(Node screen)
    {
        var panels = screen
            .Children.Where(child => child.Get<AdBannerResizer>() == null)
            .Select(child => child.Rect)
            .Where(rect => rect.AnchorMin.Y == 0 && rect.AnchorMax.Y is 0 or 1)
            .Select(Panel.AsPlaced);
        screen.Attach(new AdBannerResizer { Panels = [.. panels] });
        return screen;
    }

    /// <summary>Has a full screen that can't give up any height shrink as a whole into the room above the banner.</summary>
    public static Node Shrink(Node screen)
    {
        const float lift = TipBanner.Height / 2;
        var scale = new Vector2(1 - TipBanner.Height / Screen.Height);
        screen.Attach(new AdBannerResizer { Panels = [new(screen.Rect, -lift, lift / BottomAllowance, 0, 0, scale)] });
        return screen;
    }

    public void CallOnBannerShowed() => Arrange(hasBanner: true);

    /// <summary>Nothing in the game uses it at present.</summary>
    public void CallOnBannerHide() => Arrange(hasBanner: false);

    // The strip may be created after this component, but never later than its first frame.
    protected override void OnStart()
    {
        if (AdStickyBanner.Current is not { } strip)
            return;

        strip.OnPayingUserStatusChanged += updateChange;
        if (strip.TakesRoom)
            CallOnBannerShowed();
    }

    protected override void OnDestroy() => AdStickyBanner.Current?.OnPayingUserStatusChanged -= updateChange;

    private static bool IsFullHeight(UiRect rect) => rect.AnchorMin.Y == 0 && rect.AnchorMax.Y == 1;

    private void updateChange(bool isPayingUser) => Arrange(AdStickyBanner.Instance.TakesRoom);

    private void Arrange(bool hasBanner)
    {
        foreach (var panel in Panels)
        {
            var rect = panel.PanelSafeArea;
            var (top, bottom) = hasBanner
                ? (panel.OffsetTop, panel.OffsetBottom * BottomAllowance)
                : (panel.OriginTop, panel.OriginBottom);
            if (IsFullHeight(rect))
            {
                rect.SetTop(top);
                rect.SetBottom(bottom);
            }
            else
            {
                rect.AnchoredPosition = rect.AnchoredPosition.SetY(top);
            }
            if (panel.Scale is { } scale)
                rect.Node.Scale = hasBanner ? scale : Vector2.One;
        }

        _onChangedSize?.Invoke();
    }

    /// <summary>
    /// A panel with its margins: the offsets with the banner, the origins without. One that doesn't stretch over the
    /// full height keeps its size, and has its height above its anchor for a top.
    /// </summary>
    public sealed record Panel(
        UiRect PanelSafeArea,
        float OffsetTop,
        float OffsetBottom,
        float OriginTop,
        float OriginBottom,
        Vector2? Scale = null
    )
    {
        /// <summary>Where it is now without the banner, and clear of it with.</summary>
        public static Panel AsPlaced(UiRect rect)
        {
            if (!IsFullHeight(rect))
                return new(rect, rect.AnchoredPosition.Y + TipBanner.Height, 0, rect.AnchoredPosition.Y, 0);
            var (top, bottom) = (-rect.OffsetMax.Y, rect.OffsetMin.Y);
            return new(rect, top, (bottom + TipBanner.Height) / BottomAllowance, top, bottom);
        }
    }
}
