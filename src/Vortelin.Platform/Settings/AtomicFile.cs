namespace Vortelin.Platform;

/// <summary>Replaces a file so that a crash leaves either the old contents or the new.</summary>
internal static class AtomicFile
{
    public static void Write(string path, byte[] content)
    {
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder)
            Directory.CreateDirectory(folder);
        var draft = path + ".tmp";
        using (var stream = File.Create(draft))
        {
            stream.Write(content);
            stream.Flush(flushToDisk: true);
        }
        File.Move(draft, path, overwrite: true);
    }
}
