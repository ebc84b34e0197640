namespace Vortelin.Game;

/// <summary>Keeps a strip of the screen for the banner, until the player pays for something.</summary>
public sealed class AdStickyBanner : Singleton<AdStickyBanner>
{
    private const float CheckSeconds = 1;

    public required Node container;

    /// <summary>Raised at the first check, and at every change after it.</summary>
    public event Action<bool>? OnPayingUserStatusChanged;

    public bool IsPayingUser { get; private set; }

    /// <summary>Whether screens must leave the strip free.</summary>
    public bool TakesRoom => !IsPayingUser && AdsMediation.BannersEnabled && Services.Ads.IsInitialized;

    protected override bool IsPersistent => false;

    protected override void OnEnable() => StartRoutine(WatchPayingState());

    private IEnumerator WatchPayingState()
    {
        for (var isFirstTrigger = true; ; isFirstTrigger = false)
        {
            var lastStatus = IsPayingUser;
            IsPayingUser = DataManager.Instance.isPayingUser;
            container.SetActive(TakesRoom);
            if (isFirstTrigger || IsPayingUser != lastStatus)
                OnPayingUserStatusChanged?.Invoke(IsPayingUser);
            yield return Wait.Seconds(CheckSeconds);
        }
    }
}
