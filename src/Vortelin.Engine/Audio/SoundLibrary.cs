/*
 * Loads every effect and piece of music when All or Find is first used, and keeps one SoundClip
 * per id from then on. ReadAll hands the same instruments to each recipe and score, and Read turns
 * a file into objects or names the file that failed. Loading only parses; the samples come later,
 * when a clip is played or WarmUp prepares it.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vortelin.Engine;

/// <summary>The recipes in <c>assets/audio/effects</c> and the scores in <c>assets/audio/music</c>, by id.</summary>
public static class SoundLibrary
{
    /// <summary>
    /// A misspelt or repeated property fails the load instead of being ignored.
    /// </summary>
    private static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web)
    {
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        AllowDuplicateProperties = false,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        Converters = { new JsonStringEnumConverter() },
    };

    private static readonly Lazy<Dictionary<string, SoundClip>> Clips = new(ReadAll);

    public static IReadOnlyDictionary<string, SoundClip> All => Clips.Value;

    public static SoundClip? Find(string id) => Clips.Value.GetValueOrDefault(id);

    /// <summary>Synthesises all effects in the background, so that none is late the first time it plays.</summary>
    public static void WarmUp() =>
        Task.Run(() =>
        {
            // Prepare blocks until its clip is rendered, so this loop starts one effect at a time
            // and leaves the other workers free.
            foreach (var clip in All.Values.Where(clip => !clip.IsMusic))
                clip.Prepare();
        });

    private static Dictionary<string, SoundClip> ReadAll()
    {
        var clips = new Dictionary<string, SoundClip>();
        var instruments = Read<Dictionary<string, Tone[]>>(AssetFolder.PathOf("audio/instruments.json"));

        foreach (var file in Directory.GetFiles(AssetFolder.PathOf("audio/effects"), "*.json"))
        {
            // Effects take their id from the key within the file, music from its file name. Both
            // share one dictionary, so Add throws when an id comes twice, even across the two
            // folders.
            foreach (var (id, recipe) in Read<Dictionary<string, Recipe>>(file))
                clips.Add(id, new SoundClip(recipe with { Instruments = instruments }));
        }
        foreach (var file in Directory.GetFiles(AssetFolder.PathOf("audio/music"), "*.json"))
        {
            var score = Read<Score>(file) with { Instruments = instruments };
            clips.Add(Path.GetFileNameWithoutExtension(file), new SoundClip(score));
        }
        return clips;
    }

    private static T Read<T>(string file)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(File.ReadAllBytes(file), Format) ?? throw new JsonException("Empty.");
        }
        catch (JsonException exception)
        {
            throw new InvalidDataException($"{Path.GetFileName(file)}: {exception.Message}", exception);
        }
    }
}
