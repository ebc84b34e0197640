/*
 * Shows the player's shards in a scrolling grid. Show gathers the kinds held, notes what each
 * needs for a summoning, sorts them and starts the scroll rect, which calls OnShowRow for each row
 * it displays. The row deals its part of the list to its cells and hands them callbackOnClickItem,
 * so that callback has to be set before Show.
 */
namespace Vortelin.Game;

/// <summary>A grid of the kinds of which the player holds shards, those that can be summoned first.</summary>
public sealed class PetShardListController : Component
{
    private const int FewestRows = 5;
    private const float HideSeconds = 0.2f;

    public required OptimizedScrollRect scrollrectPetList;
    public required CanvasGroup canvasGroup;
    public required Node emptyNote;
    public Action<IPetInfo.PetType>? callbackOnClickItem;

    private int rowAmount;

    public IReadOnlyList<PetShard> petShards { get; private set; } = [];

    public void Show()
    {
        var held = DataManager.Instance.petData.petShards.FindAll(shard => shard.quantity > 0);
        // Writes into the player's own shard objects. A kind without info needs int.MaxValue,
        // which sorts it behind those that can be summoned.
        foreach (var shard in held)
            shard.shardRequired = GameInformation.instance.GetPetInfo(shard.petType)?.shardRequired ?? int.MaxValue;
        // False sorts before true, so 10 shards of 10 come before 9 of 10.
        petShards = [.. held.OrderBy(shard => shard.quantity < shard.shardRequired).ThenBy(shard => shard.petType)];
        emptyNote.SetActive(held.Count == 0);
        rowAmount = Math.Max(FewestRows, CellGrid.RowsFor(held.Count));
        scrollrectPetList.StartShow(rowAmount, OnShowRow, CellGrid.RowDelay);
    }

    public Tween Hide() => canvasGroup.TweenAlpha(0, HideSeconds);

    private void OnShowRow(Node rowObject, int rowIndex)
    {
        rowObject.SetActive(rowIndex < rowAmount);
        rowObject.Require<PetShardRowController>().Show(petShards, rowIndex, callbackOnClickItem);
    }
}

/// <summary>A row of the shard grid.</summary>
public sealed class PetShardRowController : Component
{
    public required IReadOnlyList<PetShardRowItemController> listItem_Controller;

    public void Show(IReadOnlyList<PetShard> shards, int rowIndex, Action<IPetInfo.PetType>? callbackOnClickItem)
    {
        // The column is the index of the cell, so a row needs at least as many cells as RowOf
        // yields.
        foreach (var (column, shard) in CellGrid.RowOf(shards, rowIndex).Index())
        {
            var cell = listItem_Controller[column];
            cell.callbackOnClickItem = callbackOnClickItem;
            cell.Show(shard);
            CellGrid.FadeIn(cell.canvasGroup, column);
        }
    }
}
