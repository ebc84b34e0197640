/*
 * Draws one chapter pack and starts its purchase. Show stores the pack and splits its rewards into
 * ship shard chests, VIP points and the rest, which goes to the cell list. Buying, the chest click
 * and the guarantee text read that stored pack, so Show has to come first. Between OnCreate and
 * OnDestroy, an event also redraws the guarantee text alone.
 */
namespace Vortelin.Game;

/// <summary>The card of one chapter's pack, with its soul chests shown apart.</summary>
public sealed class ChapterPackItemUI : Component
{
    public required Label _textTitle;
    public required Label _textPrice;
    public required Node _objBadget;
    public required Label _textPercent;
    public required Node chest;
    public required Image _imgChest;
    public required Label _textChestQuantity;
    public required Label _textGuarantee;
    public required RewardCellList _listReward;
    public required VipPointsView vipPoints;

    /// <summary>Takes the pack's chapter.</summary>
    public Action<int>? onBuySuccess;

    private ChapterPackInfo currentData = new();

    /// <summary>
    /// Searches the current pack again at each read and takes the first chest; null means that the
    /// pack has none.
    /// </summary>
    private StackableItemData? Chests => currentData._rewards.Find(IsChest)?.AsItem;

    public void Show(ChapterPackInfo pack)
    {
        currentData = pack;
        _textTitle.Text = Loc.Format("UI/ChapterPack_Name", pack.chapter);
        _textPrice.Text = StorePrice.Text(pack.FullPackId);
        _objBadget.SetActive(pack.saleText != "");
        _textPercent.Text = pack.saleText;
        _listReward.Show(pack._rewards.WithoutVipPoints().Where(reward => !IsChest(reward)));
        vipPoints.Show(pack._rewards.VipPoints());
        // Without a chest the next line still runs, giving a null icon and a bare "x".
        chest.SetActive(Chests != null);
        (_imgChest.Sprite, _textChestQuantity.Text) = (Chests?.myInfo.icon, $"x{Chests?.quantity}");
        UpdateGuaranteeText();
    }

    public void Buy()
    {
        // Copied before the purchase starts, since Show may give this card another pack before the
        // answer comes.
        var chapter = currentData.chapter;
        IAPManager.instance.InitiatePurchase(
            currentData.FullPackId,
            (isPaid, _) =>
            {
                if (isPaid && this != null)
                    onBuySuccess?.Invoke(chapter);
            }
        );
    }

    public void OnClickChest()
    {
        if (Chests is { } chests)
            PopupManager.Instance.CreatePopupInfo(chests);
    }

    protected override void OnCreate() =>
        EventSystemServiceStatic.AddListener(this, EventNames.UpdateChestShipShardGuarantee, UpdateGuaranteeText);

    protected override void OnDestroy() =>
        EventSystemServiceStatic.RemoveListener(this, EventNames.UpdateChestShipShardGuarantee, UpdateGuaranteeText);

    /// <summary>
    /// Shows just the first guarantee line, and empty text when there is no chest or no line for
    /// it.
    /// </summary>
    private void UpdateGuaranteeText() =>
        _textGuarantee.Text = Chests switch
        {
            null => "",
            var chests => ShopCounter.GuaranteeLines(chests.infoId).FirstOrDefault() ?? "",
        };

    private static bool IsChest(WSRewardData reward) =>
        reward.AsItem is { } item && ItemInfo.IsShipShardChest(item.infoId);
}
