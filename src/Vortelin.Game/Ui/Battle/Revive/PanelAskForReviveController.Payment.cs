/*
 * Prices a revival, fills in the offer and handles both payment buttons, which end in Revive when
 * the payment goes through. Each handler first calls off the automatic giving up, then pauses the
 * countdown while it waits for the service or the video. A refused request or a video cut short
 * lets the countdown run on. The counters change only after the service has agreed, and they
 * decide the next price.
 */
namespace Vortelin.Game;

// The two ways to pay for a revival: diamonds, or a video.
public sealed partial class PanelAskForReviveController
{
    private const string VideoPlacement = "revive";
    private const float ShortestVideo = 5;
    private const float ResumeDelayAfterVideo = 0.5f;

    /// <summary>Revivals by the diamond button, free ones included.</summary>
    private int timeUsedDiamondReviveTotal;

    /// <summary>Paid revivals, which raise the price.</summary>
    private int timeUsedDiamondRevive;
    /// <summary>
    /// The uptime when the video began, from which its length is measured once the reward is
    /// reported.
    /// </summary>
    private TimeSpan startVideoTime;

    /// <summary>
    /// A dungeon event has no free revivals, even if the player has some left.
    /// </summary>
    public bool CanReviveFree => !isSpecialEventMode && HasFreeReviveToday;

    /// <summary>Beyond the end of the price list, its last price holds.</summary>
    public int diamondNeedToRevive
    {
        get
        {
            var prices = isSpecialEventMode
                ? Data.currentDungeonEventData?.diamondForRevive
                : Rules.diamondNeedToRevive;
            // With prices of 10, 20 and 30, the fourth paid revival takes index Min(3, 2) = 2 and
            // costs 30. A missing or empty list makes the price 0.
            return CanReviveFree || prices is null or []
                ? 0
                : prices[Math.Min(timeUsedDiamondRevive, prices.Count - 1)];
        }
    }

    private static bool HasFreeReviveToday => Player.usedFreeReviveCount < FreeRevivesPerDay;

    private static PlayerData Player => Data.playerData;

    private static EndlessModeInfo Rules => GameInformation.instance.endlessModeInfo;

    /// <summary>
    /// Four sources add up: 1 + 0 + 1 + 2 gives 4, so revivals are free while the used count is 0
    /// to 3.
    /// </summary>
    private static int FreeRevivesPerDay =>
        Player.vipData.GetCurrentLevelInfo().freeReviveBonus
        + Player.GetBonusRevive
        + Rules.limitNumberOfFreeRevive
        + Player.MonthlyPackData.FreeReviveCount;

    public void OnButtonReviveByDiamondClicked()
    {
        // Otherwise the wait could run out during the payment and let the mount die.
        ClearEvent();
        if (TestGamePlay.IsTestBattle)
        {
            Revive();
            return;
        }

        // Read once, so that the amount checked is the amount sent. A free revival has the price 0
        // and still goes through the service.
        var price = diamondNeedToRevive;
        if (Player.diamond < price)
        {
            PopupManager.Toast("GamePlay/ConsumableItem_NotEnoughDiamond");
            return;
        }
        PauseCountTimeLeft();
        LoadingCanvas.Instance.Show();
        var service = WebserviceHelper.instance;
        if (isSpecialEventMode)
            service.ReviveInDungeonEvent(price, (ok, error, reply) => OnReply(ok, error, reply?.diamond));
        else
            service.Revive(price, (ok, error, reply) => OnReply(ok, error, reply?.diamond));
    }

    public void OnButtonReviveByShowVideoAdsClicked()
    {
        ClearEvent();
        if (TestGamePlay.IsTestBattle)
        {
            Revive();
            return;
        }

        // Checked before the pause, so that the countdown keeps running when there is no video to
        // show.
        if (!AdsMediation.Instance.IsRewardedVideoReady())
        {
            MenuAd.SayUnavailable();
            return;
        }
        PauseCountTimeLeft();
        startVideoTime = Clock.Uptime;
        Data.didShowReviveVideoAd = true;
        AdsAnalytics.LogVideoStart(VideoPlacement);
        AdsMediation.Instance.ShowRewardedVideo(OnRewardVideoValidated);
    }

