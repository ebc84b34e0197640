using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Vortelin.Playtest;

/// <summary>Damages texts the way disks, editors and careless servers do.</summary>
internal sealed partial class Mutator(RandomSource random)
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
        "0.5",
        "true",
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
        random.Value < 0.9f && JsonNode.Parse(json) is { } root ? ChangeAValue(root) : Garble(json);

    public string OddValue() => LastChange = random.Pick(OddValues);

    private string ChangeAValue(JsonNode root)
    {
        // Each field has the same chance, however long the list that it is in.
        var fields = SelfAndDescendants(root).GroupBy(value => Indexes().Replace(value.GetPath(), "")).ToList();
        var node = random.Pick([.. random.Pick(fields)]);
        if (node == root)
            return OddValue();

        var path = node.GetPath();
        // A value of the wrong kind is refused at the door, and tests little.
        string[] ofItsKind = Array.FindAll(
            OddValues,
            odd => JsonNode.Parse(odd)?.GetValueKind() == node.GetValueKind()
        );
        LastChange = random.Pick(ofItsKind is not [] && random.Value < 0.7f ? ofItsKind : OddValues);
        node.ReplaceWith(JsonNode.Parse(LastChange));
        LastChange = $"{path} = {LastChange}";
        return root.ToJsonString();
    }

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
