using System.Net;

namespace Vortelin.Tests;

/// <summary>Answers every request with the same text, or fails to connect.</summary>
internal sealed class FixedService(string? reply) : HttpMessageHandler
{
    protected override Task<HttpResponseMessage> SendAsync(
        HttpRequestMessage request,
        CancellationToken cancellationToken
    ) =>
        reply == null
            ? Task.FromException<HttpResponseMessage>(new HttpRequestException("No route"))
            : Task.FromResult(new HttpResponseMessage(HttpStatusCode.OK) { Content = new StringContent(reply) });
}