    public void OnRewardVideoValidated()
    {
        // The report can arrive when the panel is gone or closed, and must not revive anyone then.
        if (this == null || !Node.IsActive)
            return;
        // Players with CanRemoveAdsReward skip the length check. For others 4.9 seconds earn
        // nothing, and 5 are enough.
        if (!Player.CanRemoveAdsReward && (Clock.Uptime - startVideoTime).TotalSeconds < ShortestVideo)
        {
            ResumeCountTimeLeft();
            return;
        }
        CountAdjustStorage.Data.countAdComplete++;
        ApplicationManager.instance.LogAdsEvent();
        AdsAnalytics.LogVideoComplete(VideoPlacement);
        Revive();
    }

    /// <summary>
    /// Waits in real seconds because the offer holds the battle at a time scale of 0.
    /// </summary>
    public void OnRewardedVideoAdClose() =>
        StartRoutine(Scheduler.Delay(Wait.RealSeconds(ResumeDelayAfterVideo), ResumeCountTimeLeft));

    protected override void OnEnable() => AdsMediation.Current?.OnRewardedVideoAdClosed += OnRewardedVideoAdClose;

    protected override void OnDisable() => AdsMediation.Current?.OnRewardedVideoAdClosed -= OnRewardedVideoAdClose;

    private void ShowOffers()
    {
        txtVipBenefit.Text = DescribeFreeRevives();
        txtVipBenefit.Node.SetActive(txtVipBenefit.Text != "");
        btn_ReviveByVideoAds.Node.SetActive(AdsMediation.Instance.IsRewardedVideoReady());
        // The limit counts free and paid uses of this button together; revivals by video don't add
        // to it.
        btn_ReviveByDiamond.Interactable = timeUsedDiamondReviveTotal < Rules.limitTimeUseDiamondRevive;
        text_DiamondsNeedToRevive.Text = CanReviveFree ? Loc.Get("UI/Free") : $"{diamondNeedToRevive}";
        imgReviveCurrency?.Node.SetActive(!CanReviveFree);
        text_MyDiamonds.Text = StringUtils.GetDiamondDisplay();
    }

    /// <summary>How to get more of them, or that this battle takes none.</summary>
    private string DescribeFreeRevives()
    {
        if (isSpecialEventMode)
            return HasFreeReviveToday ? Loc.Get("Hud/NoFreeRevives") : "";
        var vipLevel = GameInformation.instance.vipInfo.FindNextVipLevelInfoWithFreeReviveBonus(
            Player.vipData.vipLevel
        );
        // -1 means that no further VIP level brings free revivals. The empty text makes ShowOffers
        // hide the label.
        return vipLevel == -1 ? "" : Loc.Format("Vip/VipBenefitReviveScreen", vipLevel);
    }

    private void OnReply(bool ok, WSError? error, int? diamondsLeft)
    {
        LoadingCanvas.Instance.Hide();
        if (!ok)
        {
            PopupManager.Instance.CreatePopupMessage(
                Constant.kError,
                error?.message ?? "",
                Constant.kClose,
                ResumeCountTimeLeft
            );
            return;
        }
        // The balance in the reply replaces the local one; a missing or negative number leaves it
        // as it was.
        if (diamondsLeft is >= 0 and var balance)
            Player.Diamond = balance;
        timeUsedDiamondReviveTotal++;
        // Has to be asked before the counters change, so that it gives the same answer as when the
        // price was set. With 2 free revivals and 1 used, this one counts as free, and the next
        // costs the first price.
        if (CanReviveFree)
            Player.usedFreeReviveCount++;
        else
            timeUsedDiamondRevive++;
        Revive();
    }
}
