namespace Vortelin.Game;

/// <summary>How monsters appear in menus.</summary>
public sealed class MonsterUIInfo
{
    public List<MonsterInfoItem> monsterInfos = [];

    public MonsterInfoItem? FindByMonsterID(IEnemyController.TypeEnemy monsterType) =>
        monsterInfos.Find(item => item.monsterType == monsterType);
}

/// <summary>One monster's entry in a menu list.</summary>
public sealed class MonsterInfoItem
{
    public bool isBoss;
    public IEnemyController.TypeEnemy monsterType;
    public ICharacterController.Element element;
    public string avatarPath = "";

    public Sprite? avatar => Constant.GetSprite(avatarPath);
}
