namespace Vortelin.Game;

/// <summary>Finds the wave system's type for a monster kind, so that a stage can feature it.</summary>
public sealed class MonsterTypeList
{
    public List<MonsterTypeListItem> monsterTypes = [];
}

/// <summary>A monster kind and its type in the wave system.</summary>
public sealed class MonsterTypeListItem
{
    public IEnemyController.TypeEnemy typeEnemy;
    public required MonsterTypeInfo monsterType;
}
