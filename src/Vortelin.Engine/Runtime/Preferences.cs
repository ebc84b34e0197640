using System.Globalization;
using System.Text.Json;

namespace Vortelin.Engine;

/// <summary>Small values kept by key in the data folder. They are written at <see cref="Flush"/>, pause and quit.</summary>
public static class Preferences
{
    private const string FileName = "preferences.json";

    private static Dictionary<string, string>? loaded;
    private static bool hasChanges;

    static Preferences() => GameLoop.ResetOnShutdown(() => (loaded, hasChanges) = (null, false));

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

    public static void Flush()
    {
        if (!hasChanges)
            return;
        try
        {
            AtomicFile.Write(FilePath, JsonSerializer.SerializeToUtf8Bytes(Values));
            hasChanges = false;
        }
        catch (Exception exception) when (exception.IsFileFailure)
        {
            Log.Error($"The preferences could not be written: {exception.Message}");
        }
    }

    private static Dictionary<string, string> Read()
    {
        try
        {
            if (File.Exists(FilePath))
                return JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(FilePath)) ?? [];
        }
        catch (Exception exception) when (exception is JsonException || exception.IsFileFailure)
        {
            Log.Error($"The preferences could not be read: {exception.Message}");
        }
        return [];
    }
}
