using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Vortelin.Playtest;

/// <summary>Damages texts the way disks, editors and careless servers do.</summary>
/// <param name="isRude">Adds long, deeply nested and misleading values.</param>
internal sealed partial class Mutator(RandomSource random, int valuesAtOnce, bool isRude = false)
{
    private static readonly string[] OddValues =
    [
        "null",
        "0",
        "-1",
        "99999",
        "2147483647",
        "-2147483648",
        "1e30",
        "-1.5",
        "0.0",
        "0.5",
        "true",
        "false",
        "\"\"",
        "\"x\"",
        "\"01/01/0001 00:00:00\"",
        "\"12/31/9999 23:59:59\"",
        "[]",
        "[null]",
        "{}",
    ];

    /// <summary>What only a server or another player would send.</summary>
    private static readonly string[] RudeValues =
    [
        $"\"{new string('x', 300_000)}\"",
        $"\"{string.Concat(Enumerable.Repeat("[url]<", 50_000))}\"",
        "\"<size=900>a\\n\\n<icon=UI/Gold>\\u202e{0}\"",
        "\"half a letter \\ud83d\"",
        $"{new string('[', 100)}{new string(']', 100)}",
        $"[{string.Join(',', Enumerable.Repeat("{}", 50_000))}]",
    ];

    private readonly string[] oddValues = isRude ? [.. OddValues, .. RudeValues, .. RudeValues] : OddValues;

    /// <summary>What the last mutation did, for the report of a failure.</summary>
    public string LastChange { get; private set; } = "";

    /// <summary>Mostly changes one value of a JSON text; sometimes breaks the text itself.</summary>
    public string Mutate(string json) =>
        random.Value < 0.9f && JsonNode.Parse(json) is { } root ? ChangeValues(root) : Garble(json);

    public string OddValue()
    {
        string odd = random.Pick(oddValues);
        LastChange = Shorten(odd);
        return odd;
    }

    private string ChangeValues(JsonNode root)
    {
        // Each field has the same chance, however long the list that it is in.
        var fields = SelfAndDescendants(root).GroupBy(value => Indexes().Replace(value.GetPath(), "")).ToList();
        List<string> changes = [];
        Dictionary<string, string> oddValueAt = [];
        foreach (var field in fields.OrderBy(_ => random.Value).Take(valuesAtOnce).ToList())
        {
            var node = random.Pick([.. field]);
            if (node == root)
                return OddValue();
            string odd = OddValueFor(node);
            changes.Add($"{node.GetPath()} = {Shorten(odd)}");
            // Some of the values are more than a JSON document can hold.
            var place = $"odd value {oddValueAt.Count}";
            oddValueAt[$"\"{place}\""] = odd;
            node.ReplaceWith(place);
        }
        LastChange = string.Join(", ", changes);
        return oddValueAt.Aggregate(root.ToJsonString(), (json, odd) => json.Replace(odd.Key, odd.Value));
    }

    private static string Shorten(string value) => value.Length > 60 ? value[..60] + "…" : value;

    /// <summary>A value of the wrong kind is refused at the door, and so tests little and hides any other change.</summary>
    private string OddValueFor(JsonNode node)
    {
        string shape = ShapeOf(node.ToJsonString());
        string[] alike = Array.FindAll(oddValues, odd => ShapeOf(odd) == shape);
        return random.Pick(alike is not [] && (valuesAtOnce > 1 || random.Value < 0.7f) ? alike : oddValues);
    }

    private static string ShapeOf(string json) =>
        json switch
        {
            ['"', _, _, '/', ..] => "date",
            ['"' or '[' or '{', ..] => json[..1],
            _ when int.TryParse(json, out _) => "whole number",
            "true" or "false" => "flag",
            "null" => json,
            _ => "fraction",
        };

    /// <summary>Cuts a text short, or changes one of its letters.</summary>
    public string Garble(string text)
    {
        var place = random.Range(0, text.Length);
        var cuts = random.Value < 0.5f;
        var letter = (char)random.Range(' ', '~');
        LastChange = cuts ? $"cut at {place}" : $"'{letter}' at {place}";
        return cuts ? text[..place] : $"{text[..place]}{letter}{text[(place + 1)..]}";
    }

    [GeneratedRegex(@"(?<=\[)\d+")]
    private static partial Regex Indexes();

    private static IEnumerable<JsonNode> SelfAndDescendants(JsonNode node) =>
        ChildrenOf(node).SelectMany(SelfAndDescendants).Prepend(node);

    private static List<JsonNode> ChildrenOf(JsonNode node) =>
        node switch
        {
            JsonObject members => [.. members.Select(member => member.Value).OfType<JsonNode>()],
            JsonArray items => [.. items.OfType<JsonNode>()],
            _ => [],
        };
}
