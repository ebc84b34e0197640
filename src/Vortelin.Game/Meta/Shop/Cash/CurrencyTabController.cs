namespace Vortelin.Game;

/// <summary>A section that sells one currency: a free cell, and a cell for each of its packs.</summary>
public abstract class CurrencyTabController<TRow> : ShopTabController
    where TRow : ShopItemUi
{
    public required FreeResourceRow freeRow;
    public required ITemplate<TRow> rowTemplate;
    public required Node itemHolder;

    /// <summary>The pictures of the packs, from small to large.</summary>
    public required IReadOnlyList<Sprite?> icons;

    private readonly List<TRow> rows = [];

    protected static WSCashShopInfo Packs => GameInformation.instance.cashShopInfo;

    protected abstract int RowCount { get; }

    public override int NumberOfGreenNotice() => freeRow.IsReady ? 1 : 0;

    public override IEnumerator RefreshList()
    {
        Refresh();
        yield break;
    }

    public virtual void Refresh()
    {
        freeRow.RefreshVideoSpinButton();
        rows.GrowTo(RowCount, rowTemplate, itemHolder);
        foreach (var (index, row) in rows.Index())
            row.Node.SetActive(LoadRow(row, index));
    }

    /// <returns>False when no pack belongs to that place.</returns>
    protected abstract bool LoadRow(TRow row, int index);

    protected ShopItemData Ware(int index, ItemInfo.ItemID item, int quantity, PriceInfo price) =>
        new()
        {
            itemId = item,
            quantity = quantity,
            priceInfo = price,
            overrideIcon = icons[Math.Min(index, icons.Count - 1)],
        };

    protected static PriceInfo InDiamonds(int price) => new() { currency = PriceInfo.Currency.diamond, price = price };

    /// <summary>Ends an exchange for diamonds, which the service has already taken and paid out.</summary>
    protected static void FinishExchange(string eventName, int packageId, int plainAmount, ShopItemData ware)
    {
        ApplicationManager.instance.LogEvent(eventName, new() { ["amount"] = plainAmount, ["pack_id"] = packageId });
        ResourceReceipt.Show(ware.itemId, ware.quantity);
    }
}
