using System.Net.WebSockets;
using System.Text;
using System.Text.Json;
using System.Threading.Channels;

namespace Vortelin.Platform;

/// <summary>
/// A line to a socket.io server, dialled again whenever it breaks. The server can't make it hold much: an event that is
/// too long or can't be read is left out, and no more are taken in than the game keeps up with.
/// </summary>
internal sealed class SocketIoLink
{
    // Packets of the protocol: one digit for the transport's kind and, within its messages, one for socket.io's.
    private const string Handshake = "0";
    private const string Ping = "2";
    private const string Pong = "3";
    private const string Joined = "40";
    private const string Left = "41";
    private const string Event = "42";
    private const string Refused = "44";

    /// <summary>In bytes. A room's history is the longest event.</summary>
    private const int LongestMessage = 512 * 1024;
    private const int MostUnhandled = 4;
    private const int MostUnsent = 100;

    private static readonly TimeSpan RedialDelay = TimeSpan.FromSeconds(2);
    private static readonly TimeSpan FarewellTime = TimeSpan.FromSeconds(2);
    private static readonly TimeSpan LongestSilence = TimeSpan.FromMinutes(1);

    private readonly Uri endpoint;
    private readonly string room;
    private readonly Action<SocketIoLink, string, JsonElement> onEvent;
    private readonly SemaphoreSlim unhandled = new(MostUnhandled);
    private readonly CancellationTokenSource stopping = new();
    private readonly byte[] chunk = new byte[16 * 1024];
    private volatile Channel<string>? outbox;
    private volatile bool isClosing;

    /// <param name="server">Its path, if it has one, names the server's room for this game.</param>
    /// <param name="onEvent">Told on the main thread of each event and of each change of the connection.</param>
    public SocketIoLink(Uri server, Action<SocketIoLink, string, JsonElement> onEvent)
    {
        var scheme = server.Scheme is "https" or "wss" ? "wss" : "ws";
        endpoint = new Uri($"{scheme}://{server.Authority}/socket.io/?EIO=4&transport=websocket");
        room = server.AbsolutePath == "/" ? "" : server.AbsolutePath + ",";
        this.onEvent = onEvent;
        _ = Task.Run(StayConnected);
    }

    /// <summary>False without a connection.</summary>
    public bool TrySend(string name, object? payload)
    {
        object[] parts = payload == null ? [name] : [name, payload];
        return outbox?.Writer.TryWrite(Event + room + JsonSerializer.Serialize(parts)) == true;
    }

    /// <summary>Hangs up once everything has been sent.</summary>
    public void Close()
    {
        isClosing = true;
        outbox?.Writer.TryComplete();
        stopping.CancelAfter(outbox == null ? TimeSpan.Zero : FarewellTime);
    }

    private async Task StayConnected()
    {
        while (!isClosing)
        {
            try
            {
                using var network = new HttpMessageInvoker(new ServiceHttpHandler());
                using var socket = new ClientWebSocket();
                using (var patience = Patience())
                    await socket.ConnectAsync(endpoint, network, patience.Token);
                await Converse(socket);
            }
            catch (Exception)
            {
                // A connection breaks in many ways, and every one means the same to the player.
            }
            var wasConnected = outbox != null;
            outbox = null;
            if (isClosing)
                return;
            MainThread.Post(() => onEvent(this, wasConnected ? ChatSocket.Closed : ChatSocket.Failed, default));
            await Task.Delay(RedialDelay);
        }
    }

    private async Task Converse(ClientWebSocket socket)
    {
        var packets = Channel.CreateBounded<string>(MostUnsent);
        var sending = SendAll(socket, packets.Reader);
        try
        {
            while (true)
            {
                var packet = await Receive(socket);
                if (packet == Ping)
                    await packets.Writer.WriteAsync(Pong, stopping.Token);
                else if (packet.StartsWith(Handshake))
                    await packets.Writer.WriteAsync(Joined + room, stopping.Token);
                else if (packet.StartsWith(Event))
                    await HandOverEvent(packet);
                else if (packet.StartsWith(Joined))
                {
                    outbox = packets;
                    await HandOver(ChatSocket.Opened, default);
                }
                else if (packet.StartsWith(Left) || packet.StartsWith(Refused))
                    return;
            }
        }
        finally
        {
            packets.Writer.TryComplete();
            socket.Abort();
            await sending;
        }
    }

    private async Task SendAll(ClientWebSocket socket, ChannelReader<string> packets)
    {
        try
        {
            await foreach (var packet in packets.ReadAllAsync(stopping.Token))
                await socket.SendAsync(
                    Encoding.UTF8.GetBytes(packet),
                    WebSocketMessageType.Text,
                    endOfMessage: true,
                    stopping.Token
                );
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, stopping.Token);
        }
        catch (Exception)
        {
            // The receiving side notices too, and deals with it.
        }
    }

    /// <summary>The next message; empty for one that is too long or isn't text.</summary>
    private async Task<string> Receive(ClientWebSocket socket)
    {
        using var message = new MemoryStream();
        var isKept = true;
        while (true)
        {
            using var patience = Patience();
            var part = await socket.ReceiveAsync(chunk.AsMemory(), patience.Token);
            if (part.MessageType == WebSocketMessageType.Close)
                throw new WebSocketException(WebSocketError.ConnectionClosedPrematurely);
            isKept &= part.MessageType == WebSocketMessageType.Text && message.Length + part.Count <= LongestMessage;
            if (isKept)
                message.Write(chunk, 0, part.Count);
            if (part.EndOfMessage)
                return isKept ? Encoding.UTF8.GetString(message.GetBuffer(), 0, (int)message.Length) : "";
        }
    }

    private CancellationTokenSource Patience()
    {
        var patience = CancellationTokenSource.CreateLinkedTokenSource(stopping.Token);
        patience.CancelAfter(LongestSilence);
        return patience;
    }

    /// <summary>However deep a text is nested, only the line that it stands in is lost.</summary>
    private async Task HandOverEvent(string packet)
    {
        string? name;
        JsonElement payload;
        try
        {
            var json = packet.AsMemory(Math.Max(0, packet.IndexOf('[')));
            using var document = JsonDocument.Parse(json, new JsonDocumentOptions { MaxDepth = LongestMessage });
            name = document.RootElement[0].GetString();
            payload = document.RootElement.GetArrayLength() > 1 ? document.RootElement[1].Clone() : default;
        }
        catch (Exception failure)
            when (failure is JsonException or InvalidOperationException or IndexOutOfRangeException)
        {
            return;
        }
        // The connection speaks of itself under names that a server must not use.
        if (name is not (null or ChatSocket.Opened or ChatSocket.Failed or ChatSocket.Closed))
            await HandOver(name, payload);
    }

    private async Task HandOver(string name, JsonElement payload)
    {
        await unhandled.WaitAsync(stopping.Token);
        MainThread.Post(() =>
        {
            unhandled.Release();
            onEvent(this, name, payload);
        });
    }
}
