/*
 * Holds at most one SocketIoLink, which dials, redials and parses on its own, and passes its
 * events on through Raise. Failures found here are posted to the main thread, where the link's
 * events arrive too.
 */
namespace Vortelin.Platform;

/// <summary>Chat over socket.io, on a web socket.</summary>
internal sealed class SocketIoChatSocket(string address) : ChatSocket
{
    private SocketIoLink? link;

    public override void Connect()
    {
        Close();
        if (
            Services.Device.IsReachable
            && Uri.TryCreate(address, UriKind.Absolute, out var server)
            && server.Scheme is "http" or "https" or "ws" or "wss"
        )
            link = new SocketIoLink(
                server,
                (source, name, payload) =>
                {
                    // Events of a closed link may still be queued; by then the field is null or
                    // holds a newer link, so they are dropped.
                    if (source == link)
                        Raise(name, payload);
                }
            );
        else
            MainThread.Post(() => Raise(Failed));
    }

    public override void Emit(string name, object? payload = null)
    {
        if (link?.TrySend(name, payload) != true)
            MainThread.Post(() => Raise(Failed));
    }

    public override void Close()
    {
        link?.Close();
        link = null;
    }
}
