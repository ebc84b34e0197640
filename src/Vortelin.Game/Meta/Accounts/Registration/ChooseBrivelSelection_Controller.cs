/*
 * Clicking an item runs FocusBrivel, which moves the selection to that item and hands its mount
 * type to the registered listener. There is no way back to an empty selection: once an item is
 * picked, it can only be replaced by another. The listener has to be set before the first click,
 * or that pick is reported to nobody.
 */
namespace Vortelin.Game;

/// <summary>The row of first mounts, of which the picked one takes off.</summary>
public sealed class ChooseBrivelSelection_Controller : Component
{
    public required List<ChooseBrivelSelectionItem_Controller> listItemController;
    public Action<IMountInfo.MountType>? callbackOnSelectBrivel;

    private ChooseBrivelSelectionItem_Controller? selectedItemController;

    public void FocusBrivel(ChooseBrivelSelectionItem_Controller? newSelectedItemController)
    {
        // A repeated click on the selected item ends here, so it neither plays the sound nor calls
        // the listener again.
        if (newSelectedItemController == null || newSelectedItemController == selectedItemController)
            return;
        // Only the first pick darkens the row, sparing the picked item; from the second on, just
        // the item that loses the selection is told to change.
        if (selectedItemController != null)
        {
            selectedItemController.StartUnselect();
        }
        else
        {
            foreach (var other in listItemController.Where(item => item != newSelectedItemController))
                other.chooseBrivelSelectionItemPanel.StartDarken();
        }
        selectedItemController = newSelectedItemController;
        selectedItemController.StartSelect();
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.buttonClicked);
        callbackOnSelectBrivel?.Invoke(selectedItemController.mountType);
    }

    protected override void OnCreate()
    {
        foreach (var item in listItemController)
            item.callbackOnClick = FocusBrivel;
    }
}
