/*
 * Moves mounts between two lists, the reserves and the chosen, and starts the run with the chosen
 * ones in the order they were picked. OnCreate links the clicks of each list to the handler that
 * takes a mount out of that list and adds it to the other. StartShow has to come before a submit,
 * since OnClickButtonSubmit writes the choice into the event data given there and passes that on
 * to DungeonRun.
 */
namespace Vortelin.Game;

/// <summary>Where the player picks the mounts that take over, in turn, in an interchange run.</summary>
public sealed class InterchangeEventPanelController : BackKeyPanel
{
    public required TeamMemberCard mountController;
    public required TeamMemberCard leftPetController;
    public required TeamMemberCard rightPetController;
    public required InterchangeEventMountListController mountListController;
    public required InterchangeEventMountListController mountSelectionController;
    public required Node txtNoReserves;

    private DungeonEvent_01_Data eventData = new();
    private bool isStarting;

    protected override string BackKeyEntry => "InterchangeEventPanelController_OnClickButtonBack";

    public void StartShow(DungeonEvent_01_Data newEventData, Action? newCallbackOnBack)
    {
        (eventData, onBack) = (newEventData, newCallbackOnBack);
        Show();

        var (mounts, pets) = (DataManager.Instance.mountData, DataManager.Instance.petData);
        mountController.SetData(mounts.currentMountDetail);
        leftPetController.SetData(pets.currentPetOnLeftDetail);
        rightPetController.SetData(pets.currentPetOnRightDetail);

        // FindAll makes a new list, so moving mounts to and fro here leaves the player's own list
        // as it was.
        var reserves = mounts.listMountDetail.FindAll(mount => mount.hasSummoned && mount != mounts.currentMountDetail);
        txtNoReserves.SetActive(reserves.Count == 0);
        mountSelectionController.StartShow([]);
        mountListController.StartShow(reserves);
    }

    public void OnClickSelectMount(MountDetail mount)
    {
        // The free cell is checked first because StartRemove already changes the list. With 10
        // cells and 10 mounts chosen, a click leaves the mount in reserve.
        if (mountSelectionController.HasFreeCell && mountListController.StartRemove(mount))
            mountSelectionController.StartAdd(mount);
    }

    public void OnClickRemoveMount(MountDetail mount)
    {
        SLog.Log($"Selected{mount.myInfo.mountName}");
        if (mountSelectionController.StartRemove(mount))
            mountListController.StartAdd(mount);
    }

    public void OnClickButtonSubmit()
    {
        if (isStarting || !DungeonRun.IsStillOn(eventData, OnButtonCloseClicked))
            return;
        // Set before the load begins, so that a second click does not start another.
        isStarting = true;
        eventData.listMountInterChange = [.. mountSelectionController.listMountDetail];
        StartRoutine(DungeonRun.LoadGamePlay(eventData));
    }

    protected override void OnCreate()
    {
        mountListController.callbackOnClick = OnClickSelectMount;
        mountSelectionController.callbackOnClick = OnClickRemoveMount;
    }
}
