namespace Vortelin.Game;

/// <summary>The settings that the game itself reads. Those of single services are the platform's business.</summary>
public record AppSettings
{
    /// <summary>Answered inside the process, so that nothing leaves the machine.</summary>
    public const string BuiltInServiceAddress = "http://vortelin.invalid/";

    public string ServiceAddress { get; init; } = BuiltInServiceAddress;

    /// <summary>Scrambles the save files. A save written under one key cannot be read under another.</summary>
    public string ScramblingKey { get; init; } = "Sky-Brivel#742";

    /// <summary>The game's page in a store, opened for ratings and updates; empty when it has none.</summary>
    public string StorePageAddress { get; init; } = "";

    /// <summary>Web addresses of which one is asked to learn whether the internet answers.</summary>
    public IReadOnlyList<string> ProbeAddresses { get; init; } = [];
}
