using System.Net.Sockets;

namespace Vortelin.Platform;

/// <summary>Sends requests over the network, except those to the built-in address, which the stand-in answers.</summary>
public sealed class ServiceHttpHandler() : DelegatingHandler(CreateNetworkHandler())
{
    private static readonly string BuiltInHost = new Uri(AppSettings.BuiltInServiceAddress).Host;

    protected override Task<HttpResponseMessage> SendAsync(
        HttpRequestMessage request,
        CancellationToken cancellationToken
    ) =>
        request.RequestUri is { } address && address.Host == BuiltInHost
            ? StandInService.Answer(request, address)
            : base.SendAsync(request, cancellationToken);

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
            await socket.ConnectAsync(context.DnsEndPoint, limit.Token).ConfigureAwait(false);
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
}
