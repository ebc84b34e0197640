namespace Vortelin.Game;

/// <summary>The special enemies that an event brings.</summary>
public class WSEventInGame_00_Data
{
    public List<TypeSpecialEnemyAppearDetail>? listTypeSpecialEnemyAppear;
}

/// <summary>A special enemy and how often it appears.</summary>
public class TypeSpecialEnemyAppearDetail
{
    public IEnemyController.TypeEnemy typeEnemy;
    public int summonRate;
}

/// <summary>The enemies whose defeat earns event currency.</summary>
public class WSEventInGame_01_Data
{
    public List<IEnemyController.TypeEnemy>? listTypeEnemyCheckToAddEventCurrency;
}

/// <summary>How much longer partners stay.</summary>
public class WSEventInGame_02_Data
{
    public float percentTimePartnerActiveBonus;
}

/// <summary>How much more experience pets earn.</summary>
public class WSEventInGame_03_Data
{
    public float percentPetExpBonus;
}

/// <summary>How much more gold bosses drop.</summary>
public class WSEventInGame_06_Data
{
    public float percentNumGoldItemDropBonusFromBoss;
}

/// <summary>What magic chests drop during an event.</summary>
public class WSEventInGame_07_Data
{
    public WeightDropPowerUpData? weightDropPowerUpInfoOfMagicChest;
}
