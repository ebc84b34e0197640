/*
 * Keeps the live items of a family together with the boxes that may collect or attract them. Each
 * item checks its own copy of the box list, so a box added or removed here is passed on to every
 * live item, and an item that joins later receives the current boxes through Add.
 * ItemController.Install clears the item's copy before joining, which keeps a reused item from
 * carrying old boxes.
 */
namespace Vortelin.Game;

/// <summary>The live items of one family, and the boxes that can collect or attract them.</summary>
public abstract class ItemRegistry<T> : Component
    where T : ItemController
{
    private readonly List<MyCollider2D> colliderNeedToCheck = [];

    protected List<T> Live { get; } = [];

    public void AddToColliderNeedToCheck(MyCollider2D box)
    {
        colliderNeedToCheck.Add(box);
        foreach (var item in Live)
            item.myPhysic2DController.colliderNeedToCheck.Add(box);
    }

    public void RemoveColliderNeedToCheck(MyCollider2D box)
    {
        colliderNeedToCheck.Remove(box);
        foreach (var item in Live)
            item.myPhysic2DController.colliderNeedToCheck.Remove(box);
    }

    protected void Add(T item)
    {
        Live.Add(item);
        item.myPhysic2DController.colliderNeedToCheck.AddRange(colliderNeedToCheck);
    }

    /// <summary>
    /// Only finds the item, in the order of joining, and leaves collecting it to the caller; null
    /// when none overlaps.
    /// </summary>
    protected T? FirstTouching(MyCollider2D box)
    {
        foreach (var item in Live)
        {
            if (item.Box.IsOverLap(box))
                return item;
        }
        return null;
    }
}

/// <summary>The live eggs, gems, chests and event items.</summary>
public sealed class ItemContainerController : ItemRegistry<ItemController>
{
    /// <summary>
    /// This is the live list, not a copy. ItemController.ResetData removes the item from it, so
    /// loop over a copy when the loop collects or releases items.
    /// </summary>
    public List<ItemController> listItem => Live;

    public void AddItem(ItemController item) => Add(item);

    public void RemoveItem(ItemController item) => Live.Remove(item);

    /// <summary>Nothing in the game uses it at present.</summary>
    public ItemController? ItemIsOverLap(MyCollider2D box) => FirstTouching(box);
}

/// <summary>The live gold.</summary>
public sealed class ItemGoldContainerController : ItemRegistry<ItemGoldController>
{
    /// <summary>
    /// The same list that RemoveGold changes, so the rule for looping over a copy holds here too.
    /// </summary>
    public List<ItemGoldController> listGold => Live;

    public void AddItemGold(ItemGoldController gold) => Add(gold);

    public void RemoveGold(ItemGoldController gold) => Live.Remove(gold);

    public ItemGoldController? GoldIsOverLap(MyCollider2D box) => FirstTouching(box);
}

/// <summary>The live power-ups.</summary>
public sealed class PowerUpContainerController : ItemRegistry<PowerUpController>
{
    public List<PowerUpController> listPowerUp => Live;

    public void AddItemPowerUp(PowerUpController powerUp) => Add(powerUp);

    public void RemovePowerUp(PowerUpController powerUp) => Live.Remove(powerUp);

    /// <summary>Nothing in the game uses it at present.</summary>
    public PowerUpController? PowerUpIsOverLap(MyCollider2D box) => FirstTouching(box);
}
