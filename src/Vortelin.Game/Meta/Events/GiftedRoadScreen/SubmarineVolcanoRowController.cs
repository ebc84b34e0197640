namespace Vortelin.Game;

/// <summary>A card of an event's exchange that sells eggs. Once the price is paid, the event hands over the goods.</summary>
public abstract class SubmarineVolcanoRowController : ShopSoulstoneRowController
{
    /// <summary>Keeps the name in view where the stock stands in its place.</summary>
    public Label? txtItemName;

    public override void UpdateItemName(WSRewardData reward)
    {
        var name = ShopGoods.NameOf(reward);
        txtName.Text = itemData.numberOfPacks > 1 ? Loc.Format("Shop/Stock", itemData.numberOfPacks) : name;
        txtItemName?.Text = name;
        txtStock.Node.SetActive(false);
    }

    public override void HandleBuySucess(ShopItemData itemData)
    {
        onBuySuccess?.Invoke(shopItemData);
        ClaimReward(shopItemData, 1);
    }

    /// <summary>Opens eggs one at a time.</summary>
    public Routine OpenRewards(ItemInfo.ItemID eggId, int quantity) =>
        StartRoutine(UtilitiesForWebserviceOffline.OpenRewards(eggId, quantity));

    protected abstract void ClaimReward(ShopItemData item, int amountPack);
}
