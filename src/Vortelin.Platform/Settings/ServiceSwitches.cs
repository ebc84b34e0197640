namespace Vortelin.Platform;

/// <summary>Which outside services answer. The game stays playable with any of them off.</summary>
public sealed record ServiceSwitches
{
    public Availability RemoteConfig { get; init; }
    public Availability Ads { get; init; }
    public Availability Store { get; init; }
    public Availability SocialLogin { get; init; }
    public Availability GamesLogin { get; init; }
    public Availability CloudStore { get; init; }
    public Availability Analytics { get; init; }
    public Availability Attribution { get; init; }
    public Availability CrashReports { get; init; }
    public Availability Notifications { get; init; }
    public Availability ReviewPrompt { get; init; }
    public Availability InternetTime { get; init; }
    public Availability WebService { get; init; }
}

/// <summary>The position of one service's switch.</summary>
public enum Availability
{
    Available,
    Unavailable,
}
