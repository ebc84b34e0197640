using static Vortelin.Game.MissionInfomation;

namespace Vortelin.Game;

/// <summary>A result that may hold the extra chest, which a video opens, or a high enough VIP level by itself.</summary>
public abstract class GameOverWithChestController : IGameOverUIController
{
    private const float VipOpeningDelay = 0.5f;
    private const float AutoHidePause = 0.5f;
    private const int RewardsInChest = 3;

    public required ITemplate<AdditionalRewardNoticePanelController> additionalRewardNoticePanelPrefab;

    private bool isVipOpening;

    /// <summary>The name of the chest's video in the analytics.</summary>
    protected virtual string AdPlacement => "additional_reward_story";

    private bool hasAdditionChest => panelReward.GetAddtionalChestItem() is { ActiveSelf: true };

    private static GamePlayAdditionalRewardData Chests => Data.gamePlayAdditionalRewardData;

    /// <summary>
    /// Closes the chest's notice when its seconds have run out.
    /// Nothing in the game uses it at present.
    /// </summary>
    public static IEnumerator AutoHidePanel(AdditionalRewardNoticePanelController panel, float duration)
    {
        panel.txtTimer.Node.SetActive(true);
        for (var left = Maths.CeilToInt(duration); left > 0; left--)
        {
            panel.txtTimer.Text = $"{left}";
            yield return Wait.Seconds(1);
        }
        panel.txtTimer.Text = "0";
        yield return Wait.Seconds(AutoHidePause);
        panel.OnCloseClicked();
    }

    protected override void OnLootShown()
    {
        isVipOpening = hasAdditionChest && Data.playerData.vipData.GetCurrentLevelInfo().isAutoOpenVideoReward;
        if (isVipOpening)
            After(VipOpeningDelay, VipReceiveRewardFromAdditionalChest);
    }

    protected override void TryToLeave(bool goesOn)
    {
        if (isVipOpening)
            VipReceiveRewardFromAdditionalChest();
        else if (hasAdditionChest && !Chests.dontShowNoticeAgainToday)
            ShowAdditionalRewardNotice();
        else
            HandleCloseUI(goesOn);
    }

    private void ShowAdditionalRewardNotice()
    {
        var notice = additionalRewardNoticePanelPrefab.Create(Node);
        notice.onWatchedVideo = () => OnAdditionChestClicked(notice.GetRewards());
        notice.onBack = () => HandleCloseUI(goesOn: true);
        notice.Show(panelReward.TakeChest());
    }

    private void OnAdditionChestClicked(List<WSRewardData> rewards) =>
        MenuAd.Show(
            this,
            AdPlacement,
            _ =>
            {
                RewardAdHelper.TrackEvent();
                ApplicationManager.instance.LogAdsEvent();
                DataManager.JustWatchRvBox = true;
                ReceiveRewardFromAdditionalChest(rewards, isAdsPhase: true);
            }
        );

    private void VipReceiveRewardFromAdditionalChest()
    {
        if (!isVipOpening)
            return;
        isVipOpening = false;
        panelReward.TakeChest();

        // A chest holds as much as it does for a player who has to watch a video.
        var info = Chests.info;
        var gold = info.isGoldGenerated ? [] : info.GenerateGoldRewards(0);
        ReceiveRewardFromAdditionalChest(
            [.. gold.Concat(info.GenerateRewards(0)).Take(RewardsInChest)],
            isAdsPhase: false
        );
    }

    private void ReceiveRewardFromAdditionalChest(List<WSRewardData> rewards, bool isAdsPhase)
    {
        Chests.LogReceivedReward();
        Data.missionData.AddValueToOrderedMission(MissionValueType.OpenVideoGiftBox, 1);
        rewards.ForEach(new RewardClaim(RewardRoute.Battle, MailDetail.MailType.Person).Credit);
        DataManager.Save();
        panelReward.ReplaceAddtionalChestWithRewardReceived(rewards, isAdsPhase);
        MainMenuScreenController.Current?.UpdateCashValue();
    }
}
