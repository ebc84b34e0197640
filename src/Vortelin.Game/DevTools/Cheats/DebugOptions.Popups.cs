/*
 * Raises a dialog and two reward popups through PopupManager to try out their looks. The dialog's
 * answer only writes to the log, but the pet popup adds a pet to the player's data on each press.
 */
namespace Vortelin.Game;

// Popups with made-up contents.
public sealed partial class DebugOptions
{
    private const string SamplePopups = "Popups";

    [Option(SamplePopups)]
    public void TestCreatePopupDialog() =>
        PopupManager.Instance.CreatePopupDialog(
            "Title",
            "Message",
            Constant.kYes,
            Constant.kNo,
            () => Log.Info("Submit!"),
            callbackCancel: null
        );

    /// <summary>The pet is a real one.</summary>
    [Option(SamplePopups)]
    public void TestCreatePopupDialog2() =>
        PopupManager.Instance.CreatePopupReward(Data.petData.AddNewPet(IPetInfo.PetType.Pet_01));

    /// <summary>
    /// This item is built for the popup alone and isn't put into the inventory here.
    /// </summary>
    [Option(SamplePopups)]
    public void TestCreatePopupDialog3() =>
        PopupManager.Instance.CreatePopupReward(
            new EquipmentItemData
            {
                infoId = ItemInfo.ItemID.Equipment_Jewelry_00,
                primaryStat = new() { id = EquipmentItemStatId.IncreaseMountCriticalRate, value = 5 },
            }
        );
}
