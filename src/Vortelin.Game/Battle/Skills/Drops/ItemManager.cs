namespace Vortelin.Game;

/// <summary>Spawns everything that drops in a battle. A template may be an item or a drop table.</summary>
public sealed class ItemManager : Component
{
    /// <summary>Every piece of gold is an object, so a mistyped remote value could freeze the battle.</summary>
    private const float LargestGoldMultiplier = 20;
    private const float SpawnAboveView = 1.5f;
    private const float LeastAboveView = 0.5f;

    private static readonly RandomValue DefaultScatter = new(-2, 2);

    public required Template<ItemHolderController> itemGoldHolder;
    public required Template itemTeamLevelUp;
    public required Template itemSuperPower;

    /// <summary>The least and the greatest sideways speed of a tossed item.</summary>
    public Vector2 minMaxForceX = new(-1, 1);

    /// <summary>The least and the greatest upward speed of a tossed item.</summary>
    public Vector2 minMaxForceY = new(2, 5);

    // Read afresh from the remote values by every battle.
    public static float goldDropMultiplier { get; private set; }

    public static float goldGravity { get; private set; }

    /// <summary>From how far the mount draws items in.</summary>
    public static float goldDistance { get; private set; }

    /// <summary>Drops one weighted pick.</summary>
    public void CreateItem(
        IReadOnlyList<ItemTypeDrop>? itemTypes,
        Vector2 pos,
        Vector2 moveToFirstPoint = default,
        int itemLv = 1
    ) => CreateItems(itemTypes, 1, pos, itemLv, moveToFirstPoint);

    /// <summary>Drops several weighted picks: any amount of gold, but at most one other item.</summary>
    public void CreateItems(
        IReadOnlyList<ItemTypeDrop>? itemTypes,
        int numItems,
        Vector2 pos,
        int itemLv = 1,
        Vector2 moveToFirstPoint = default
    )
    {
        var nonGoldTaken = false;
        for (var roll = 0; roll < numItems; roll++)
        {
            if (Pick(itemTypes) is not { } item || nonGoldTaken && !IsGold(item))
                continue;
            nonGoldTaken |= !IsGold(item);
            var firstPoint = numItems == 1 ? moveToFirstPoint : pos + Scatter(null, null);
            CreateItem(item, pos, firstPoint, itemLv);
        }
    }

    /// <summary>Drops every template of the list.</summary>
    public void CreateItems(
        IEnumerable<ITemplate?> listItem,
        Vector2 pos,
        int itemLv = 1,
        RandomValue? posRangeRandomX = null,
        RandomValue? posRangeRandomY = null
    )
    {
        foreach (var item in listItem)
            CreateItem(item, pos, pos + Scatter(posRangeRandomX, posRangeRandomY), itemLv);
    }

    /// <summary>Drops one item; null when there is no template to spawn.</summary>
    public ItemController? CreateItem(
        ITemplate? item,
        Vector2 pos,
        Vector2 moveToFirstPoint = default,
        int itemLv = 1,
        int itemRatio = 1
    )
    {
        if (Spawn(item, pos, itemLv) is not { } dropped)
            return null;
        dropped.Install(moveToFirstPoint);
        dropped.SetRatioValue(itemRatio);
        if (dropped.canAddForce)
        {
            dropped.myPhysic2DController.AddForce(
                new(Rng.Range(minMaxForceX.X, minMaxForceX.Y), Rng.Range(minMaxForceY.X, minMaxForceY.Y))
            );
        }
        return dropped;
    }

    /// <summary>After a delay, lets weighted picks fall in from above the view.</summary>
    public Routine CreateItemsAfterWaveLeaderFinished(
        IReadOnlyList<ItemTypeDrop>? itemTypes,
        int count,
        int itemLv,
        float timeDelayToCreate,
        RandomValue? posRangeRandomX = null,
        RandomValue? posRangeRandomY = null
    ) =>
        After(
            timeDelayToCreate,
            () =>
            {
                for (var roll = 0; roll < count; roll++)
                    DropFromAbove(Pick(itemTypes), itemLv, Scatter(posRangeRandomX, posRangeRandomY));
            }
        );

    /// <summary>Builds one of each item that a drop list can give. The first to drop would otherwise hold up the battle.</summary>
    public static void Prepare(IEnumerable<ItemTypeDrop> itemTypes)
    {
        foreach (var item in itemTypes.SelectMany(entry => ItemsOf(entry.item)))
            Pools.Items.For(item).Preload(1);
    }

    protected override void OnCreate()
    {
        goldDropMultiplier = Math.Min(FirebaseInit.GetFloat(RemoteKeys.gold_drop_multiplier), LargestGoldMultiplier);
        goldGravity = FirebaseInit.GetFloat(RemoteKeys.gold_gravity);
        goldDistance = FirebaseInit.GetFloat(RemoteKeys.gold_distance);
    }

    private static void DropFromAbove(ITemplate? item, int itemLv, Vector2 scatter)
    {
        var top = CameraController.CameraPosition + Vector2.Up * Constant.HalfSizeOfCamera().Y;
        if (Spawn(item, top + Vector2.Up * SpawnAboveView, itemLv) is not { } dropped)
            return;
        var firstPoint = dropped.Position + scatter;
        if (firstPoint.Y < top.Y + LeastAboveView)
            firstPoint.Y = top.Y + LeastAboveView + Rng.Value;
        dropped.Install(firstPoint);
    }

    private static Template? Pick(IReadOnlyList<ItemTypeDrop>? itemTypes) =>
        itemTypes == null ? null : WeightedPick.From(itemTypes, static entry => entry.weight)?.item;

    private static ItemController? Spawn(ITemplate? item, Vector2 pos, int itemLv)
    {
        if (item is Template<ItemHolderController> table)
            item = table.Prototype.GetCurrentPrefab(itemLv);
        return item == null ? null : Pools.Items.SpawnNode(item, pos, rotation: 0).Require<ItemController>();
    }

    private static IEnumerable<Template> ItemsOf(Template? item) =>
        item is Template<ItemHolderController> table
            ? table.Prototype.listItemInfo.Select(entry => entry.prefab).OfType<Template>()
        : item is null ? []
        : [item];

    private static Vector2 Scatter(RandomValue? x, RandomValue? y) =>
        new((x ?? DefaultScatter).Random(), (y ?? DefaultScatter).Random());

    private bool IsGold(Template item) => item == itemGoldHolder || item is Template<ItemGoldController>;
}
