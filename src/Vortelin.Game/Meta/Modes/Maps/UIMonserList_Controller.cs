namespace Vortelin.Game;

/// <summary>The monsters of a map, as many as it has slots.</summary>
public sealed class UIMonserList_Controller : Component
{
    public required IReadOnlyList<UIMonserListItem_Controller> listItem;

    public void StartShow(List<MapInfo.EnemyInfo> enemies)
    {
        foreach (var (i, slot) in listItem.Index())
            slot.StartShow(enemies.ElementAtOrDefault(i));
    }
}

/// <summary>A monster's portrait in the frame of its element.</summary>
public sealed class UIMonserListItem_Controller : Component
{
    public required Image imageMonsterAvatar;
    public required Image imageMonsterFrame;
    public required Vector2 sizeMonster;
    public required Vector2 sizeBoss;
    public required Sprite? frameWater;
    public required Sprite? frameFire;
    public required Sprite? frameWood;
    public required Sprite? frameDefault;

    /// <summary>Switches itself off without an enemy, or for one that has no portrait.</summary>
    public void StartShow(MapInfo.EnemyInfo? enemy)
    {
        var info = enemy == null ? null : GameInformation.instance.monsterInfos.FindByMonsterID(enemy.monsterType);
        Node.SetActive(info != null);
        if (info == null)
            return;

        imageMonsterAvatar.Sprite = info.avatar;
        imageMonsterFrame.Sprite = info.element switch
        {
            ICharacterController.Element.water => frameWater,
            ICharacterController.Element.wood => frameWood,
            ICharacterController.Element.fire => frameFire,
            _ => frameDefault,
        };
        var size = info.isBoss ? sizeBoss : sizeMonster;
        (Node.Rect.Width, Node.Rect.Height) = (size.X, size.Y);
    }
}
