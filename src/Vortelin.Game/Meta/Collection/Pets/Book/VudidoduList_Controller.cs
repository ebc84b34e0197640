/*
 * Lays the kinds of the pet book out in a scroll list whose rows hold several cells each.
 * StartShowList stores the kinds and the selection and slides the grid in; StartChangeList changes
 * only the selection. Both pass OnShowRow to the scroll rect, and it fills a row from the stored
 * fields. Set callbackOnClickItem before showing the list, because the cells receive it as their
 * row is filled.
 */
namespace Vortelin.Game;

/// <summary>The grid of the pet book, under a count of the kinds collected.</summary>
public sealed class VudidoduList_Controller : Component
{
    public const float AwayY = -800;

    private const float SlideSeconds = 0.2f;

    public required OptimizedScrollRect scrollrectPetList;
    public required Label textCollectedAmount;
    public Action<IPetInfo.PetType>? callbackOnClickItem;

    private IReadOnlyList<IPetInfo.PetType> kinds = [];
    private IPetInfo.PetType selected;

    private int rowAmount => CellGrid.RowsFor(kinds.Count);

    public Wait StartShowList(IReadOnlyList<IPetInfo.PetType> listed, IPetInfo.PetType selectedKind, int ownedCount)
    {
        (kinds, selected) = (listed, selectedKind);
        textCollectedAmount.Text = $"{ownedCount}/{kinds.Count}";
        scrollrectPetList.StartShow(rowAmount, OnShowRow);
        return Node.Rect.TweenAnchoredY(0, SlideSeconds).WaitForEnd();
    }

    public void StartChangeList(IPetInfo.PetType selectedKind)
    {
        selected = selectedKind;
        scrollrectPetList.StartChange(rowAmount, OnShowRow);
    }

    public void Hide()
    {
        textCollectedAmount.TweenAlpha(0, SlideSeconds);
        Node.Rect.TweenAnchoredY(AwayY, SlideSeconds);
    }

    private void OnShowRow(Node rowObject, int rowIndex)
    {
        rowObject.SetActive(rowIndex < rowAmount);
        var cells = rowObject.Require<VudidoduListRow_Controller>().listItem_Controller;
        foreach (var (i, cell) in cells.Index())
        {
            // With 4 cells in a row, cell 1 of row 2 has place 2 * 4 + 1 = 9. In a book of 9 kinds
            // that is past the end, so the cell gets None and does not keep what it showed before.
            var place = rowIndex * cells.Count + i;
            var kind = place < kinds.Count ? kinds[place] : IPetInfo.PetType.None;
            cell.callbackOnClickItem = callbackOnClickItem;
            cell.StartShow(kind, isSelected: kind == selected);
        }
    }
}

/// <summary>A row of the pet book.</summary>
public sealed class VudidoduListRow_Controller : Component
{
    public required IReadOnlyList<VudidoduListItem_Controller> listItem_Controller;
}
