using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Vortelin.Playtest;

/// <summary>Damages texts the way disks, editors and careless servers do.</summary>
internal sealed partial class Mutator(RandomSource random, int valuesAtOnce)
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

    /// <summary>What the last mutation did, for the report of a failure.</summary>
    public string LastChange { get; private set; } = "";

    /// <summary>Mostly changes one value of a JSON text; sometimes breaks the text itself.</summary>
    public string Mutate(string json) =>
        random.Value < 0.9f && JsonNode.Parse(json) is { } root ? ChangeValues(root) : Garble(json);

    public string OddValue() => LastChange = random.Pick(OddValues);

    private string ChangeValues(JsonNode root)
    {
        // Each field has the same chance, however long the list that it is in.
        var fields = SelfAndDescendants(root).GroupBy(value => Indexes().Replace(value.GetPath(), "")).ToList();
        List<string> changes = [];
        foreach (var field in fields.OrderBy(_ => random.Value).Take(valuesAtOnce).ToList())
        {
            var node = random.Pick([.. field]);
            if (node == root)
                return OddValue();
            string odd = OddValueFor(node);
            changes.Add($"{node.GetPath()} = {odd}");
            node.ReplaceWith(JsonNode.Parse(odd));
        }
        LastChange = string.Join(", ", changes);
        return root.ToJsonString();
    }

    /// <summary>A value of the wrong kind is refused at the door, and so tests little and hides any other change.</summary>
    private string OddValueFor(JsonNode node)
    {
        string shape = ShapeOf(node.ToJsonString());
        string[] alike = Array.FindAll(OddValues, odd => ShapeOf(odd) == shape);
        return random.Pick(alike is not [] && (valuesAtOnce > 1 || random.Value < 0.7f) ? alike : OddValues);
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
