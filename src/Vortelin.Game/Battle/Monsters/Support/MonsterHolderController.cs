namespace Vortelin.Game;

/// <summary>A template to use from a level on.</summary>
public sealed class MonsterCustomLevelInfo
{
    public Template? prefab;
    public int minLevelCanSummon;
}

/// <summary>Stands, in a wave, for a monster whose grade depends on the level.</summary>
public sealed class MonsterHolderController : Component
{
    public Template? prefabDefault;

    /// <summary>In ascending order of level.</summary>
    public List<MonsterCustomLevelInfo> listMonsterInfo = [];

    public Template? GetPrefabMonster(int customLevel)
    {
        if (prefabDefault == null)
        {
            Log.Error("PrefabDefault in MonsterHolder is Null");
            return null;
        }
        if (listMonsterInfo.FindLast(info => info.minLevelCanSummon <= customLevel) is not { } reached)
            return prefabDefault;
        if (reached.prefab == null)
            Log.Error("Prefab MonsterCustomLevelInfo is Null! Get a default prefab.");
        return reached.prefab ?? prefabDefault;
    }
}
