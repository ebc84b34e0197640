namespace Vortelin.Game;

/// <summary>A store of named files that outlives the device. Failed tasks carry a <see cref="CloudStoreException"/>.</summary>
public interface ICloudStore
{
    bool IsAvailable { get; }

    /// <summary>Where the player finds the files.</summary>
    string Place { get; }

    /// <summary>Stores a file. One that it replaces is kept beside it, in case that held more.</summary>
    Task Put(string name, byte[] content);

    Task<byte[]> Get(string name);

    /// <summary>Erases a file and everything that it has replaced. There may be none.</summary>
    Task Delete(string name);
}

/// <summary>A request that the cloud store refused or could not finish.</summary>
public sealed class CloudStoreException(int errorCode, string message) : Exception(message)
{
    public const int Unknown = -13000;
    public const int ObjectNotFound = -13010;

    public int ErrorCode { get; } = errorCode;
}
