/*
 * Keeps its rows in step with the battle's token totals by listening for the collect event from
 * creation to destruction. An event is just a signal: the handler reads the totals from
 * collectionInfo and writes them to the rows, making a row when a kind first turns up.
 */
namespace Vortelin.Game;

/// <summary>Lists the event tokens collected so far, a row for each kind.</summary>
public sealed class PanelLootItemsController : Component
{
    public required ITemplate<ItemNumView> rowPrefab;

    private readonly Dictionary<ItemInfo.ItemID, ItemNumView> _dictViews = [];

    public void Show() => Node.SetActive(true);

    public void Hide() => Node.SetActive(false);

    public void UpdateEventToken(ItemInfo.ItemID item, int value)
    {
        if (!_dictViews.TryGetValue(item, out var row))
            _dictViews[item] = row = rowPrefab.Create(Node);
        row.Load(IconOf(item), $"{value}");
    }

    protected override void OnCreate() =>
        EventSystemServiceStatic.AddListener<ItemInfo.ItemID, int>(
            this,
            EventNames.CollectEventToken,
            OnCollectedEventToken
        );

    protected override void OnDestroy() =>
        EventSystemServiceStatic.RemoveListener<ItemInfo.ItemID, int>(
            this,
            EventNames.CollectEventToken,
            OnCollectedEventToken
        );

    /// <summary>
    /// The fortune token takes its picture from the current season's tree, and the others from
    /// their currency. Either way the icon is null if none is found.
    /// </summary>
    private static Sprite? IconOf(ItemInfo.ItemID item) =>
        item == ItemInfo.ItemID.FortuneToken
            ? GameInformation.instance.FortuneTreeEventData.GetCurrentSeasonTreeData()?.TokenSprite
            : GameInformation.instance.commonSprites.currencyIcon.GetValueOrDefault(PriceInfo.ItemIdToCurrency(item));

    /// <summary>
    /// The arguments are ignored because the rows show totals: if 2 tokens raise the total to 7,
    /// the row reads 7.
    /// </summary>
    private void OnCollectedEventToken(ItemInfo.ItemID _, int __)
    {
        foreach (var (token, count) in GamePlayManager.instance.collectionInfo.DictEventTokenCollected)
            UpdateEventToken(token, count);
    }
}
