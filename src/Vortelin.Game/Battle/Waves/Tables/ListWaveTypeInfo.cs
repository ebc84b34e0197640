namespace Vortelin.Game;

/// <summary>A group of monster types, of which a stage draws some by weight.</summary>
public sealed class ListWaveTypeInfo
{
    /// <summary>How many types the stage takes, both ends included.</summary>
    public RandomValue numTypesCanBeCreated = new();
    public List<SecondaryMonsterTypeInfo> listMonsterTypeInfo = [];

    public ListWaveTypeInfo() { }

    /// <summary>The tables' short form: a group of which a stage takes exactly that many draws.</summary>
    public ListWaveTypeInfo(int count, List<SecondaryMonsterTypeInfo> types) =>
        (numTypesCanBeCreated, listMonsterTypeInfo) = (new(count, count), types);
}

/// <summary>A monster type and its weight in its group.</summary>
public sealed class SecondaryMonsterTypeInfo
{
    public required MonsterTypeInfo monsterTypeInfo;
    public int weight = 1;

    public static SecondaryMonsterTypeInfo FromTable(string name) =>
        new() { monsterTypeInfo = MonsterTypeInfo.FromTable(name) };
}
