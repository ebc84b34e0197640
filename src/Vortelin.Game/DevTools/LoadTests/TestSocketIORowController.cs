using System.Text.Json;

namespace Vortelin.Game;

/// <summary>One connection, which asks for an echo every second.</summary>
public sealed class TestSocketIORowController : Component
{
    private const string Echo = "echo me";

    private static readonly Dictionary<string, string> Titles = new()
    {
        [ChatSocket.Opened] = "Open",
        [ChatSocket.Failed] = "Error",
        [ChatSocket.Closed] = "Close",
        [Echo] = "Echo Me",
    };

    public required Label statusText;
    public bool isLogEnabled;

    private ChatSocket? socket;

    public void Begin(ChatSocket connection, int id)
    {
        socket = connection;
        statusText.Text = $"Connection {id}";
        socket.Received += OnReceived;
        socket.Connect();
        StartRoutine(EchoForever($"My name is {id} with msg: Corva"));
    }

    public void Stop()
    {
        socket?.Received -= OnReceived;
        socket?.Close();
        socket = null;
        StopAllRoutines();
    }

    private IEnumerator EchoForever(string msg)
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            Report("Send Echo Me:" + msg);
            socket?.Emit(Echo, new { msg });
        }
    }

    private void OnReceived(string name, JsonElement data)
    {
        if (Titles.TryGetValue(name, out var title))
            Report($"[SocketIO] {title} received: {name} {data}");
    }

    private void Report(string line)
    {
        Log.Info(line);
        if (isLogEnabled)
            statusText.Text = line;
    }
}
