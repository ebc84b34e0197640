namespace Vortelin.Game;

/// <summary>The free or the premium half of a level of the reward track.</summary>
public sealed class RewardItemUI : Component
{
    private static readonly Color colorLocked = new(0.75f, 0.75f, 0.75f);

    public required RewardCellController cell;
    public required Image imageBackground;
    public required Node content;
    public required Node claimedIcon;
    public required Button collectButton;
    public required Node collectMask;

    /// <summary>The saved reward itself, so that a claim marks the record.</summary>
    public RewardInfo rewardInfo { get; private set; } = new(ItemInfo.ItemID.none, 0);

    public bool IsPresent => rewardInfo.reward != ItemInfo.ItemID.none;

    /// <summary>What only another version knows can't be claimed here, and goes to the mail box with the season's end.</summary>
    public bool IsUnclaimed =>
        IsPresent && !rewardInfo.claim && RewardRules.FateOf(rewardInfo.reward) != RewardFate.Unknown;

    public void SetData(RewardInfo reward)
    {
        rewardInfo = reward;
        content.SetActive(IsPresent);
        if (IsPresent)
            cell.SetData(
                new StackableItemData(reward.reward, ItemInfo.IsItemAPerk(reward.reward) ? 0 : reward.quantity)
            );
    }

    public void ShowState(bool isReached, bool isCollectable)
    {
        claimedIcon.SetActive(IsPresent && rewardInfo.claim);
        collectButton.Node.SetActive(isCollectable);
        collectMask.SetActive(isCollectable);
        imageBackground.Color =
            cell.icon.Color =
            cell.iconFull.Color =
            cell.txtQuantity.Color =
                isReached ? Color.White : colorLocked;
    }
}
