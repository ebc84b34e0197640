using System.Text.Json;

namespace Vortelin.Game;

/// <summary>A connection to a chat server, which carries named events. Handlers run on the main thread.</summary>
public abstract class ChatSocket
{
    /// <summary>The events that the connection raises about itself.</summary>
    public const string Opened = "open";
    public const string Failed = "error";
    public const string Closed = "close";

    private readonly Dictionary<string, Action<JsonElement>?> handlers = [];

    /// <summary>Every event, before its own handlers.</summary>
    public event Action<string, JsonElement>? Received;

    public void On(string name, Action<JsonElement> handler) =>
        handlers[name] = handlers.GetValueOrDefault(name) + handler;

    /// <summary>Starts connecting, and keeps trying until <see cref="Close"/>.</summary>
    public abstract void Connect();

    /// <summary>Sends an event, with its payload as JSON. Without a connection it is dropped.</summary>
    public abstract void Emit(string name, object? payload = null);

    /// <summary>Hangs up; nothing more is heard from this connection.</summary>
    public abstract void Close();

    protected void Raise(string name, JsonElement payload = default)
    {
        Received?.Invoke(name, payload);
        handlers.GetValueOrDefault(name)?.Invoke(payload);
    }
}
