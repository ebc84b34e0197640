namespace Vortelin.Platform;

/// <summary>An ad service whose ads are cards with a game tip.</summary>
internal sealed class TipAdNetwork(bool isAvailable) : IAdNetwork
{
    private const string NetworkName = "tips";

    private readonly HashSet<AdFormat> loaded = [];
    private TipBanner? banner;

    public event Action<AdEvent, AdInfo>? Reported;

    public bool IsInitialized { get; private set; }

    public void Initialize(Action onInitialized)
    {
        IsInitialized = isAvailable;
        if (IsInitialized)
            onInitialized();
    }

    public void Load(AdFormat format)
    {
        if (IsInitialized && loaded.Add(format))
            Report(AdEvent.Loaded, format);
    }

    public bool IsReady(AdFormat format) => loaded.Contains(format);

    public void Show(AdFormat format)
    {
        if (!IsReady(format))
            Report(AdEvent.DisplayFailed, format);
        else if (format == AdFormat.Banner)
            banner = banner.OrNull() ?? TipBanner.Open();
        else
            ShowCard(format);
    }

    public void HideBanner()
    {
        banner.OrNull()?.Node.Destroy();
        banner = null;
    }

    private void ShowCard(AdFormat format)
    {
        loaded.Remove(format);
        var isRewarded = format == AdFormat.Rewarded;
        Report(AdEvent.Displayed, format);
        TipCard.Open(
            isRewarded,
            watchedToEnd =>
            {
                if (isRewarded && watchedToEnd)
                    Report(AdEvent.RewardReceived, format);
                Report(AdEvent.Closed, format);
            }
        );
    }

    private void Report(AdEvent adEvent, AdFormat format) =>
        Reported?.Invoke(adEvent, new AdInfo(format, $"tip-{format}", NetworkName));
}
