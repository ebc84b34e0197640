using System.Globalization;

namespace Vortelin.Platform;

/// <summary>An ad service whose ads are cards with a game tip.</summary>
internal sealed class TipAdNetwork(bool isAvailable) : IAdNetwork
{
    private const string NetworkName = "tips";
    private const string StockKey = "TipsFullyStockedAt";

    /// <summary>So many rewarded tips are at hand at most. Without a limit their gold would outweigh all that battles pay.</summary>
    private const int RewardedStock = 3;

    private static readonly TimeSpan RestockTime = TimeSpan.FromMinutes(5);

    private readonly HashSet<AdFormat> loaded = [];
    private TipBanner? banner;

    /// <summary>When the last of the tips that have been watched is replaced.</summary>
    private DateTime fullyStockedAt;

    public event Action<AdEvent, AdInfo>? Reported;

    public bool IsInitialized { get; private set; }

    public void Initialize(Action onInitialized)
    {
        IsInitialized = isAvailable;
        // Or starting the game again would fill the stock.
        DateTime.TryParse(Preferences.GetText(StockKey), CultureInfo.InvariantCulture, out fullyStockedAt);
        if (IsInitialized)
            onInitialized();
    }

    public void Load(AdFormat format)
    {
        if (!IsInitialized || loaded.Contains(format))
            return;
        if (format == AdFormat.Rewarded && TimeToFullStock() > (RewardedStock - 1) * RestockTime)
        {
            Report(AdEvent.LoadFailed, format);
            return;
        }
        loaded.Add(format);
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

    /// <summary>Never longer than a whole stock takes, though the clock may have been set back meanwhile.</summary>
    private TimeSpan TimeToFullStock()
    {
        var now = Clock.UtcNow;
        var latest = now + RewardedStock * RestockTime;
        fullyStockedAt = new DateTime(Math.Clamp(fullyStockedAt.Ticks, now.Ticks, latest.Ticks));
        return fullyStockedAt - now;
    }

    private void ShowCard(AdFormat format)
    {
        loaded.Remove(format);
        var isRewarded = format == AdFormat.Rewarded;
        if (isRewarded)
        {
            fullyStockedAt = Clock.UtcNow + TimeToFullStock() + RestockTime;
            Preferences.SetText(StockKey, fullyStockedAt.ToString("s", CultureInfo.InvariantCulture));
        }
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
