namespace Vortelin.Game;

/// <summary>A group of monster types, of which a stage draws some by weight.</summary>
public sealed class ListWaveTypeInfo
{
    /// <summary>A label for designers.</summary>
    public string myName = "";

    /// <summary>How many types the stage takes, both ends included.</summary>
    public RandomValue numTypesCanBeCreated = new();
    public List<SecondaryMonsterTypeInfo> listMonsterTypeInfo = [];
}

/// <summary>A monster type and its weight in its group.</summary>
public sealed class SecondaryMonsterTypeInfo
{
    public required MonsterTypeInfo monsterTypeInfo;
    public int weight = 1;
}
