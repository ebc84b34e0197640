namespace Vortelin.Platform;

/// <summary>A cloud store that is a folder, maybe on a slow disk or a network share.</summary>
internal sealed class FolderCloudStore(string folder, bool isAvailable) : ICloudStore
{
    public bool IsAvailable => isAvailable;

    public string Place => Path.GetFullPath(folder);

    /// <summary>Ends the name of the copy that the present one has replaced.</summary>
    private const string Replaced = " before";

    /// <summary>A share whose server is gone may never answer.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    public Task Put(string name, byte[] content) =>
        Run(
            name,
            path =>
            {
                if (File.Exists(path))
                    AtomicFile.Write(path + Replaced, File.ReadAllBytes(path));
                AtomicFile.Write(path, content);
            }
        );

    public Task<byte[]> Get(string name) => Run(name, File.ReadAllBytes);

    public Task Delete(string name) =>
        Run(
            name,
            path =>
            {
                foreach (var file in new[] { path, path + Replaced }.Where(File.Exists))
                    File.Delete(file);
            }
        );

    private Task<bool> Run(string name, Action<string> operation) =>
        Run(
            name,
            path =>
            {
                operation(path);
                return true;
            }
        );

    private Task<T> Run<T>(string name, Func<string, T> operation)
    {
        var segments = name.Split('/');
        if (!isAvailable)
            return Fail<T>(CloudStoreException.Unknown, Loc.Get("Error/CloudUnavailable"));
        if (!segments.All(segment => CloudPath.IsSegment(segment) && !Path.IsPathRooted(segment)))
            return Fail<T>(CloudStoreException.Unknown, Loc.Get("Error/BadAccountId"));

        var work = InTime(Task.Run(() => Do(() => operation(Path.Combine([folder, .. segments])))));
        // Without a window the frames outrun any disk, and a run would depend on how busy the machine is.
        if (!GameLoop.Host.HasWindow)
            Task.WaitAny(work);
        return work;
    }

    private static async Task<T> InTime<T>(Task<T> work)
    {
        try
        {
            return await work.WaitAsync(Patience).ConfigureAwait(false);
        }
        catch (TimeoutException exception)
        {
            throw Describe(exception);
        }
    }

    private T Do<T>(Func<T> operation)
    {
        try
        {
            // What can't be made is on a disk that is away, maybe with a backup, and not just new.
            Directory.CreateDirectory(folder);
        }
        catch (Exception exception) when (exception.IsFileFailure)
        {
            throw Describe(exception);
        }

        try
        {
            return operation();
        }
        catch (Exception exception) when (exception is FileNotFoundException or DirectoryNotFoundException)
        {
            throw new CloudStoreException(CloudStoreException.ObjectNotFound, exception.Message);
        }
        catch (Exception exception) when (exception.IsFileFailure)
        {
            throw Describe(exception);
        }
    }

    /// <summary>Keeps the system's words for the log.</summary>
    private static CloudStoreException Describe(Exception failure)
    {
        Log.Warning($"The backup folder failed: {failure.Message}");
        return new(
            CloudStoreException.Unknown,
            Loc.Get(failure.IsDiskFull ? "Error/CloudFull" : "Error/CloudUnavailable")
        );
    }

    private static Task<T> Fail<T>(int code, string message) =>
        Task.FromException<T>(new CloudStoreException(code, message));
}
