/*
 * Lets the player empty a nest slot for diamonds or by watching an ad. Show takes the slot and
 * starts a routine that refreshes the price, the ad button and its countdown every second. Either
 * payment leads through Remove to the web service, and OnRemoved does the bookkeeping, tells the
 * owner through onEggRemoved and closes. The ad is bound by a daily count and a waiting time, both
 * kept in the player's VideoAdData.
 */
namespace Vortelin.Game;

/// <summary>How the removal of an egg is paid.</summary>
public enum EggRemoveType
{
    Diamond = 0,
    Video = 1,
}

/// <summary>The dialog that frees an egg's slot, for diamonds or for an ad.</summary>
public sealed class EggRemoveController : BackKeyPanel
{
    public required Image imgEgg;
    public required Label txtRemovePrice;
    public required Button btnVideo;
    public required Node videoCountDownContainer;
    public required Label txtVideoCountdown;
    public required Node videoReadyContainer;
    public Action? onEggRemoved;

    /// <summary>
    /// The caller's own slot object once Show has run, so that resetting it in OnRemoved also
    /// empties the egg the caller holds.
    /// </summary>
    private EggSlotData data = new();

    protected override string BackKeyEntry => "EggRemoveController_OnButtonBackClicked";

    private static GameInformation Info => GameInformation.instance;

    private static VideoAdData Watched => DataManager.Instance.videoAdData;

    private static DateTime Now => DateTimeHelper.Instance.GetTimeNow();

    private static bool HasAdsLeftToday => Watched.destroyedEggCount < Info.videoAdInfo.maxEggDestroyPerDay;

    private static bool IsAdAllowed => HasAdsLeftToday && Now > Watched.nextDestroyEggTime;

    /// <summary>
    /// With ads left today the wait runs to the next permitted time, otherwise to the start of the
    /// server's new day. It can be negative once an ad is allowed, but its container is hidden
    /// then.
    /// </summary>
    private static TimeSpan TimeToNextAd =>
        (HasAdsLeftToday ? Watched.nextDestroyEggTime : ApplicationManager.instance.newDayServerInLocal) - Now;

    public void Show(EggSlotData slot)
    {
        data = slot;
        imgEgg.Sprite = Info.GetItemInfo(slot.egg)?.icon;
        Show();
        StartRoutine(RefreshEverySecond());
    }

    public void Hide(bool invokeOnBack)
    {
        if (invokeOnBack)
            Hide();
        else
            Fold(() => { });
    }

    public void Refresh()
    {
        txtRemovePrice.Text = $"{Info.destroyEggPrice}";
        videoReadyContainer.SetActive(IsAdAllowed);
        videoCountDownContainer.SetActive(!IsAdAllowed);
        // An ad may be allowed yet not loaded: the ready container then shows with a disabled
        // button, and a tap is answered by OnVideoRemoveClickWhenDisabled.
        btnVideo.Interactable = IsAdAllowed && AdsMediation.Instance.IsRewardedVideoReady();
        txtVideoCountdown.Text = TimeText.Short(TimeToNextAd);
    }

    public void OnDiamondRemoveClicked()
    {
        // A balance equal to the price is enough. Nothing is deducted here; that waits for
        // OnRemoved.
        if (DataManager.Instance.playerData.diamond >= Info.destroyEggPrice)
            Remove(EggRemoveType.Diamond);
        else
            ApplicationManager.instance.PromptForBuyDiamond(Info.destroyEggPrice);
    }

    public void OnVideoRemoveClicked() =>
        MenuAd.Show(
            this,
            "remove_egg",
            isEarned =>
            {
                // Counted and logged whether or not the reward was earned; only the removal
                // depends on that.
                CountAdjustStorage.Data.countAdComplete++;
                ApplicationManager.instance.LogAdsEvent();
                if (isEarned)
                    Remove(EggRemoveType.Video);
            }
        );

    public void OnVideoRemoveClickWhenDisabled()
    {
        if (IsAdAllowed)
            MenuAd.SayUnavailable();
    }

    public override void OnCloseClicked() => OnButtonBackClicked();

    public void OnButtonBackClicked() => Hide(invokeOnBack: true);

    private IEnumerator RefreshEverySecond()
    {
        while (true)
        {
            Refresh();
            yield return Wait.Seconds(1);
        }
    }

    private void Remove(EggRemoveType payment) =>
        WebserviceHelper.Instance.RemoveEgg(ServiceReply.BehindOverlay(() => OnRemoved(payment)));

    private void OnRemoved(EggRemoveType payment)
    {
        data.ResetData();
        ApplicationManager.instance.LogEvent(
            "remove_egg",
            new() { ["pay_type"] = payment == EggRemoveType.Video ? "ads" : "diamond" }
        );
        if (payment == EggRemoveType.Video)
            Watched.destroyedEggCount++;
        else
            DataManager.Instance.playerData.Diamond -= Info.destroyEggPrice;
        // Set after either payment, so a removal for diamonds also starts the wait for the next
        // ad.
        Watched.nextDestroyEggTime = Now.AddSeconds(Info.videoAdInfo.DelayEggDestroy);
        MainMenuScreenController.instance.UpdateCashValue();
        // The owner updates its egg data before this dialog closes, and the slot has already been
        // reset by then.
        onEggRemoved?.Invoke();
        Hide(invokeOnBack: false);
    }
}
