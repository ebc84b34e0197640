namespace Vortelin.Game;

/// <summary>The pet kinds in the player's book.</summary>
public class WSGetVudidOduResponse : WSBaseDataResponse
{
    public List<IPetInfo.PetType> vudidodu = [];
}

/// <summary>A summoned pet; the caller takes the price and adds it.</summary>
public class WSSummonPet : WSBaseDataResponse
{
    public WSPetDetail? pet;
}

/// <summary>The gold after selling a pet.</summary>
public class WSSellPet : WSBaseDataResponse
{
    public int gold;
}

/// <summary>A pet's new lock state.</summary>
public class WSLockPet : WSBaseDataResponse
{
    public bool isLocked;
}

/// <summary>A pet's level after feeding, and the gold left.</summary>
public class WSLevelingPetResponse : WSBaseDataResponse
{
    public int level;
    public int exp;
    public int gold;
}

/// <summary>A pet's levels after evolving, the skill it learns, and the gold left.</summary>
public class WSEvolvePetResponse : WSBaseDataResponse
{
    public int level;
    public int levelEvolution;
    public int gold;
    public WSPassiveSkillDetail? newPassiveSkill;
}

/// <summary>A pet skill's new level, and the gold left.</summary>
public class WSUpgradePassiveSkillPetResponse : WSBaseDataResponse
{
    public int level;
    public int gold;
}

/// <summary>The gold left after rerolling a pet skill.</summary>
public class WSRerollPassiveSkillPetResponse : WSBaseDataResponse
{
    public int gold;
}

/// <summary>The next step of the pet slots, and the balances left.</summary>
public class WSExtendPetSlot : WSBaseDataResponse
{
    public BasicSlotInfo basicSlotPetInfo = new();
    public int gold = DataManager.Instance.playerData.gold;
    public int diamond = DataManager.Instance.playerData.diamond;
}
