namespace Vortelin.Game;

/// <summary>Sets one margin of a stretched rectangle. Its size is set through its own properties.</summary>
public static class RectTransformExtensions
{
    /// <summary>Nothing in the game uses it at present.</summary>
    public static void SetLeft(this UiRect rect, float left) => rect.OffsetMin = rect.OffsetMin.SetX(left);

    /// <summary>Nothing in the game uses it at present.</summary>
    public static void SetRight(this UiRect rect, float right) => rect.OffsetMax = rect.OffsetMax.SetX(-right);

    public static void SetTop(this UiRect rect, float top) => rect.OffsetMax = rect.OffsetMax.SetY(-top);

    public static void SetBottom(this UiRect rect, float bottom) => rect.OffsetMin = rect.OffsetMin.SetY(bottom);
}
