namespace Vortelin.Game;

/// <summary>Never lets its element get narrower, so that a ticking text doesn't shake its neighbours.</summary>
public sealed class UITimerFitter : UiComponent
{
    protected override void OnUpdate()
    {
        if (Rect.Width > Rect.MinSize.X)
            Rect.MinSize = Rect.MinSize.SetX(Rect.Width);
    }
}
