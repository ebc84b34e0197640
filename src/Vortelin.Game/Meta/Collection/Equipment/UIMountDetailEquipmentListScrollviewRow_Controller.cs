/*
 * Puts up to five pieces into the cells of one grid row and, in the first row, shows the slot
 * counter instead of the first cell. The grid calls StartChange to fill a row and then, on its
 * entrance, StartShow to fade it in. A click on a filled cell goes to the host screen with the
 * piece, and a click on the counter asks the host to expand the list.
 */
namespace Vortelin.Game;

/// <summary>A row of the equipment grid. In the first, the counter stands in for the first cell.</summary>
public sealed class UIMountDetailEquipmentListScrollviewRow_Controller : MountScreenPart
{
    public required IReadOnlyList<UIMountDetailEquipmentListScrollviewRowItem_Controller> listItemController;
    public required UIMountDetailEquipmentListScrollviewRowItem_Expand_Controller expandButtonController;

    /// <summary>Fades the cells in from left to right.</summary>
    public void StartShow()
    {
        expandButtonController.StartShow();
        foreach (var (column, cell) in listItemController.Index())
            CellGrid.FadeIn(cell.viewObject.canvasGroup, column);
    }

    public void StartChange(IReadOnlyList<EquipmentItemData?> pieces, bool isShowExpandButton)
    {
        // Cells are paired by position and a null piece empties its cell, so a reused row keeps
        // nothing of its former content.
        foreach (var (cell, piece) in listItemController.Zip(pieces))
            cell.StartChange(piece);
        // Both nodes are set on every call, because a row that served as the first may be reused
        // further down, and the reverse. The first row's pieces begin with a null, so the hidden
        // cell hides no piece.
        listItemController[0].Node.SetActive(!isShowExpandButton);
        expandButtonController.Node.SetActive(isShowExpandButton);
        if (isShowExpandButton)
            expandButtonController.StartRefresh();
    }

    protected override void OnCreate() =>
        expandButtonController.callbackOnClickExpand = () => Host.StartExpandEquipmentList();
}

/// <summary>A cell of the equipment grid, which opens its piece.</summary>
public sealed class UIMountDetailEquipmentListScrollviewRowItem_Controller : MountScreenPart
{
    public required EquipmentCell viewObject;

    public EquipmentItemData? equipmentDetail { get; private set; }

    public void StartChange(EquipmentItemData? piece) => viewObject.Show(equipmentDetail = piece, marksNew: true);

    public void OnClick()
    {
        // An empty cell has nothing to open.
        if (equipmentDetail is not { } piece)
            return;
        SLog.Log($"Clicked Equipment With ID:{piece.id}");
        piece.isNew = false;
        // Drawn again without marksNew, so the mark disappears at once, not only at the next
        // refill.
        viewObject.Show(piece);
        Host.OnClickEquipment(piece);
    }
}
