namespace Vortelin.Game;

/// <summary>One reward of a mission or achievement. It fades once claimed, and tells about its item when tapped.</summary>
public sealed class MissonRowRewardController : Component
{
    private const float ClaimedAlpha = 0.5f;

    public required Image imgBackground;
    public required Image imgReward;
    public required Label txtQuantity;

    public MissionRewardInfo? missionRewardInfo { get; private set; }

    /// <summary>Puts rewards into a row's cells and hides the cells that are left over.</summary>
    public static void Fill(
        IReadOnlyList<MissonRowRewardController> cells,
        List<MissionRewardInfo> rewards,
        bool enabled
    ) => cells.ShowEach(rewards, (cell, reward) => cell.SetData(reward, enabled));

    public void SetData(MissionRewardInfo reward, bool enabled)
    {
        missionRewardInfo = reward;
        imgReward.Sprite = reward.rewardItem.icon;
        txtQuantity.Text = $"{reward.numberOfRewardItem:N0}";
        imgBackground.Alpha = imgReward.Alpha = txtQuantity.Alpha = enabled ? 1 : ClaimedAlpha;
    }

    public void OnClick()
    {
        if (missionRewardInfo is { } reward)
            PopupManager.Instance.CreatePopupInfo(new StackableItemData(reward.item, reward.numberOfRewardItem));
    }
}
