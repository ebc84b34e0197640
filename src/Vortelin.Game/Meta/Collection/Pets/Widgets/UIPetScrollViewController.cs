namespace Vortelin.Game;

/// <summary>A grid of any number of pets, which may begin with the button that buys more room.</summary>
public sealed class UIPetScrollViewController : Component
{
    private const int FewestRows = 4;
    private const float HideSeconds = 0.2f;

    public required OptimizedScrollRect scrollRect;
    public required CanvasGroup canvasGroup;

    /// <summary>Says why there is no pet to show.</summary>
    public required Node emptyNote;
    public Action<PetDetail?>? callbackOnClickPet;
    public Action? callbackOnClickExpand;

    private bool isShowExpandButton;

    public IReadOnlyList<PetDetail> listPetDetail { get; private set; } = [];

    public int rowAmount { get; private set; }

    /// <summary>The cells that are on show, from the top left.</summary>
    public IEnumerable<UIPetScrollViewItemController> Cells =>
        scrollRect
            .listItem.SelectMany(row => row.Require<UIPetScrollViewRowController>().listItemController)
            .Where(cell => cell.Node.IsActive);

    public Behavior StartShow(IReadOnlyList<PetDetail> list, bool showExpandButton)
    {
        Take(list, showExpandButton);
        emptyNote.SetActive(list.Count == 0);
        return scrollRect.StartShow(rowAmount, OnShowRow, CellGrid.RowDelay);
    }

    /// <summary>Swaps the content without leaving the place that the player has scrolled to.</summary>
    public void StartChange(IReadOnlyList<PetDetail> list, bool showExpandButton)
    {
        Take(list, showExpandButton);
        StopAllRoutines();
        StartRoutine(ScreenOverlayCanvasManager.During(CellGrid.Blink(canvasGroup, Refill)));
    }

    public Tween Hide() => canvasGroup.TweenAlpha(0, HideSeconds);

    private void Refill()
    {
        emptyNote.SetActive(listPetDetail.Count == 0);
        scrollRect.StartChange(rowAmount, OnChangeRow);
    }

    private void Take(IReadOnlyList<PetDetail> list, bool showExpandButton)
    {
        (listPetDetail, isShowExpandButton) = (list, showExpandButton);
        rowAmount = showExpandButton
            ? CellGrid.RowsFor(Math.Max(list.Count + 1, DataManager.Instance.petData.limitPetSlot))
            : Math.Max(CellGrid.RowsFor(list.Count), FewestRows);
    }

    private void OnShowRow(Node rowObject, int rowIndex) =>
        Prepare(rowObject, rowIndex)?.StartShow(EntriesOf(rowIndex), isShowExpandButton && rowIndex == 0);

    private void OnChangeRow(Node rowObject, int rowIndex) =>
        Prepare(rowObject, rowIndex)?.StartChange(EntriesOf(rowIndex), isShowExpandButton && rowIndex == 0);

    private UIPetScrollViewRowController? Prepare(Node rowObject, int rowIndex)
    {
        // Switching it off ends a reveal that is still under way.
        rowObject.SetActive(false);
        if (rowIndex >= rowAmount)
            return null;
        rowObject.SetActive(true);
        var row = rowObject.Require<UIPetScrollViewRowController>();
        row.Bind(callbackOnClickPet, callbackOnClickExpand);
        return row;
    }

    private PetDetail?[] EntriesOf(int rowIndex) => CellGrid.RowOf(listPetDetail, rowIndex, isShowExpandButton);
}
