namespace Vortelin.Engine;

/// <summary>A component that knows how much room it needs. It calls <see cref="UiRect.InvalidateLayout"/> on a change.</summary>
public interface ILayoutContent
{
    float MeasureWidth();

    float MeasureHeight(float width);
}
