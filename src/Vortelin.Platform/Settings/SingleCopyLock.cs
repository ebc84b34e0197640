namespace Vortelin.Platform;

/// <summary>Keeps a second copy of the game from overwriting the first one's save. The system drops it on a crash.</summary>
public sealed class SingleCopyLock : IDisposable
{
    private const string FileName = "running.lock";

    private readonly FileStream? file;

    /// <exception cref="AlreadyRunningException">Another copy holds the folder.</exception>
    public SingleCopyLock(string dataFolder)
    {
        var path = Path.Combine(dataFolder, FileName);
        try
        {
            Directory.CreateDirectory(dataFolder);
            file = new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
        }
        catch (IOException) when (File.Exists(path))
        {
            throw new AlreadyRunningException(dataFolder);
        }
        catch (Exception exception) when (exception.IsFileFailure)
        {
            // Nothing can be written here, so there is no save to fight over. The first save tells the player.
        }
    }

    public void Dispose() => file?.Dispose();
}

/// <summary>Another copy of the game uses the data folder. The message is meant for the player.</summary>
public sealed class AlreadyRunningException(string dataFolder)
    : Exception($"Vortelin is already running with the save in {dataFolder}. Close that copy first.");
