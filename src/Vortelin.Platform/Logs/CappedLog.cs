using System.Globalization;

namespace Vortelin.Platform;

/// <summary>A text log that keeps one older file and drops the rest, so that it never fills the disk.</summary>
internal sealed class CappedLog(string? path, long maxBytes = CappedLog.DefaultMaxBytes)
{
    private const long DefaultMaxBytes = 256 * 1024;
    private const int LongestEntry = 16 * 1024;

    private readonly Lock gate = new();

    /// <summary>The log of that name in the data folder; an unavailable one discards its lines.</summary>
    public static CappedLog In(string dataFolder, string name, Availability availability) =>
        new(availability == Availability.Available ? Path.Combine(dataFolder, "logs", name + ".log") : null);

    public bool IsAvailable => path != null;

    /// <summary>Further lines of an entry are indented, so that no text can pass for an entry of its own.</summary>
    public void Write(string line)
    {
        if (path == null)
            return;
        if (line.Length > LongestEntry)
            line = line[..LongestEntry] + "…";
        line = line.ReplaceLineEndings("\n    ");
        var stamp = Clock.UtcNow.ToString("s", CultureInfo.InvariantCulture);
        try
        {
            lock (gate)
            {
                var file = new FileInfo(path);
                file.Directory?.Create();
                if (file.Exists && file.Length >= maxBytes)
                    File.Move(path, path + ".old", overwrite: true);
                File.AppendAllText(path, $"{stamp} {line}\n");
            }
        }
        catch (Exception exception) when (exception.IsFileFailure)
        {
            // A log that cannot be written is no reason to disturb the game.
        }
    }
}
