using System.Net;
using System.Net.Sockets;

namespace Vortelin.Platform;

/// <summary>
/// Sends requests over the network, except those to the built-in address, which the stand-in answers. A private address
/// is reached only when the game asked for it itself; neither a redirect nor another player's link leads to one.
/// </summary>
public sealed class ServiceHttpHandler() : DelegatingHandler(CreateNetworkHandler())
{
    private static readonly string BuiltInHost = new Uri(AppSettings.BuiltInServiceAddress).Host;

    protected override Task<HttpResponseMessage> SendAsync(
        HttpRequestMessage request,
        CancellationToken cancellationToken
    )
    {
        if (request.RequestUri is { } address)
        {
            if (address.Host == BuiltInHost)
                return StandInService.Answer(request, address);
            if (!request.Options.TryGetValue(HttpTransport.OriginOption, out _))
                request.Options.Set(HttpTransport.OriginOption, address);
        }
        return base.SendAsync(request, cancellationToken);
    }

    private static SocketsHttpHandler CreateNetworkHandler() =>
        new()
        {
            PooledConnectionIdleTimeout = TimeSpan.Zero,
            UseCookies = false,
            ConnectCallback = Connect,
        };

    // The handler's own connect time-out is fixed after its first request, but the service may change ours later.
    private static async ValueTask<Stream> Connect(SocketsHttpConnectionContext context, CancellationToken cancelled)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(cancelled);
        if (context.InitialRequestMessage.Options.TryGetValue(HttpTransport.ConnectTimeOutOption, out var timeOut))
            limit.CancelAfter(timeOut);

        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        try
        {
            if (IsAtOrigin(context.InitialRequestMessage))
                await socket.ConnectAsync(context.DnsEndPoint, limit.Token).ConfigureAwait(false);
            else
                await ConnectInPublic(socket, context.DnsEndPoint, limit.Token).ConfigureAwait(false);
            return new NetworkStream(socket, ownsSocket: true);
        }
        catch
        {
            socket.Dispose();
            if (limit.IsCancellationRequested && !cancelled.IsCancellationRequested)
                throw new TimeoutException("Connection time out");
            throw;
        }
    }

    /// <summary>A redirect changes the request's address, but not its origin.</summary>
    private static bool IsAtOrigin(HttpRequestMessage request) =>
        request.Options.TryGetValue(HttpTransport.OriginOption, out var origin)
        && Uri.Compare(
            origin,
            request.RequestUri,
            UriComponents.HostAndPort,
            UriFormat.Unescaped,
            StringComparison.OrdinalIgnoreCase
        ) == 0;

    /// <summary>Connects to the very addresses that were checked, since a name may lead elsewhere a moment later.</summary>
    private static async Task ConnectInPublic(Socket socket, DnsEndPoint host, CancellationToken cancelled)
    {
        var addresses = await Dns.GetHostAddressesAsync(host.Host, cancelled).ConfigureAwait(false);
        if (!addresses.All(PublicNetwork.Contains))
            throw new HttpRequestException($"{host.Host} is a private address");
        await socket.ConnectAsync(addresses, host.Port, cancelled).ConfigureAwait(false);
    }
}
