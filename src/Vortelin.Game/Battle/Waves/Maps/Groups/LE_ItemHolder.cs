namespace Vortelin.Game;

/// <summary>The item holders of a behaviour-tree group.</summary>
public sealed class LE_ListItems : Component
{
    public List<LE_ItemHolder> ListItems = [];

    public void InitItems() => ListItems.ForEach(holder => holder.InitItemInfo());
}

/// <summary>A point of a map at which an item appears, and which the item can be made to follow.</summary>
public sealed class LE_ItemHolder : Component
{
    public required Template _prefab;

    private ItemController? _item;

    public void InitItemInfo() =>
        _item = GamePlayManager.instance.itemManager.CreateItem(_prefab, Position, Vector2.Zero, 1, 1);

    public void SetUpReadyToMove() => _item.OrNull()?.SetFollowPositionSFM(Node);

    public void MoveGuilderToPosition(Vector2 position) => Position = position;
}
