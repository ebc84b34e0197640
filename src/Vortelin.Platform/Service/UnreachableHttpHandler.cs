namespace Vortelin.Platform;

/// <summary>Fails every request, as a network does on which the service cannot be reached.</summary>
internal sealed class UnreachableHttpHandler : HttpMessageHandler
{
    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancelled) =>
        Task.FromException<HttpResponseMessage>(
            new HttpRequestException(HttpRequestError.ConnectionError, "The web service is switched off.")
        );
}
