namespace Vortelin.Game;

/// <summary>The base of debug overlays, which are laid out from the top left of a reference screen.</summary>
public abstract class TestUI : Component
{
    public static readonly Vector2 SCREEN_SIZE = new(640, 1136);

    protected abstract void UpdateGUI();

    protected override void OnLateUpdate() => UpdateGUI();

    protected static void Place(UiRect rect, Rect area)
    {
        var scale = Screen.Size / SCREEN_SIZE;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = Anchor.TopLeft;
        rect.Size = area.Size * scale;
        rect.AnchoredPosition = new Vector2(area.X, -area.Y) * scale;
    }
}
