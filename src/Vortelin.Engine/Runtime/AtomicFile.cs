namespace Vortelin.Engine;

/// <summary>
/// Writes files so that a crash at any moment leaves either the old content or the new. A virus scanner or a backup program
/// may hold a file for a moment, and is waited for.
/// </summary>
public static class AtomicFile
{
    private const int AttemptsToWrite = 5;
    private const int AttemptsToRead = 25;
    private const int PauseInMilliseconds = 40;

    /// <summary>Reads a file that would be taken for damaged if it could not be read.</summary>
    public static T Read<T>(string path, Func<string, T> read) => WaitFor(path, AttemptsToRead, () => read(path));

    /// <summary>Writes to a temporary file beside the target, flushes it to disk and swaps it in.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content, string? temporaryPath = null)
    {
        temporaryPath ??= path + ".tmp";
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder)
            Directory.CreateDirectory(folder);
        try
        {
            using var stream = new FileStream(temporaryPath, FileMode.Create, FileAccess.Write);
            stream.Write(content);
            stream.Flush(flushToDisk: true);
        }
        catch (IOException)
        {
            // On a full disk half a file is left, which could be taken for a whole one.
            File.Delete(temporaryPath);
            throw;
        }
        WaitFor(
            temporaryPath,
            AttemptsToWrite,
            () =>
            {
                File.Move(temporaryPath, path, overwrite: true);
                return true;
            }
        );
    }

    private static T WaitFor<T>(string path, int attempts, Func<T> operation)
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                return operation();
            }
            catch (Exception exception) when (exception.IsFileFailure && attempt < attempts && File.Exists(path))
            {
                Thread.Sleep(PauseInMilliseconds);
            }
        }
    }
}
