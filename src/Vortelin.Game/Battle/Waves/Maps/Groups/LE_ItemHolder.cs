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
    public enum Status
    {
        Inactive = 0,
        Active = 1,
        Removed = 2,
    }

    public required Template _prefab;

    private ItemController? _item;

    /// <summary>The item has been collected or taken away.</summary>
    public event Action<LE_ItemHolder>? onItemRemove;

    public Status ItemStatus { get; private set; } = Status.Active;

    public bool IsFinished => ItemStatus == Status.Removed;

    public void InitItemInfo() =>
        _item = GamePlayManager.instance.itemManager.CreateItem(_prefab, Position, Vector2.Zero, 1, 1);

    /// <summary>Gives the item up, without touching it.</summary>
    public void SetUpRemoveItem()
    {
        if (IsFinished)
            return;
        ItemStatus = Status.Removed;
        onItemRemove?.Invoke(this);
    }

    /// <summary>Nothing in the game uses it at present.</summary>
    public void OnItemCollected() => SetUpRemoveItem();

    public void SeftDestruction() => _item.OrNull()?.Node.SetActive(false);

    public void SetUpReadyToMove() => _item.OrNull()?.SetFollowPositionSFM(Node);

    public void MoveGuilderToPosition(Vector2 position) => Position = position;
}
