namespace Vortelin.Game;

/// <summary>The mount interchange, flown with several mounts in turn.</summary>
public class DungeonEvent_01_Data : DungeonEventData
{
    public List<MountDetail> listMountInterChange = [];

    public override void InitDataFromJsonString()
    {
        if (ReadValue<WSDungeonEvent_01_Data>() is not { } value)
            return;

        ReadCommonValues(value);
        listMountInterChange = [];
    }
}
