using System.Text.Json;
using SocketIOClient;
using SocketIOClient.Transport;

namespace Vortelin.Platform;

/// <summary>Chat over socket.io, on a web socket.</summary>
internal sealed class SocketIoChatSocket(string address) : ChatSocket
{
    private SocketIO? client;

    /// <summary>The end of the line of calls to the client, which run off the main thread and in order.</summary>
    private Task lastCall = Task.CompletedTask;

    public override void Connect()
    {
        Close();
        if (
            !Uri.TryCreate(address, UriKind.Absolute, out var uri)
            || uri.Scheme is not ("http" or "https" or "ws" or "wss")
        )
        {
            MainThread.Post(() => Raise(Failed));
            return;
        }

        var own = client = new SocketIO(uri, new SocketIOOptions { Transport = TransportProtocol.WebSocket });
        own.OnConnected += (_, _) => Report(own, Opened);
        own.OnDisconnected += (_, _) => Report(own, Closed);
        own.OnError += (_, _) => Report(own, Failed);
        own.OnReconnectError += (_, _) => Report(own, Failed);
        own.OnAny((name, response) => Report(own, name, response.Count > 0 ? response.GetValue().Clone() : default));
        _ = Task.Run(() => Guard(own, own.ConnectAsync));
    }

    public override void Emit(string name, object? payload = null)
    {
        if (client is { Connected: true } own)
            Queue(own, () => own.EmitAsync(name, payload == null ? [] : [payload]));
        else
            MainThread.Post(() => Raise(Failed));
    }

    public override void Close()
    {
        if (client is not { } own)
            return;

        client = null;
        own.Options.Reconnection = false;
        Queue(own, own.DisconnectAsync);
        Queue(own, () => Task.Run(own.Dispose));
    }

    private void Queue(SocketIO own, Func<Task> call) =>
        lastCall = lastCall.ContinueWith(_ => Guard(own, call), TaskScheduler.Default).Unwrap();

    /// <summary>The client reports a broken connection with exceptions of many kinds.</summary>
    private async Task Guard(SocketIO own, Func<Task> call)
    {
        try
        {
            await call();
        }
        catch (Exception)
        {
            Report(own, Failed);
        }
    }

    private void Report(SocketIO own, string name, JsonElement payload = default) =>
        MainThread.Post(() =>
        {
            if (client == own)
                Raise(name, payload);
        });
}
