using System.Text.Json;

namespace Vortelin.Game;

/// <summary>One line of a room.</summary>
public sealed record ChatMessageData(string userName, string message);

/// <summary>A room and the number of players in it.</summary>
public sealed record ChatRoomData(int roomId, int userCount);

/// <summary>The chat server's events, and readers for their payloads that take nothing on trust.</summary>
internal static class ChatProtocol
{
    public const string Message = "msg";
    public const string NewMessage = "new msg";
    public const string CanChat = "can chat";
    public const string JoinRoom = "join room";
    public const string ListRoom = "list room";
    public const string ChangeRoom = "change room";
    public const string ChangeRoomError = "change room error";

    private const int LongestMessage = 200;

    /// <summary>Null for a line that says nothing.</summary>
    public static ChatMessageData? AsMessage(this JsonElement line) =>
        OutsideText.Line(line.Text("msg"), LongestMessage) is { Length: > 0 } message
            ? new(OutsideText.Line(line.Text("user"), OutsideText.LongestName), message)
            : null;

    public static string Text(this JsonElement payload, string name) =>
        Member(payload, name, JsonValueKind.String)?.GetString() ?? "";

    public static int? Number(this JsonElement payload, string name) =>
        Member(payload, name, JsonValueKind.Number) is { } member && member.TryGetDouble(out var value)
            ? (int)value
            : null;

    public static IEnumerable<JsonElement> Items(this JsonElement payload, string name) =>
        Member(payload, name, JsonValueKind.Array)?.EnumerateArray() ?? Enumerable.Empty<JsonElement>();

    private static JsonElement? Member(JsonElement payload, string name, JsonValueKind kind)
    {
        try
        {
            return
                payload.ValueKind == JsonValueKind.Object
                && payload.TryGetProperty(name, out var member)
                && member.ValueKind == kind
                && (kind != JsonValueKind.String || member.GetString() != null)
                ? member
                : null;
        }
        catch (InvalidOperationException)
        {
            // A text may end in the middle of a letter that takes two characters.
            return null;
        }
    }
}
