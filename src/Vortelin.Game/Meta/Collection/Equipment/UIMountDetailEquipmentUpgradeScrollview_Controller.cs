/*
 * Fills a scrolling grid with candidate pieces, row by row, through callbacks that the scroll rect
 * is given. StartShow sets the list and the number of rows and has to come first; StartChange
 * swaps the list but keeps that number. The callbacks read the list as it stands when a row is
 * filled, so it is set before the scroll rect is called.
 */
namespace Vortelin.Game;

/// <summary>The grid of pieces that can be sacrificed. It keeps the rows that it is shown with, since they only get fewer.</summary>
public sealed class UIMountDetailEquipmentUpgradeScrollview_Controller : MountScreenPart
{
    public required OptimizedScrollRect optimizedScrollRect;
    public required Node noteEmpty;

    /// <summary>Cells unfold as the grid appears, but not as it scrolls.</summary>
    private bool isAppearing;

    public List<EquipmentItemData> listEquipmentDetail { get; private set; } = [];

    public int rowAmount { get; private set; }

    public void StartShow(List<EquipmentItemData> candidates)
    {
        listEquipmentDetail = candidates;
        // At least one cell more than there are candidates: with 30 candidates and a limit of 20,
        // rows are made for 31 cells, and with 5 candidates for 20.
        rowAmount = CellGrid.RowsFor(Math.Max(candidates.Count + 1, Inventory.limitEquipmentSlot));
        noteEmpty.SetActive(candidates.Count == 0);
        // Raised only for the length of the call. Rows filled within it unfold by column, so
        // column 2 waits 2 * FlipSeconds, while rows filled later get null for a delay.
        isAppearing = true;
        optimizedScrollRect.StartShow(rowAmount, OnShowRow);
        isAppearing = false;
    }

    public void StartChange(List<EquipmentItemData> candidates)
    {
        listEquipmentDetail = candidates;
        noteEmpty.SetActive(candidates.Count == 0);
        optimizedScrollRect.StartChange(rowAmount, OnChangeRow);
    }

    private void OnShowRow(Node row, int rowIndex) =>
        Fill(
            row,
            rowIndex,
            (cell, piece, column) => cell.StartShow(piece, isAppearing ? column * SacrificeCell.FlipSeconds : null)
        );

    private void OnChangeRow(Node row, int rowIndex) =>
        Fill(row, rowIndex, (cell, piece, _) => cell.StartChange(piece));

    private void Fill(Node row, int rowIndex, Action<SacrificeCell, EquipmentItemData?, int> show)
    {
        row.SetActive(rowIndex < rowAmount);
        var cells = row.Require<UIMountDetailEquipmentUpgradeScrollviewRow_Controller>().listRowItem;
        foreach (var (column, piece) in CellGrid.RowOf(listEquipmentDetail, rowIndex).Index())
            show(cells[column], piece, column);
    }
}

/// <summary>A row of that grid.</summary>
public sealed class UIMountDetailEquipmentUpgradeScrollviewRow_Controller : Component
{
    public required IReadOnlyList<SacrificeCell> listRowItem;
}
