namespace Vortelin.Game;

/// <summary>Base of every reply record. Field names are the JSON keys of the reply.</summary>
public class WSBaseDataResponse
{
    public bool isLoadedFromCache;

    /// <summary>The service knows of a newer version of the game.</summary>
    public bool hasNewVersion;
}
