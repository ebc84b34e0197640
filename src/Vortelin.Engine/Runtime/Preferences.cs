using System.Globalization;
using System.Text.Json;

namespace Vortelin.Engine;

/// <summary>Small values kept by key in the data folder. They are written at <see cref="Flush(Task)"/>, pause and quit.</summary>
public static class Preferences
{
    private const string FileName = "preferences.json";

    private static Dictionary<string, string>? loaded;
    private static volatile bool hasChanges;

    /// <summary>The last write that was started. Each waits for the one before it.</summary>
    private static Task writing = Task.CompletedTask;

    static Preferences() =>
        GameLoop.ResetOnShutdown(() =>
        {
            writing.Wait();
            (loaded, hasChanges) = (null, false);
        });

    private static string FilePath => Path.Combine(GameLoop.Host.DataFolder, FileName);

    private static Dictionary<string, string> Values => loaded ??= Read();

    public static bool Has(string key) => Values.ContainsKey(key);

    public static string GetText(string key, string fallback = "") => Values.GetValueOrDefault(key) ?? fallback;

    public static int GetInt(string key, int fallback = 0) =>
        int.TryParse(GetText(key), CultureInfo.InvariantCulture, out int value) ? value : fallback;

    public static void SetText(string key, string value)
    {
        Values[key] = value;
        hasChanges = true;
    }

    public static void SetInt(string key, int value) => SetText(key, value.ToString(CultureInfo.InvariantCulture));

    public static void Delete(string key) => hasChanges |= Values.Remove(key);

    public static void Clear()
    {
        Values.Clear();
        hasChanges = true;
    }

    /// <summary>
    /// Writes what has changed. A frame in a window leaves that to a worker, since the disk can take longer than the frame;
    /// otherwise it is done on return.
    /// </summary>
    /// <param name="after">The write of another file that these values must not get ahead of.</param>
    public static void Flush(Task? after = null)
    {
        if (hasChanges)
        {
            hasChanges = false;
            var (path, content) = (FilePath, JsonSerializer.SerializeToUtf8Bytes(Values));
            writing = Task.WhenAll(writing, after ?? Task.CompletedTask)
                .ContinueWith(_ => Write(path, content), TaskScheduler.Default);
        }
        if (!GameLoop.IsInFrame || !GameLoop.Host.HasWindow)
            writing.Wait();
    }

    private static void Write(string path, byte[] content)
    {
        try
        {
            AtomicFile.Write(path, content);
        }
        catch (Exception exception) when (exception.IsFileFailure)
        {
            hasChanges = true;
            Log.Error($"The preferences could not be written: {exception.Message}");
        }
    }

    private static Dictionary<string, string> Read()
    {
        try
        {
            if (File.Exists(FilePath))
                return JsonSerializer.Deserialize<Dictionary<string, string>>(
                        AtomicFile.Read(FilePath, File.ReadAllBytes)
                    ) ?? [];
        }
        catch (Exception exception) when (exception is JsonException || exception.IsFileFailure)
        {
            Log.Error($"The preferences could not be read: {exception.Message}");
        }
        return [];
    }
}
