namespace Vortelin.Game;

/// <summary>Opens the pet book.</summary>
public class VudidoduUIData : BaseUIData
{
    public Action? newCallbackOnClickBack;
}

/// <summary>Opens the list of pets.</summary>
public class PetListUIData : BaseUIData
{
    public Action? newCallbackOnClose;
    public int selectedTab;
    public bool isFromMainMenu = true;
}

/// <summary>Opens one pet.</summary>
public class PetDetailUIData : BaseUIData
{
    public PetDetail? petDetail;
    public IPetInfo.PetType petType;
    public Action? onClose;
}

/// <summary>Opens a mount; the hub fills in the current one when none is given.</summary>
public class MountDetailUIData : BaseUIData
{
    public const int StatsTab = 0;
    public const int SkillTab = 1;
    public const int EquipmentTab = 2;

    public int TabInit;
    public MountDetail? CurrentMountDetail;
}
