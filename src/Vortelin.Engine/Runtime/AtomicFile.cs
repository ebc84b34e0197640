namespace Vortelin.Engine;

/// <summary>Writes files so that a crash at any moment leaves either the old content or the new.</summary>
public static class AtomicFile
{
    private const int Attempts = 5;
    private const int PauseInMilliseconds = 40;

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
        Swap(temporaryPath, path);
    }

    /// <summary>A virus scanner or a backup program may hold either file for a moment.</summary>
    private static void Swap(string temporaryPath, string path)
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                File.Move(temporaryPath, path, overwrite: true);
                return;
            }
            catch (Exception exception)
                when (exception.IsFileFailure && attempt < Attempts && File.Exists(temporaryPath))
            {
                Thread.Sleep(PauseInMilliseconds);
            }
        }
    }
}
