using System.Text.Json.Serialization;

namespace Vortelin.Game;

/// <summary>The settings that the game itself reads. Those of single services are the platform's business.</summary>
public record AppSettings
{
    /// <summary>Answered inside the process, so that nothing leaves the machine.</summary>
    public const string BuiltInServiceAddress = "http://vortelin.invalid/api";

    private const string UsualKey = "Sky-Brivel#742";

    /// <summary>The line for which the settings file can't be read, so that all settings have their defaults.</summary>
    [JsonIgnore]
    public long? UnreadableLine { get; init; }

    /// <summary>The web service's host followed by "/api". Left empty, it is the built-in address.</summary>
    public string ServiceAddress { get; init; } = BuiltInServiceAddress;

    /// <summary>The five letters, shared with the web service, from which a score's checksum is made.</summary>
    public string ChecksumWord { get; init; } = "wings";

    /// <summary>The host of the developers' test server, if there is one.</summary>
    public string TestServerAddress { get; init; } = "";

    /// <summary>The word that the server of a load test expects in the checksum of a score.</summary>
    public string LoadTestChecksumWord { get; init; } = "";

    /// <summary>The host of the log service that takes feedback, if there is one, and the account's token there.</summary>
    public string FeedbackAddress { get; init; } = "";
    public string FeedbackToken { get; init; } = "";

    /// <summary>Pages that the title screen links to. Without an address, its link is left out.</summary>
    public string PrivacyPolicyAddress { get; init; } = "";
    public string OfflineNoticeAddress { get; init; } = "";

    /// <summary>Pages that the settings screen links to, in the same way.</summary>
    public string FanPageAddress { get; init; } = "";
    public string ContactAddress { get; init; } = "";
    public string WebPaymentAddress { get; init; } = "";

    /// <summary>Scrambles the save files. A save written under one key cannot be read under another.</summary>
    public string ScramblingKey
    {
        get;
        init => field = value == "" ? UsualKey : value;
    } = UsualKey;

    /// <summary>The game's page in a store, opened for ratings and updates; empty when it has none.</summary>
    public string StorePageAddress { get; init; } = "";

    /// <summary>The socket.io server of the chat; without one, chat is offline.</summary>
    public string ChatAddress { get; init; } = "";

    public CommunityLinks Community { get; init; } = new();

    /// <summary>Web addresses of which one is asked to learn whether the internet answers.</summary>
    public IReadOnlyList<string> ProbeAddresses { get; init; } = [];
}

/// <summary>Where the chat panel's links lead.</summary>
public sealed record CommunityLinks
{
    public string Wiki { get; init; } = "";
    public string Forum { get; init; } = "";
    public string FanPage { get; init; } = "";
    public string FanGroup { get; init; } = "";
    public string VoiceChat { get; init; } = "";
    public string WebPayment { get; init; } = "";
    public string SupportEmail { get; init; } = "";
    public string SupportNumber { get; init; } = "";
}
