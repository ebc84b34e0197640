/*
 * Sets a grid's cell height from the grid's current height, once at start and again at each banner
 * event until destruction, leaving the cell width alone.
 */
namespace Vortelin.Game;

/// <summary>Squeezes the rows of a two-column grid into the height that the banner leaves.</summary>
public sealed class CustomSizeGrid : Component
{
    private const float BODER_DISTANCE = 5;
    private const float Columns = 2;

    public required GridLayout gridLayout;
    public float maxHeight = 200;

    public void CalculateSize()
    {
        // Five active cells give 2.5, so 3 rows; a height of 480 then makes cells of 160 - 5 =
        // 155. At least one row is counted, so an empty grid doesn't divide by zero.
        var rows = Math.Max(1, Maths.CeilToInt(gridLayout.Node.Children.Count(cell => cell.ActiveSelf) / Columns));
        gridLayout.CellSize = gridLayout.CellSize.SetY(
            Math.Min(maxHeight, gridLayout.Rect.Height / rows) - BODER_DISTANCE
        );
    }

    protected override void OnStart()
    {
        AdsMediation.Current?.onBannerShowed += CalculateSize;
        AdsMediation.Current?.onHideBanner += CalculateSize;
        CalculateSize();
    }

    protected override void OnDestroy()
    {
        AdsMediation.Current?.onBannerShowed -= CalculateSize;
        AdsMediation.Current?.onHideBanner -= CalculateSize;
    }
}
