namespace Vortelin.Engine;

/// <summary>A component that works on its node's rectangle.</summary>
public abstract class UiComponent : Component
{
    public UiRect Rect => Node.Rect;

    private protected override void OnAttached() => Rect.InvalidateLayout();

    /// <summary>Stores a setting that the layout depends on.</summary>
    protected void SetLayoutValue<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        InvalidateLayout();
    }

    protected void InvalidateLayout()
    {
        if (IsAttached)
            Rect.InvalidateLayout();
    }
}
