/*
 * Takes a tap on the video button through the advert to StartRolling. OnButtonSpinVideoClicked
 * checks spins and advert, and OnRewardVideoValidated books the video and starts the spin.
 * RefreshVideoSpinButton shows the button ready or counting down, and the countdown calls it again
 * when the wait is over.
 */
namespace Vortelin.Game;

// Spins that are paid for by watching a video: a few a day, with a pause between them.
public sealed partial class LuckyWheelController
{
    private const string VideoPlacement = "wheel";

    private bool isVideoAdsReady;
    private bool didRollLuckyWheelVideo;
    private Routine? videoCountdown;

    private static VideoAdData Videos => DataManager.Instance.videoAdData;
    private static VideoAdInfo VideoRules => GameInformation.instance.videoAdInfo;
    private static bool HasVideosLeftToday => Videos.earnedLuckyWheelCount < VideoRules.maxEarnLuckyWheelPerDay;
    private static bool IsVideoSpinAllowed => HasVideosLeftToday && Now >= Videos.nextEarnLuckyWheelTime;
    /// <summary>
    /// The button needs only IsVideoSpinAllowed, the badge also a loaded advert, so a tap can still
    /// find none ready.
    /// </summary>
    private static bool IsVideoSpinAvailable => IsVideoSpinAllowed && AdsMediation.Instance.IsRewardedVideoReady();

    public void OnButtonSpinVideoClicked()
    {
        if (RefusesForLackOfSpins())
            return;
        if (!AdsMediation.Instance.IsRewardedVideoReady())
        {
            MenuAd.SayUnavailable();
            return;
        }
        AdsAnalytics.LogVideoStart(VideoPlacement);
        AdsMediation.Instance.ShowRewardedVideo(OnRewardVideoValidated);
    }

    private void OnRewardVideoValidated()
    {
        if (isRolling)
            return;
        // Booked before the panel is checked, so a video counts towards the day's limit and starts
        // the pause even if the panel has closed meanwhile.
        Videos.earnedLuckyWheelCount++;
        Videos.nextEarnLuckyWheelTime = Now.AddSeconds(VideoRules.DelayEarnLuckyWheel);
        if (this == null || !Node.IsActive)
            return;

        RefreshVideoSpinButton();
        CountAdjustStorage.Data.countAdComplete++;
        ApplicationManager.instance.LogAdsEvent();
        AdsAnalytics.LogVideoComplete(VideoPlacement);
        StartRolling(SpinType.Video);
    }

    private void RefreshVideoSpinButton()
    {
        var isAllowed = IsVideoSpinAllowed;
        btnVideoSpin.Interactable = isAllowed;
        videoSpinReadyContainer.SetActive(isAllowed);
        videoSpinCountDownContainer.SetActive(!isAllowed);
        SetBadge(btnVideoSpin, IsVideoSpinAvailable && data.spinLeft > 0);

        // Stopping the old countdown keeps a single one running, however often the panel is
        // refreshed.
        videoCountdown?.Stop();
        if (!isAllowed)
            videoCountdown = StartRoutine(CountDownToVideoSpin());
    }

    private IEnumerator CountDownToVideoSpin()
    {
        while (!IsVideoSpinAllowed)
        {
            // Once the day's videos are used up the wait runs to midnight: at 22:00 it shows two
            // hours.
            var left = (HasVideosLeftToday ? Videos.nextEarnLuckyWheelTime : Now.Date.AddDays(1)) - Now;
            txtVideoSpinCountdown.Text = TimeText.Short(left);
            yield return Wait.Seconds(1);
        }
        isVideoAdsReady |= IsVideoSpinAvailable;
        RefreshVideoSpinButton();
    }
}
