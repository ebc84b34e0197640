/*
 * Joins the text of the source files and collects the member names of the game's assembly, then
 * holds each value that Services.RemoteConfig serves for RemoteKeys.All against both. A value must
 * be mentioned in the code, parse as the kind of number its reader or default implies, and, if it
 * is JSON, use only names that some member bears. The entries of freeDailyData are checked last,
 * by their type.
 */
using System.Globalization;
using System.Reflection;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Vortelin.Playtest;

/// <summary>
/// Every remote value that the game ships is asked for, and can be read by whoever does. Otherwise it would do nothing, or
/// its default would count, which only a line in the log tells.
/// </summary>
internal sealed partial class RemoteCheck : ContentCheck
{
    private const BindingFlags Members = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    public override string Run()
    {
        var code = string.Concat(Repository.CodeAndTables().Where(CanReadKeys).Select(File.ReadAllText));
        // Keys that the code passes straight to GetInt. "2.5" is a fine number elsewhere, but
        // fails for these, so their test comes before the looser one.
        var wholeNumbers = ReadNumber().Matches(code).Select(match => match.Groups[1].Value).ToHashSet();
        var names = typeof(RemoteKeys)
            .Assembly.GetTypes()
            .SelectMany(type => type.GetMembers(Members))
            .Select(member => member.Name)
            .ToHashSet();

        var values = 0;
        foreach (var key in RemoteKeys.All)
        {
            // A key without a value is neither checked nor counted.
            if (Services.RemoteConfig.GetValue(key.Name) is not { Length: > 0 } value)
                continue;
            values++;
            if (!Regex.IsMatch(code, $@"\b{key.Name}\b"))
                Report($"Nothing reads the remote value \"{key}\".");
            if (wholeNumbers.Contains(key.Name) && !int.TryParse(value, CultureInfo.InvariantCulture, out _))
                Report($"The remote value \"{key}\" has to be a whole number, not {value}.");
            else if (IsNumber(key.Default) && !IsNumber(value))
                Report($"The remote value \"{key}\" has to be a number, not {value}.");
            else if (value[0] is '{' or '[')
            {
                // Parse throws on malformed JSON, which ends the whole run. Except also drops
                // repeats, so a name is reported once for each value.
                foreach (var name in NamesIn(JsonNode.Parse(value)).Except(names))
                    Report($"Nothing reads \"{name}\" of the remote value \"{key}\".");
            }
        }
        foreach (var free in FirebaseInit.GetJson<FreeDailyData>(RemoteKeys.freeDailyData)?.lists ?? [])
        {
            if (!Enum.IsDefined(typeof(FreeDailyType), free.type))
                Report($"freeDailyData gives \"{free.type}\", which nothing asks for.");
        }
        return $"{values} remote values";
    }

    /// <summary>
    /// RemoteKeys.cs is left out because a key's own declaration would pass for a reader.
    /// </summary>
    private static bool CanReadKeys(string file) =>
        file.EndsWith(".cs", StringComparison.Ordinal) && Path.GetFileName(file) != "RemoteKeys.cs";

    private static bool IsNumber(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out _);

    /// <summary>
    /// Walks depth first: {"a":[{"b":1}]} yields a, then b. Plain values and null yield nothing.
    /// </summary>
    private static IEnumerable<string> NamesIn(JsonNode? value) =>
        value switch
        {
            JsonObject record => record.SelectMany(member => NamesIn(member.Value).Prepend(member.Key)),
            JsonArray list => list.SelectMany(NamesIn),
            _ => [],
        };

    [GeneratedRegex(@"GetInt\(\s*RemoteKeys\.(\w+)")]
    private static partial Regex ReadNumber();
}
