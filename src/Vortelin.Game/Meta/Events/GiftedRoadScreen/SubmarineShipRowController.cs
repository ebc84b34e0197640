/*
 * Fills one exchange row from a stock slot, at a price cut by the subclass's discount.
 * InitBasicData is the way in: it takes the reward and price at the slot's current pack index,
 * loads the asked price into the shop item, then sets the stock, name and picture. ShowPicture and
 * GetPetModelSprite read CurrentReward, so it has to be set before they run. Both the name and the
 * picture of a mount go through MountOf and EvolutionOf.
 */
namespace Vortelin.Game;

/// <summary>An offer of an event's exchange as it is shown: the goods, or the creature that they are for, and the stock.</summary>
public abstract class SubmarineShipRowController : ShopItemUi
{
    public required RewardCellController rewardCell;

    /// <summary>Takes the cell's place when the goods are a creature, or its soul stones or shards.</summary>
    public required Image imgIcon;
    public required Label txtAmount;
    public required IReadOnlyList<Node> stars;
    public required Label txtName;
    public required Label txtStock;
    public required Node soldOut;

    protected DailyShopItemData itemData { get; private set; } = new();
    protected int index { get; private set; }
    protected WSRewardData CurrentReward { get; private set; } = new();
    protected PriceInfo CurrentPrice { get; private set; } = new();

    /// <summary>
    /// Above zero, the row also passes on the undiscounted price as the old one.
    /// </summary>
    protected abstract float PercentDiscountPurchase { get; }

    protected static DataManager Data => DataManager.Instance;

    private static GameInformation Info => GameInformation.instance;

    /// <summary>The player's record of the mount that a reward is; null for other rewards.</summary>
    public static MountDetail? MountOf(WSRewardData? reward) =>
        reward?.type == WSRewardData.RewardType.mount ? Data.mountData.GetMountDetail(reward.rewardMount) : null;

    public virtual void InitBasicData(DailyShopItemData slot, int slotIndex)
    {
        (itemData, index) = (slot, slotIndex);
        // One index serves both lists, so each needs an entry there; a null entry becomes an empty
        // reward or price.
        CurrentReward = slot.listItems[slot.CurrentPackIndex] ?? new();
        CurrentPrice = slot.listPrices[slot.CurrentPackIndex] ?? new();
        // The discount goes on a copy, because CurrentPrice must keep the full amount to be shown
        // as the old price.
        var asked = new PriceInfo(CurrentPrice)
        {
            price = MetaEvent_05_Data.Discount(CurrentPrice.price, PercentDiscountPurchase),
        };
        Load(new ShopItemData { priceInfo = asked, oldPriceInfo = PercentDiscountPurchase > 0 ? CurrentPrice : null });
        shopBuyButton.Node.SetActive(slot.numberOfPacks > 0);
        soldOut.SetActive(slot.numberOfPacks <= 0);
        txtStock.Text = Loc.Format("Road/Stock", slot.numberOfPacks);
        UpdateItemName(CurrentReward);
        ShowPicture();
    }

    /// <summary>
    /// Text such as "3" gives 3; null or anything that isn't a whole number gives null, and callers
    /// then use the level in the player's mount record.
    /// </summary>
    protected static int? EvolutionOf(WSRewardData reward) =>
        int.TryParse(reward.extendData, out var level) ? level : null;

    /// <summary>
    /// Null for any other kind of item, which makes ShowPicture fall back to the reward cell.
    /// </summary>
    private static Sprite? ModelFor(ItemInfo.ItemID item) =>
        ItemInfo.ItemTypeForId(item) switch
        {
            ItemType.MountSoulStone => Data
                .mountData.GetMountDetail(ItemInfo.MountTypeFromItemId(item))
                ?.GetLastModelInfo()
                .modelSprite,
            ItemType.PetShard => Info.GetPetInfo(ItemInfo.PetTypeFromItemId(item))?.GetFinalModelSprite(),
            _ => null,
        };

    /// <summary>
    /// A mount offered with evolution "2" is drawn at 2 even if the player's own stands at 4.
    /// </summary>
    private Sprite? GetPetModelSprite() =>
        CurrentReward switch
        {
            { AsItem: { } item } => ModelFor(item.infoId),
            { AsPet: { } pet } => Info.GetPetInfo(pet.petType)?.GetFinalModelSprite(),
            _ when MountOf(CurrentReward) is { } mount => mount
                .GetCurrentModelInfo(EvolutionOf(CurrentReward) ?? mount.levelEvolution)
                .modelSprite,
            _ => null,
        };

    /// <summary>A piece of equipment has its stars on its cell.</summary>
    private void UpdateItemName(WSRewardData reward)
    {
        // Stars mean evolution for a mount and rarity for a pet. Everything else gets none, and a
        // name that can't be found becomes empty text.
        var (name, starCount) = reward switch
        {
            _ when MountOf(reward) is { } mount => (
                mount.myInfo.mountName,
                EvolutionOf(reward) ?? mount.levelEvolution
            ),
            { AsPet: { } pet } when Info.GetPetInfo(pet.petType) is { } kind => (kind.petName, kind.rarityValue),
            _ => (
                Info.GetItemInfo(reward.AsItem?.infoId ?? reward.AsEquipment?.infoId ?? ItemInfo.ItemID.none)?.myName
                    ?? "",
                0
            ),
        };
        txtName.Text = name;
        stars.ShowFirst(starCount);
    }

    private void ShowPicture()
    {
        // Whether a model exists decides between icon and cell, so just one of them is visible.
        // The amount is written only for items drawn as a creature: 10 shards read "x10", while a
        // whole pet or mount shows no number.
        var model = GetPetModelSprite();
        imgIcon.Sprite = model;
        imgIcon.Node.SetActive(model != null);
        txtAmount.Text = model != null && CurrentReward.AsItem is { } item ? $"x{item.quantity}" : "";
        rewardCell.Node.SetActive(model == null);
        rewardCell.SetData(CurrentReward);
    }
}
