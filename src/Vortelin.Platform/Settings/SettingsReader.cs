/*
 * Checks hand-written settings one at a time and builds DesktopSettings from those that pass, with
 * the rest listed in Mistakes and left at their defaults. Read parses the text, Usable copies the
 * good entries to a new JSON object, and a final Deserialize turns that into the record. With
 * marblesAWeek 5 and deviceIsOffline "maybe", the 5 is kept and the other becomes a mistake. Text
 * that can't be parsed, or whose root is no object, costs all the settings.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vortelin.Platform;

/// <summary>Reads settings that were written by hand: one that can't be used doesn't spoil the others.</summary>
internal static class SettingsReader
{
    /// <summary>
    /// JsonDocument takes an options type of its own, so both leniencies are copied to keep it in
    /// step with JsonFile.
    /// </summary>
    private static readonly JsonDocumentOptions Format = new()
    {
        AllowTrailingCommas = JsonFile.Options.AllowTrailingCommas,
        CommentHandling = JsonFile.Options.ReadCommentHandling,
    };

    /// <summary>Texts that would keep the game from saving, backing up or signing in.</summary>
    private static readonly Dictionary<string, Predicate<string>> Rules = new(StringComparer.OrdinalIgnoreCase)
    {
        // One half of a surrogate pair can't be written to a file.
        [nameof(DesktopSettings.ScramblingKey)] = key => key != "" && !key.Any(char.IsSurrogate),
        [nameof(DesktopSettings.ServiceAddress)] = address =>
            string.IsNullOrWhiteSpace(address)
            || (Uri.TryCreate(address.Trim(), UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https"),
    };

    public static DesktopSettings Read(string text)
    {
        var mistakes = new List<string>();
        try
        {
            using var document = JsonDocument.Parse(text, Format);
            if (document.RootElement.ValueKind != JsonValueKind.Object)
                return new DesktopSettings { Mistakes = ["The file holds no settings."] };
            var usable = Usable(document.RootElement, typeof(DesktopSettings), "", mistakes);
            return (usable.Deserialize<DesktopSettings>(JsonFile.Options) ?? new()) with { Mistakes = mistakes };
        }
        catch (JsonException exception)
        {
            var number = exception.LineNumber.GetValueOrDefault();
            var hasBackslash = text.Split('\n').ElementAtOrDefault((int)number)?.Contains('\\') ?? false;
            var fault = hasBackslash ? "needs / in place of \\" : "is not valid JSON";
            return new DesktopSettings { Mistakes = [$"Line {number + 1} {fault}, so no setting can be used."] };
        }
        catch (InvalidOperationException)
        {
            // It holds one half of a surrogate pair.
            return new DesktopSettings { Mistakes = ["A text can't be read, so no setting can be used."] };
        }
    }

    private static JsonObject Usable(JsonElement settings, Type type, string group, List<string> mistakes)
    {
        var usable = new JsonObject();
        // Names are grouped without regard to case because the final Deserialize matches them so:
        // profileName beside ProfileName would be one setting with two values. Such a pair is
        // reported and neither is used.
        foreach (
            var entries in settings.EnumerateObject().GroupBy(entry => entry.Name, StringComparer.OrdinalIgnoreCase)
        )
        {
            var (name, value) = (entries.Key, entries.First().Value);
            var known = JsonFile
                .Options.GetTypeInfo(type)
                .Properties.FirstOrDefault(property => property.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
            // The order of these checks matters. Lost letters, or a tab in a folder, would still
            // pass Fits as plain text, so they are caught before it. An object for a type outside
            // the core library is a group and is checked entry by entry, so a misspelt
            // services.ads doesn't cost the other switches; an object given for a text or a number
            // goes on to Fits, which turns it down.
            if (known == null)
                mistakes.Add($"There is no setting \"{group}{name}\".");
            else if (entries.Count() > 1)
                mistakes.Add($"\"{group}{name}\" is there more than once.");
            else if (value.ValueKind == JsonValueKind.Object && known.PropertyType.Assembly != typeof(string).Assembly)
                usable[name] = Usable(value, known.PropertyType, $"{group}{name}.", mistakes);
            else if (LacksLetters(value.Deserialize<JsonNode>()))
                mistakes.Add($"\"{group}{name}\" is not written in UTF-8.");
            else if (LacksSlashes(name, value.Deserialize<JsonNode>()))
                mistakes.Add($"\"{name}\" needs / in place of \\.");
            else if (
                value.Deserialize<JsonNode>() is var node
                && Fits(node, known.PropertyType)
                && KeepsRule(name, node)
            )
                usable[name] = node;
            else
                mistakes.Add($"\"{group}{name}\" can't be {node?.ToJsonString() ?? "null"}.");
        }
        return usable;
    }

    /// <summary>
    /// A name without a rule passes. GetValue&lt;string&gt; throws on a number, so Usable asks this
    /// only after Fits has passed the value.
    /// </summary>
    private static bool KeepsRule(string name, JsonNode? value) =>
        !Rules.TryGetValue(name, out var rule) || (value is JsonValue text && rule(text.GetValue<string>()));

    /// <summary>Whether letters were lost because the file isn't UTF-8. A backup would go to a folder of another name.</summary>
    private static bool LacksLetters(JsonNode? value) =>
        value is JsonValue text && text.TryGetValue<string>(out var letters) && letters.Contains('\uFFFD');

    /// <summary>Whether a folder was written as on Windows: JSON takes the backslash of "D:\temp" for part of a tab.</summary>
    private static bool LacksSlashes(string name, JsonNode? value) =>
        name.Equals(nameof(DesktopSettings.CloudFolder), StringComparison.OrdinalIgnoreCase)
        && value is JsonValue text
        && text.TryGetValue<string>(out var folder)
        && folder.Any(char.IsControl);

    /// <summary>
    /// Tries the real conversion with the options that Read uses at the end, so both agree on what
    /// is usable: "5" in quotes fits a whole number. A null is turned down, whatever the type.
    /// </summary>
    private static bool Fits(JsonNode? value, Type type)
    {
        try
        {
            return value.Deserialize(type, JsonFile.Options) != null;
        }
        catch (JsonException)
        {
            return false;
        }
    }
}
