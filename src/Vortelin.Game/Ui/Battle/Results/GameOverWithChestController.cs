/*
 * Adds the extra chest to a result screen, from filling the panels to leaving. InstallPanels takes
 * a VIP's chest out of the battle's tally, and OnLootShown opens it after a short delay. A chest
 * without such contents stays closed until the player tries to leave, when a notice offers it for
 * a video. Both ways end in ShowRewards, which replaces the chest with what it held and then tells
 * of mail.
 */
namespace Vortelin.Game;

/// <summary>A result that may hold the extra chest, which a video opens, or a high enough VIP level by itself.</summary>
public abstract class GameOverWithChestController : IGameOverUIController
{
    private const float VipOpeningDelay = 0.5f;
    private const float AutoHidePause = 0.5f;

    public required ITemplate<AdditionalRewardNoticePanelController> additionalRewardNoticePanelPrefab;

    /// <summary>What a VIP's chest held, until it is shown.</summary>
    private List<WSRewardData>? vipChest;

    private AdditionalRewardNoticePanelController? lastNotice;
    private CollectionInfo tally = new();

    /// <summary>The name of the chest's video in the analytics.</summary>
    protected virtual string AdPlacement => "additional_reward_story";

    /// <summary>
    /// False both when there is no chest item and when it is switched off.
    /// </summary>
    private bool hasAdditionChest => panelReward.GetAddtionalChestItem() is { ActiveSelf: true };

    private static GamePlayAdditionalRewardData Chests => Data.gamePlayAdditionalRewardData;

    /// <summary>
    /// Closes the chest's notice when its seconds have run out.
    /// Nothing in the game uses it at present.
    /// </summary>
    public static IEnumerator AutoHidePanel(AdditionalRewardNoticePanelController panel, float duration)
    {
        panel.txtTimer.Node.SetActive(true);
        // Part seconds are rounded up: 2.4 shows 3, 2 and 1 for a second each, then 0 for the
        // closing pause.
        for (var left = Maths.CeilToInt(duration); left > 0; left--)
        {
            panel.txtTimer.Text = $"{left}";
            yield return Wait.Seconds(1);
        }
        panel.txtTimer.Text = "0";
        yield return Wait.Seconds(AutoHidePause);
        panel.OnCloseClicked();
    }

    protected override void InstallPanels<TReply>(DataSubmitScore<TReply> result, BattleLoot loot, bool showsPets)
    {
        tally = result.gamePlayCollectInfo;
        // Taken before the base fills the panels, since a VIP's chest must count as a chest there
        // even when none is waiting.
        vipChest = tally.vipChest;
        base.InstallPanels(result, loot with { HasChest = Chests.isChestWaiting || vipChest != null }, showsPets);
    }

    protected override void OnLootShown()
    {
        // With a VIP's chest the word about mail waits until ShowRewards, so that it follows the
        // opening.
        if (vipChest != null)
            After(VipOpeningDelay, ShowVipChest);
        else
            TellOfMail();
    }

    protected override void TryToLeave(bool goesOn)
    {
        // Leaving before the delay is over opens the VIP's chest instead of closing, so its
        // contents are seen; the player then has to press again. Otherwise an unopened chest
        // brings up the notice, unless it was silenced for today.
        if (vipChest != null)
            ShowVipChest();
        else if (hasAdditionChest && !Chests.dontShowNoticeAgainToday)
            ShowAdditionalRewardNotice();
        else
            HandleCloseUI(goesOn);
    }

    protected override void HandleCloseUI(bool goesOn)
    {
        // The waiting chest is given up however the screen is closed, whether it was opened or
        // not.
        Chests.RemoveChest();
        base.HandleCloseUI(goesOn);
    }

    private void ShowAdditionalRewardNotice()
    {
        var notice = additionalRewardNoticePanelPrefab.Create(Node);
        notice.onWatchedVideo = () => OnAdditionChestClicked(notice);
        // Turning the offer down closes the result as Next does, even if Back brought up the
        // notice.
        notice.onBack = () => HandleCloseUI(goesOn: true);
        // The notice borrows the chest from the reward panel, so OnAdditionChestClicked has to put
        // it back. The previous notice is passed along, or null the first time.
        notice.Show(panelReward.LiftChest(), lastNotice);
        lastNotice = notice;
    }

    private void OnAdditionChestClicked(AdditionalRewardNoticePanelController notice)
    {
        // A video that is broken off leaves the chest for another try.
        panelReward.PutChestBack();
        MenuAd.Show(
            this,
            AdPlacement,
            _ =>
            {
                panelReward.RemoveChest();
                RewardAdHelper.TrackEvent();
                ApplicationManager.instance.LogAdsEvent();
                DataManager.JustWatchRvBox = true;
                notice.KeepAnswer();
                var rewards = notice.GetRewards();
                // The video's rewards are credited to the tally here, before they are shown.
                // ShowVipChest has no such step and only shows.
                BonusChest.Credit(tally, rewards);
                ShowRewards(rewards, isAdsPhase: true);
            }
        );
    }

    private void ShowVipChest()
    {
        if (vipChest is not { } rewards)
            return;
        // The delayed call and an early attempt to leave can both get here. Clearing the field
        // first makes the second call do nothing.
        vipChest = null;
        panelReward.RemoveChest();
        ShowRewards(rewards, isAdsPhase: false);
    }

    private void ShowRewards(List<WSRewardData> rewards, bool isAdsPhase)
    {
        panelReward.ReplaceAddtionalChestWithRewardReceived(rewards, isAdsPhase);
        MainMenuScreenController.Current?.UpdateCashValue();
        TellOfMail();
    }

    private void TellOfMail()
    {
        if (!tally.hasSentMail)
            return;
        // Cleared so that the toast appears once, though several paths lead here.
        tally.hasSentMail = false;
        PopupManager.Toast("UI/checkMailBox");
        MainMenuScreenController.Current?.FakeNewMailIndicator();
    }
}
