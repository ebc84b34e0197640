namespace Vortelin.Game;

/// <summary>The ad service. It keeps one ad of each format and reports on the main thread.</summary>
public interface IAdNetwork
{
    bool IsInitialized { get; }

    event Action<AdEvent, AdInfo>? Reported;

    /// <summary>Starts the service; the callback runs only if it becomes usable.</summary>
    void Initialize(Action onInitialized);

    void Load(AdFormat format);

    bool IsReady(AdFormat format);

    void Show(AdFormat format);

    void HideBanner();
}

/// <summary>The kinds of ad.</summary>
public enum AdFormat
{
    Banner,
    Interstitial,
    Rewarded,
}

/// <summary>What the ad service reports about an ad.</summary>
public enum AdEvent
{
    Loaded,
    LoadFailed,
    Displayed,
    DisplayFailed,
    Clicked,
    RewardReceived,
    Closed,
    RevenuePaid,
}

/// <summary>The ad that an event is about. <see cref="Revenue"/> is in US dollars.</summary>
public sealed record AdInfo(
    AdFormat Format,
    string AdUnitId,
    string NetworkName,
    string Placement = "",
    double Revenue = 0,
    string Error = ""
);
