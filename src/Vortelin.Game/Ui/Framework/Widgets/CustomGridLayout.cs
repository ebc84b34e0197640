namespace Vortelin.Game;

/// <summary>Scales the cells of a grid, in proportion, so that a number of columns fills its width.</summary>
public sealed class CustomGridLayout : Component
{
    private const int MostOffersInARow = 4;

    public required GridLayout _gridContainer;
    public required int _column;

    /// <summary>A row of offers: a few grow to the row's height, and with more the row takes theirs.</summary>
    public bool _isButtonOffer;

    /// <summary>A cell's height for each unit of its width.</summary>
    private float _scale;

    protected override void OnCreate()
    {
        _scale = _gridContainer.CellSize.Y / _gridContainer.CellSize.X;
        Log.Info($"Scale: {_scale}");
        Log.Info($"Cell Size: {_gridContainer.CellSize}");
    }

    protected override void OnEnable() => StartRoutine(Scheduler.Delay(null, FitCells));

    private void FitCells()
    {
        var container = _gridContainer.Rect;
        var usable = container.Width - _gridContainer.Spacing.X * (_column + 1);
        Log.Info($"Width: {container.Width}");
        Log.Info($"Width After: {usable}");
        var height = _scale * usable / _column;
        if (_isButtonOffer && container.Node.Children.Count(cell => cell.ActiveSelf) <= MostOffersInARow)
            height = Math.Max(height, container.Height);
        else if (_isButtonOffer)
            container.Height = height;
        _gridContainer.CellSize = new Vector2(height / _scale, height);
    }
}
