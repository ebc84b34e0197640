namespace Vortelin.Game;

// The popups that present rewards. Each answers a routine that ends when the player has closed the popup.
public sealed partial class PopupManager
{
    public required ITemplate<RewardDetailPanelController> rewardDetailPanel;
    public required ITemplate<PopupRewardDronePanelController> popupRewardDronePanel;
    public required ITemplate<PopupRewardListController> popupRewardListPanel;
    public required ITemplate<PopupRewardShipShardController> popupRewardShipShardPanel;
    public required ITemplate<PopupRewardSelectSoul> popupRewardSelectSoul;

    /// <summary>Ends a series of rewards with one card that holds them all. Null unless several are still to come.</summary>
    public Action? ShowAll { get; private set; }

    /// <summary>Shows a reward of any kind. Random soulstones open the picker, which also credits them.</summary>
    public Routine CreatePopupReward(WSRewardData data, string? overrideDescription = null) =>
        data switch
        {
            { AsItem: { infoId: ItemInfo.ItemID.RandomSoulStone } stones } => CreatePopupSelectSoulstone(
                new RewardInfo(stones.infoId, stones.quantity)
            ),
            { AsItem: { } stack } => CreatePopupReward(stack, overrideDescription),
            { AsPet: { } pet } => CreatePopupReward(new PetDetail(pet, isNew: true)),
            { AsEquipment: { } piece } => CreatePopupReward(new EquipmentItemData(piece)),
            _ when GameInformation.instance.GetMountInfo(data.rewardMount) is { } mount => CreatePopupReward(mount),
            _ => throw new ArgumentException("The reward is empty.", nameof(data)),
        };

    /// <summary>
    /// Shows rewards one popup after another. Random soulstones come first and in one picker: only that credits them,
    /// and they would be lost with a game that ends before it.
    /// </summary>
    /// <param name="mailed">Those that wait in the mail box, which their popups say.</param>
    public IEnumerator ShowInTurn(IEnumerable<WSRewardData> rewards, IReadOnlyCollection<WSRewardData>? mailed = null)
    {
        const ItemInfo.ItemID stones = ItemInfo.ItemID.RandomSoulStone;
        var byChoice = rewards.Where(reward => !reward.IsEmpty).ToLookup(reward => reward.AsItem?.infoId == stones);
        if (byChoice[true].Sum(reward => reward.QuantityOf(stones)) is > 0 and var quantity)
            yield return CreatePopupSelectSoulstone(new RewardInfo(stones, quantity));
        List<WSRewardData> inTurn = [.. byChoice[false]];
        var showsAll = false;
        for (var i = 0; i < inTurn.Count && !showsAll; i++)
        {
            var reward = inTurn[i];
            ShowAll = i < inTurn.Count - 2 ? () => showsAll = true : null;
            yield return reward.AsItem is { } stack && mailed?.Contains(reward) == true
                ? Present(rewardDetailPanel, (popup, close) => popup.ShowWithMailedItem(stack, close))
                : CreatePopupReward(reward);
            ShowAll = null;
        }
        if (showsAll)
            yield return CreatePopupRewardList(inTurn);
    }

    public Routine CreatePopupReward(
        StackableItemData data,
        string? overrideDescription = null,
        Action? onClose = null
    ) =>
        Present(
            rewardDetailPanel,
            (popup, close) =>
                popup.ShowWithStackableItemData(
                    data,
                    close,
                    overrideDescription ?? ItemTooltip.OpeningNoteOf(data.infoId)
                ),
            onClose
        );

    /// <param name="rewardsCount">With more than 1, a rare piece is introduced by the egg opener.</param>
    public Routine CreatePopupReward(EquipmentItemData data, int rewardsCount = 1) =>
        Present(rewardDetailPanel, (popup, close) => popup.ShowWithEquipmentData(data, close, rewardsCount));

    public Routine CreatePopupReward(
        IMountInfo data,
        string titleKey = "Reward/NewPet",
        string description = "",
        Action? onClose = null
    ) =>
        Present(
            rewardDetailPanel,
            (popup, close) => popup.ShowWithMountData(data, titleKey, description, close),
            onClose
        );

    public Routine CreatePopupReward(PetDetail data) =>
        Present(rewardDetailPanel, (popup, close) => popup.ShowWithPetData(data, close));

    /// <summary>Shows a pet at full size.</summary>
    /// <param name="rewardsCount">With more than 1, a rare pet is introduced by the egg opener.</param>
    public Routine CreatePopupReward(PetDetail data, int rewardsCount) =>
        Present(popupRewardDronePanel, (popup, close) => popup.ShowWithPetData(data, close, rewardsCount));

    public Routine CreatePopupRewardAndCheckRemoveAds(
        StackableItemData data,
        string? overrideDescription = null,
        Action? onClose = null,
        Action? onClickRemoveAds = null,
        bool isCheckRemoveAds = false
    ) =>
        Present(
            rewardDetailPanel,
            (popup, close) =>
                popup.ShowWithStackableItemAndCheckRemoveAds(
                    data,
                    close,
                    onClickRemoveAds,
                    overrideDescription,
                    isCheckRemoveAds
                ),
            onClose
        );

    public Routine CreatePopupPerkReward(ItemInfo.ItemID perkType) =>
        Present(rewardDetailPanel, (popup, close) => popup.ShowWithPerkData(perkType, close));

    public Routine CreatePopupSSPointColect(int quantity) =>
        Present(rewardDetailPanel, (popup, close) => popup.ShowWithSeasonPointData(quantity, close));

    public Routine CreatePopupRewardList(List<WSRewardData> data, bool runScaleAnim = true, Action? onClose = null) =>
        Present(popupRewardListPanel, (popup, close) => popup.ShowMultiReward(data, runScaleAnim, close), onClose);

    public Routine CreatePopupRewardShipShard(
        List<WSRewardData> data,
        bool runScaleAnim = true,
        Action? onClose = null
    ) =>
        Present(popupRewardShipShardPanel, (popup, close) => popup.ShowMultiReward(data, runScaleAnim, close), onClose);

    public Routine CreatePopupSelectSoulstone(RewardInfo reward, Action? onClose = null) =>
        Present(popupRewardSelectSoul, (popup, close) => popup.ShowWithData(reward, close), onClose);

    private Routine Present<T>(ITemplate<T> template, Func<T, Action, IEnumerator> show, Action? onClose = null)
        where T : IPopupController
    {
        var popup = Spawn(template);
        AddPopupActive(popup);
        return StartRoutine(show(popup, Closer(popup, onClose)));
    }
}
