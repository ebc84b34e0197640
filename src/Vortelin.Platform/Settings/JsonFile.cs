/*
 * Keeps one set of JSON options for reading and writing, and leaves the disk to AtomicFile.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vortelin.Platform;

/// <summary>Reads and writes the small JSON files that a player may edit by hand.</summary>
internal static class JsonFile
{
    /// <summary>
    /// The web defaults match names in any letter case and take numbers in quotes. SettingsReader
    /// tests values with these options too, so a change here alters which settings it accepts.
    /// </summary>
    public static readonly JsonSerializerOptions Options = new(JsonSerializerDefaults.Web)
    {
        WriteIndented = true,
        AllowTrailingCommas = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        Converters = { new JsonStringEnumConverter(JsonNamingPolicy.CamelCase) },
    };

    /// <summary>
    /// A text of just null becomes a JsonException, so callers that catch broken JSON cover it as
    /// well.
    /// </summary>
    public static T Parse<T>(string text) =>
        JsonSerializer.Deserialize<T>(text, Options) ?? throw new JsonException("The file holds only null.");

    public static T Read<T>(string path) => Parse<T>(AtomicFile.Read(path, File.ReadAllText));

    public static void Write<T>(string path, T value) =>
        AtomicFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(value, Options));
}
