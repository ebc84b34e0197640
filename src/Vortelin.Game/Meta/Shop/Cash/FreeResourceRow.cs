/*
 * Runs the free cell of a currency tab, which pays for a daily claim or a watched video. From
 * OnEnable on it reloads itself each second, choosing the price, the action, the countdown and the
 * badge. Taps for gold and diamonds go through the base class to the callback given to Load, those
 * for stamina through MenuAd. Both ways end in Claim, which credits only after the service has
 * answered ok.
 */
namespace Vortelin.Game;

/// <summary>The cell that gives gold, diamonds or stamina for a video, or for one of the day's free claims.</summary>
public sealed class FreeResourceRow : ShopItemUi
{
    public required ResourceType type;
    public required Label txtVideoCountdown;
    public required ShineSweep readyShiny;

    /// <summary>
    /// The readiness last reported to the badges, kept to notice a change.
    /// </summary>
    private bool wasReady;

    /// <summary>Whether a tap would pay right now.</summary>
    public bool IsReady => IsFreeDaily() || (Video.IsOffered && AdsMediation.Instance.IsRewardedVideoReady());

    private static FreeDailyData FreeClaims => DataManager.Instance.FreeDailyData;

    private ResourceVideo Video => ResourceVideo.InShop(type);

    private string Placement => $"{type}".ToLowerInvariant();

    private FreeDailyType ClaimType =>
        type switch
        {
            ResourceType.Gold => FreeDailyType.GoldShop,
            ResourceType.Diamond => FreeDailyType.DiamondShop,
            _ => FreeDailyType.None,
        };

    public bool IsFreeDaily() => FreeClaims.IsFreeDaily(ClaimType);

    public void RefreshVideoSpinButton()
    {
        // Read once, so that the price shown and the action behind the tap agree until the next
        // refresh.
        var (video, isFree) = (Video, IsFreeDaily());
        var price = new PriceInfo { currency = isFree ? PriceInfo.Currency.free : PriceInfo.Currency.ads };
        Load(
            new ShopItemData
            {
                itemId = video.Item,
                quantity = video.Amount,
                priceInfo = price,
            },
            _ => Claim(isFree ? OnFreeClick : OnVideoWatched)
        );

        // A free claim outranks the wait for a video. If a video is on offer but not loaded yet,
        // the button stays active and no countdown shows.
        var isWaiting = !isFree && !video.IsOffered;
        shopBuyButton.SetInteracable(!isWaiting);
        txtVideoCountdown.Node.SetActive(isWaiting);
        if (isWaiting)
            txtVideoCountdown.Text = $"{Loc.Get("UI/Shop_FreeIn")} {TimeText.Short(video.TimeToNext)}";

        readyShiny.Enabled = IsReady;
        // This runs every second, so the badges are touched only when readiness changes.
        if (wasReady == IsReady)
            return;
        ShopCounter.SetBadge(Node, wasReady = IsReady);
        ShopPanelController.UpdateBadges();
    }

    public override void OnClickBuy(PriceInfo priceInfo)
    {
        // Stamina skips the base class, so the callback given to Load isn't used for it.
        if (type == ResourceType.Wing)
        {
            MenuAd.Show(this, Placement, OnStaminaVideoEnded);
            return;
        }
        if (priceInfo.currency == PriceInfo.Currency.ads && AdsMediation.Instance.IsRewardedVideoReady())
            AdsAnalytics.LogVideoStart(Placement);
        base.OnClickBuy(priceInfo);
    }

    protected override void OnEnable() => StartRoutine(KeepUpToDate());

    // One tick covers the countdown, a video that has loaded and the turn of the day.
    private IEnumerator KeepUpToDate()
    {
        while (true)
        {
            RefreshVideoSpinButton();
            yield return Wait.Seconds(1);
        }
    }

    /// <summary>Free diamonds also use up one of the day's videos; free gold doesn't.</summary>
    private void OnFreeClick()
    {
        if (type == ResourceType.Gold)
            RewardClaim.Keep(new(Video.Item, Video.Amount));
        else
            Video.Pay();
        // Counted before Claim goes on to the receipt, so the used claim is part of the same save
        // as the reward.
        FreeClaims.Minus(ClaimType, 1);
    }

    private void OnVideoWatched()
    {
        // Runs as Claim's credit step, so this video is counted only once the service has agreed.
        ResourceVideo.CountWatched();
        AdsAnalytics.LogVideoComplete(Placement);
        Video.Pay();
    }

    private void OnStaminaVideoEnded(bool wasLongEnough)
    {
        // Counted even if the video was too short to pay, and before the service is asked.
        ResourceVideo.CountWatched();
        if (wasLongEnough)
            Claim(Video.Pay);
    }

    private void Claim(Action credit) =>
        WebserviceHelper.Instance.WatchVideoForResource(
            (ok, error, _) =>
            {
                if (!ok)
                {
                    PopupManager.Warn(error);
                    return;
                }
                // Credit comes before the receipt, whose save has to include the new amount.
                credit();
                ResourceReceipt.Show(Video.Item, Video.Amount);
                RefreshVideoSpinButton();
            }
        );
}
