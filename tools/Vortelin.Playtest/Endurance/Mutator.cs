using System.Text.Json.Nodes;

namespace Vortelin.Playtest;

/// <summary>Damages texts the way disks, editors and careless servers do.</summary>
internal sealed class Mutator(RandomSource random)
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
        random.Value < 0.85f && JsonNode.Parse(json) is { } root ? ChangeAValue(root) : Garble(json);

    public string OddValue() => LastChange = random.Pick(OddValues);

    private string ChangeAValue(JsonNode root)
    {
        var node = root;
        // Stopping early now and then lets whole records be hit as well as single numbers.
        while (ChildrenOf(node) is { Count: > 0 } children && (node == root || random.Value < 0.85f))
            node = random.Pick(children);
        if (node == root)
            return OddValue();

        string path = node.GetPath();
        node.ReplaceWith(JsonNode.Parse(OddValue()));
        LastChange = $"{path} = {LastChange}";
        return root.ToJsonString();
    }

    private string Garble(string text)
    {
        int place = random.Range(0, text.Length);
        bool cuts = random.Value < 0.5f;
        char letter = (char)random.Range(' ', '~');
        LastChange = cuts ? $"cut at {place}" : $"'{letter}' at {place}";
        return cuts ? text[..place] : $"{text[..place]}{letter}{text[(place + 1)..]}";
    }

    private static List<JsonNode> ChildrenOf(JsonNode node) =>
        node switch
        {
            JsonObject members => [.. members.Select(member => member.Value).OfType<JsonNode>()],
            JsonArray items => [.. items.OfType<JsonNode>()],
            _ => [],
        };
}
