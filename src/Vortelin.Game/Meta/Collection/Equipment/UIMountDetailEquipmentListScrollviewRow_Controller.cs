namespace Vortelin.Game;

/// <summary>A row of the equipment grid. In the first, the counter stands in for the first cell.</summary>
public sealed class UIMountDetailEquipmentListScrollviewRow_Controller : Component
{
    public required IReadOnlyList<UIMountDetailEquipmentListScrollviewRowItem_Controller> listItemController;
    public required UIMountDetailEquipmentListScrollviewRowItem_Expand_Controller expandButtonController;

    public void StartShow(IReadOnlyList<EquipmentItemData?> pieces, bool isShowExpandButton)
    {
        foreach (var (cell, piece) in listItemController.Zip(pieces))
            cell.StartShow(piece);
        listItemController[0].Node.SetActive(!isShowExpandButton);
        expandButtonController.Node.SetActive(isShowExpandButton);
        if (isShowExpandButton)
            expandButtonController.StartRefresh();
    }
}

/// <summary>A cell of the equipment grid, which opens its piece.</summary>
public sealed class UIMountDetailEquipmentListScrollviewRowItem_Controller : MountScreenPart
{
    public required EquipmentCell viewObject;

    public EquipmentItemData? equipmentDetail { get; private set; }

    public void StartShow(EquipmentItemData? piece) => viewObject.Show(equipmentDetail = piece, marksNew: true);

    public void OnClick()
    {
        if (equipmentDetail is not { } piece)
            return;
        piece.isNew = false;
        viewObject.Show(piece);
        Host.OnClickEquipment(piece);
    }
}

/// <summary>The cell that counts the slots in use, flashes when none is left, and sells more.</summary>
public sealed class UIMountDetailEquipmentListScrollviewRowItem_Expand_Controller : MountScreenPart
{
    public const string IdleState = "ExpandButton_Idle";
    public const string FlashState = "ExpandButton_Flash";

    public required Animator animator;
    public required Label textItemAmount;
    public required Label textItemLimit;

    public void StartRefresh()
    {
        textItemAmount.Text = $"{Inventory.totalEquipmentsNotUsed} ";
        textItemLimit.Text = $"/ {Inventory.limitEquipmentSlot}";
        animator.Play(Inventory.totalEquipmentSlotsEmpty > 0 ? IdleState : FlashState);
    }

    public void OnClickButton() => Host.StartExpandEquipmentList();
}
