/*
 * Fills an optimized scroll view with rows of unworn equipment. StartShow builds the grid with its
 * row-by-row entrance, while StartChange fades it out, refills it and fades it in. Both first call
 * StartRefreshListEquipment, because the row callbacks read listEquipment and rowAmount.
 */
namespace Vortelin.Game;

/// <summary>The grid of unworn equipment: the slot counter, the pieces, and an empty cell for each free slot.</summary>
public sealed class UIMountDetailEquipmentListScrollviewController : MountScreenPart
{
    public required OptimizedScrollRect scrollViewOptimizer;
    public required CanvasGroup canvasGroup;
    public required Node noteEmpty;

    public List<EquipmentItemData> listEquipment { get; private set; } = [];

    public int rowAmount { get; private set; }

    public Routine StartShow() => Restart(Show());

    public Routine StartChange() => Restart(CellGrid.Blink(canvasGroup, Refill));

    public void StartRefreshListEquipment()
    {
        listEquipment = EquipmentListing.Unworn();
        // The added 1 is the counter's cell. With 12 pieces and 30 slots, 31 cells make (31 + 4) /
        // 5 = 7 rows; if pieces outnumber slots, their count decides, so none is cut off.
        rowAmount = CellGrid.RowsFor(1 + Math.Max(listEquipment.Count, Inventory.limitEquipmentSlot));
        noteEmpty.SetActive(listEquipment.Count == 0);
    }

    private IEnumerator Show()
    {
        StartRefreshListEquipment();
        // An earlier blink may have left the grid faded.
        canvasGroup.Alpha = 1;
        yield return null;
        scrollViewOptimizer.StartShow(rowAmount, OnShowRow, CellGrid.RowDelay);
    }

    private void Refill()
    {
        StartRefreshListEquipment();
        scrollViewOptimizer.StartChange(rowAmount, OnChangeRow);
    }

    private void OnShowRow(Node row, int rowIndex)
    {
        OnChangeRow(row, rowIndex);
        row.Require<UIMountDetailEquipmentListScrollviewRow_Controller>().StartShow();
    }

    private void OnChangeRow(Node row, int rowIndex)
    {
        // The scroll view may hand over a row past the end, which is hidden rather than shown with
        // empty cells.
        row.SetActive(rowIndex < rowAmount);
        // Row 0 starts at entry -1, which yields null for the cell under the counter; row 1
        // therefore starts at entry 4.
        row.Require<UIMountDetailEquipmentListScrollviewRow_Controller>()
            .StartChange(CellGrid.RowOf(listEquipment, rowIndex, hasCounter: true), isShowExpandButton: rowIndex == 0);
    }
}
