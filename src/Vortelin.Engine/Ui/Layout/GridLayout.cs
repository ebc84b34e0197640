namespace Vortelin.Engine;

/// <summary>Cells of one size, filled row by row from the top.</summary>
public sealed class GridLayout : LayoutGroup
{
    /// <summary>Keeps a row that fits exactly from losing a cell to rounding.</summary>
    private const float Tolerance = 0.01f;

    public Vector2 CellSize
    {
        get;
        set => SetLayoutValue(ref field, value);
    } = new(100);

    public Vector2 Spacing
    {
        get;
        set => SetLayoutValue(ref field, value);
    }

    /// <summary>The cells in a row; 0 takes as many as fit.</summary>
    public int Columns
    {
        get;
        set => SetLayoutValue(ref field, value);
    }

    /// <summary>Aligns a last row that is not full by itself, rather than starting it in the first column.</summary>
    public bool AlignsShortRow
    {
        get;
        set => SetLayoutValue(ref field, value);
    }

    private Vector2 Pitch => CellSize + Spacing;

    protected override float MeasureInnerWidth() => SizeOf(Columns > 0 ? Columns : Items.Count, 1).X;

    protected override float MeasureInnerHeight(float innerWidth) => SizeOf(1, RowsOf(ColumnsIn(innerWidth))).Y;

    protected override void ArrangeItems(Vector2 room)
    {
        var columns = ColumnsIn(room.X);
        var rows = RowsOf(columns);
        for (var i = 0; i < Items.Count; i++)
        {
            var (row, column) = Math.DivRem(i, columns);
            int cellsInRow = AlignsShortRow ? Math.Min(columns, Items.Count - row * columns) : columns;
            Place(Items[i], Align(SizeOf(cellsInRow, rows), room) + new Vector2(column, row) * Pitch, CellSize);
        }
    }

    private int ColumnsIn(float width) =>
        Columns > 0 ? Columns : Math.Max(1, (int)((width + Spacing.X + Tolerance) / Math.Max(Pitch.X, 1)));

    private int RowsOf(int columns) => (Items.Count + columns - 1) / columns;

    private Vector2 SizeOf(int columns, int rows) => Vector2.Max(default, new Vector2(columns, rows) * Pitch - Spacing);
}
