/*
 * Answers lookups of remote values from memory, which Fetch fills from two JSON files and a rota.
 * Until Fetch has run, GetValue returns null. An error in the shipped file leaves Fetch as an
 * exception, while an unreadable file in the data folder makes it report false.
 */
using System.Text.Json;

namespace Vortelin.Platform;

/// <summary>Remote values from three layers: the data folder's file, then today's rota, then the shipped file.</summary>
internal sealed class FileRemoteConfig(string dataFolder, bool isAvailable) : IRemoteConfig
{
    public const string FileName = "remote-config.json";

    private Dictionary<string, string> shipped = [];
    private Dictionary<string, string> overlay = [];
    private LiveRota? rota;

    public bool IsAvailable => isAvailable;

    public void Fetch(Action<bool> onFinished)
    {
        shipped = Parse(File.ReadAllText(AssetFolder.PathOf("data/" + FileName)));
        rota = LiveRota.Load();
        foreach (var key in shipped.Keys.Concat(rota.slots.Select(slot => slot.key)).Where(IsUnknown))
            Log.Missing("remote key", key);
        onFinished(TryReadOverlay());
    }

    /// <summary>
    /// A layer without the key gives null, and ?? moves on to the next; an empty text isn't null,
    /// so it hides the layers below. The rota is asked with the local time of the call, so its
    /// answer can change without another Fetch.
    /// </summary>
    public string? GetValue(string key) =>
        overlay.GetValueOrDefault(key)
        ?? rota?.GetValue(key, DateTimeHelper.Instance.LocalNow)
        ?? shipped.GetValueOrDefault(key);

    private static bool IsUnknown(string key) => RemoteKeys.Find(key) == null;

    private bool TryReadOverlay()
    {
        var path = Path.Combine(dataFolder, FileName);
        try
        {
            // Assigned only once the whole file has parsed, so a broken one leaves the overlay of
            // an earlier Fetch in force; a missing one empties it and counts as success.
            overlay = File.Exists(path) ? Parse(AtomicFile.Read(path, File.ReadAllText)) : [];
            foreach (var key in overlay.Keys.Where(IsUnknown))
                Log.Warning($"{FileName} in the data folder has an unknown key: \"{key}\".");
            return true;
        }
        catch (Exception exception) when (exception is JsonException || exception.IsFileFailure)
        {
            Log.Warning($"Ignoring {FileName} in the data folder: {exception.Message}");
            return false;
        }
    }

    /// <summary>Every value reaches the game as text; numbers and objects as their JSON.</summary>
    private static Dictionary<string, string> Parse(string json) =>
        JsonFile
            .Parse<Dictionary<string, JsonElement>>(json)
            .Where(entry => entry.Value.ValueKind != JsonValueKind.Null)
            .ToDictionary(
                entry => entry.Key,
                entry =>
                    entry.Value.ValueKind == JsonValueKind.String
                        ? entry.Value.ToString()
                        : JsonSerializer.Serialize(entry.Value)
            );
}
