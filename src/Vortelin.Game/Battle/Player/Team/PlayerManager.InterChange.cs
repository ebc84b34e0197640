namespace Vortelin.Game;

public partial class PlayerManager
{
    /// <summary>The mounts that take over in turn as each one falls.</summary>
    public readonly List<IMountController> listMountInterChange = [];
    public int indexMountInterChange;

    public bool canSummonMountInterChange => indexMountInterChange < listMountInterChange.Count;

    /// <summary>Names those mounts for error reports.</summary>
    public string myInterChangeInfo { get; private set; } = "";

    public void SetUpListMountInterChange()
    {
        if (DataManager.Instance.currentDungeonEventData is not DungeonEvent_01_Data dungeon)
            return;

        foreach (var record in dungeon.listMountInterChange.OfType<MountDetail>())
        {
            var mount = CreateMount(record);
            mount.InstallForMountInterChange(record);
            if (Mode.canAttack)
            {
                mount.InstallPassiveSkill();
                mount.InstallMyEquipment();
            }

            mount.Node.SetActive(false);
            listMountInterChange.Add(mount);
            myInterChangeInfo += $"{mount.Node.Name}|";
        }

        indexMountInterChange = 0;
    }

    /// <summary>Replaces the fallen mount with the next, which takes over its pets.</summary>
    public void SetUpCallMountInterChange()
    {
        if (!canSummonMountInterChange)
        {
            SLog.LogError("SETUP Tào lao!!!"); // A bogus set-up.
            return;
        }

        var mount = listMountInterChange[indexMountInterChange++];
        mount.Node.SetActive(true);
        mount.SetBeforeAppearingForMountInterChange();

        // The pets change hands first, or they would be destroyed along with their old mount.
        foreach (var (slot, pet) in dictPetControllers)
        {
            pet.InstallAgainForNewMountInterChange(mount);
            pet.SetUpFollow(SlotOf(mount, slot));
            pet.JumpToSlot();
            mount.AddToMyListPet(pet, false);
        }

        mountController?.SelfDestruction();
        mountController = mount;
        if (Mode.canAttack)
        {
            InstallPetSkills();
            InstallGunsAndActiveSkill(mount);
        }

        FlyIn(mount);
    }
}
