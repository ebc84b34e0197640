namespace Vortelin.Game;

/// <summary>Confirms a feeding.</summary>
public class WSFeedMountResponse : WSBaseDataResponse
{
    public bool isLevelUp;
}

/// <summary>The soulstones and gold left after a summoning.</summary>
public class WSSummonMountResponse : WSBaseDataResponse
{
    public int soulStone;
    public int gold;
}

/// <summary>The diamonds left after a quick summoning.</summary>
public class WSQuickSummonMountResponse : WSBaseDataResponse
{
    public int diamond;
}

/// <summary>A mount's new evolution level, and the gold and soulstones left.</summary>
public class WSEvolveMountResponse : WSBaseDataResponse
{
    public int levelEvolution;
    public int gold;
    public int soulStone;
}

/// <summary>A mount's own list of skill levels, already raised, and the soulstones and gold left.</summary>
public class WSUpgradeMountSkillResponse : WSBaseDataResponse
{
    public int soulStone;
    public required List<int> levelSkills;
    public int gold;
}

/// <summary>The balances after an attempt to upgrade, and the improved piece if it succeeded.</summary>
public class WSUpgradeEquipmentResponse : WSBaseDataResponse
{
    public int gold;
    public int diamond;
    public EquipmentItemData? newEquipment;
}

/// <summary>The next step of the equipment slots, and the balances left.</summary>
public class WSExtendEquipmentSlot : WSBaseDataResponse
{
    public BasicSlotInfo basicSlotEquipmentInfo = new();
    public int gold = DataManager.Instance.playerData.gold;
    public int diamond = DataManager.Instance.playerData.diamond;
}
