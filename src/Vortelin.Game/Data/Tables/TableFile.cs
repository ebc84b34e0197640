/*
 * Parses the text of one JSON table on construction and finds objects in it by name. A text that
 * can't be parsed, or holds only null, becomes a TableException that names the path. The first
 * FindRow walks the whole tree and keeps the index for later calls; the rows it returns are nodes
 * of Root itself, not copies.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vortelin.Game;

/// <summary>One parsed JSON file under assets/data, with its named rows.</summary>
internal sealed class TableFile
{
    private static readonly JsonDocumentOptions Lenient = new()
    {
        CommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        AllowDuplicateProperties = false,
    };

    private Dictionary<string, JsonObject>? rows;

    public TableFile(string path, string json)
    {
        Path = path;
        try
        {
            Root = JsonNode.Parse(json, documentOptions: Lenient) ?? throw new TableException($"{path}: it is empty");
        }
        catch (JsonException error)
        {
            throw new TableException($"{path}: {error.Message}", error);
        }
    }

    public string Path { get; }

    public JsonNode Root { get; }

    /// <summary>The outermost object whose "$id", or failing that "id", is the given name.</summary>
    public JsonObject? FindRow(string name) => (rows ??= IndexRows()).GetValueOrDefault(name);

    private Dictionary<string, JsonObject> IndexRows()
    {
        var index = new Dictionary<string, JsonObject>();
        var pending = new Queue<JsonNode?>([Root]);
        while (pending.TryDequeue(out var node))
        {
            if (node is JsonObject row)
            {
                // A number serves as a name by its text: "id": 7 is found as "7". The queue brings
                // shallower objects first and TryAdd keeps the first of a name, so a nested one
                // can't displace it.
                if ((row["$id"] ?? row["id"]) is JsonValue name)
                    index.TryAdd(name.ToString(), row);
                foreach (var member in row)
                    pending.Enqueue(member.Value);
            }
            else if (node is JsonArray list)
            {
                foreach (var element in list)
                    pending.Enqueue(element);
            }
        }
        return index;
    }
}
