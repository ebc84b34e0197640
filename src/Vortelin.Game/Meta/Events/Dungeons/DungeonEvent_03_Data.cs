/*
 * Reads a mount, two pets and a team id from the event's JSON besides the shared dungeon values,
 * and opens at a configured player level.
 */
namespace Vortelin.Game;

/// <summary>Tour de Sky, which everyone flies with the same borrowed team. Its fields are saved.</summary>
public class DungeonEvent_03_Data : DungeonEventData
{
    public MountDetail? mount;
    public PetDetail? leftPet;
    public PetDetail? rightPet;
    public int teamId;

    public override int levelUnlocked => GameInformation.instance.tourTheSkyUnlockLevel;

    public override void InitData(WSEventData description)
    {
        // ReadCommonValues keeps these localized texts wherever the JSON value has null for them.
        myName = Loc.Get("Dungeons/TourDeSky");
        mySlogan = Loc.Get("Dungeons/TourDeSky_Slogan");
        base.InitData(description);
    }

    public override void InitDataFromJsonString()
    {
        if (ReadValue<WSDungeonEvent_03_Data>() is not { } value)
            return;

        teamId = value.teamId;
        // A null entry clears the earlier mount or pet instead of keeping it.
        mount = value.mount == null ? null : new MountDetail(value.mount);
        leftPet = value.leftPet == null ? null : new PetDetail(value.leftPet);
        rightPet = value.rightPet == null ? null : new PetDetail(value.rightPet);
        ReadCommonValues(value);
    }
}
