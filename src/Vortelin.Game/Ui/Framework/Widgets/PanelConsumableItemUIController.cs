namespace Vortelin.Game;

/// <summary>A row of boosts, over the description and the price of the one in focus.</summary>
public sealed class PanelConsumableItemUIController : Component
{
    private const float RefocusDelay = 0.5f;

    public required ITemplate<ConsumableItemUIController> consumableItemPrefab;
    public required Node contentOfListItem;
    public required Label txtItemDescription;
    public required Label txtPrice;
    public required Image imgCurrency;
    public required Sprite? imgGold;
    public required Sprite? imgDiamond;
    public required Button btnBuy;

    public ConsumableItemUIController? currentConsumableItem { get; private set; }

    public void ResetData()
    {
        currentConsumableItem = null;
        contentOfListItem.ClearChildren();
    }

    /// <summary>Adds a cell that takes the focus when it is tapped.</summary>
    public ConsumableItemUIController AddItem(ConsumableItemDetail stock)
    {
        var cell = consumableItemPrefab.Create(contentOfListItem);
        (cell.myDetail, cell.onTouch) = (stock, SetFocusConsumableItem);
        cell.RefreshItem();
        return cell;
    }

    public void SetFocusConsumableItem(ConsumableItemUIController _consumableItem)
    {
        if (_consumableItem == currentConsumableItem || _consumableItem.myInfo is not { } info)
            return;
        currentConsumableItem?.SetNonFocus();
        currentConsumableItem = _consumableItem;
        _consumableItem.SetFocus();
        txtItemDescription.Text = Loc.Get(info.description);
        txtPrice.Text = $"{info.priceInfo.price}";
        imgCurrency.Sprite = info.priceInfo.currency == PriceInfo.Currency.gold ? imgGold : imgDiamond;
    }

    /// <summary>Lets the focus frame appear again, once the panel has had time to open.</summary>
    public IEnumerator FocusFirstConsumableItem()
    {
        yield return Wait.Seconds(RefocusDelay);
        currentConsumableItem?.SetNonFocus();
        yield return null;
        currentConsumableItem?.SetFocus();
    }
}
