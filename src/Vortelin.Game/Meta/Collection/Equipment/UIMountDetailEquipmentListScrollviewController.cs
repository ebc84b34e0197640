using static Vortelin.Game.EquipmentListing;

namespace Vortelin.Game;

/// <summary>The grid of unworn equipment: the slot counter, the pieces, and an empty cell for each free slot.</summary>
public sealed class UIMountDetailEquipmentListScrollviewController : MountScreenPart
{
    private const float RowDelay = 0.2f;
    private const float FadeSeconds = 0.1f;

    public required OptimizedScrollRect scrollViewOptimizer;
    public required CanvasGroup canvasGroup;
    public required Node noteEmpty;

    public List<EquipmentItemData> listEquipment { get; private set; } = [];

    public int rowAmount { get; private set; }

    public Routine StartShow() => Restart(Show());

    public Routine StartChange() => Restart(Change());

    public void StartRefreshListEquipment()
    {
        listEquipment = Unworn();
        rowAmount = RowsFor(1 + Math.Max(listEquipment.Count, Inventory.limitEquipmentSlot));
        noteEmpty.SetActive(listEquipment.Count == 0);
    }

    private IEnumerator Show()
    {
        StartRefreshListEquipment();
        canvasGroup.Alpha = 1;
        yield return null;
        scrollViewOptimizer.StartShow(rowAmount, OnShowRow, RowDelay);
    }

    private IEnumerator Change()
    {
        yield return canvasGroup.TweenAlpha(0, FadeSeconds).WaitForEnd();
        StartRefreshListEquipment();
        scrollViewOptimizer.StartChange(rowAmount, OnShowRow);
        yield return canvasGroup.TweenAlpha(1, FadeSeconds).WaitForEnd();
    }

    private void OnShowRow(Node row, int rowIndex)
    {
        row.SetActive(rowIndex < rowAmount);
        // The counter has the first cell, and moves every piece on by one.
        var positions = Enumerable.Range(rowIndex * CellsPerRow - 1, CellsPerRow);
        row.Require<UIMountDetailEquipmentListScrollviewRow_Controller>()
            .StartShow([.. positions.Select(listEquipment.ElementAtOrDefault)], isShowExpandButton: rowIndex == 0);
    }
}
