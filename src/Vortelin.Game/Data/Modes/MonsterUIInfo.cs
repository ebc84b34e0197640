namespace Vortelin.Game;

/// <summary>How monsters appear in menus.</summary>
public sealed class MonsterUIInfo
{
    public List<MonsterInfoItem> monsterInfos = [];

    /// <summary>The entry of the table, or else the one that the monster's own row makes.</summary>
    public MonsterInfoItem? FindByMonsterID(IEnemyController.TypeEnemy monsterType) =>
        monsterInfos.Find(item => item.monsterType == monsterType)
        ?? Catalog.Find<MonsterInfoItem>(MonsterInfoItem.Folder + monsterType.ToString().Replace("_", ""));
}

/// <summary>One monster's entry in a menu list.</summary>
public sealed class MonsterInfoItem
{
    /// <summary>Where monsters enter themselves, by the id of their row.</summary>
    public const string Folder = "Menu/Monsters/";

    public bool isBoss;
    public IEnemyController.TypeEnemy monsterType;
    public ICharacterController.Element element;
    public string avatarPath = "";

    public Sprite? avatar => Constant.GetSprite(avatarPath);
}
