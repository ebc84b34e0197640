namespace Vortelin.Playtest;

/// <summary>Damages the replies of the built-in service, and keeps a damaged address from reaching a real one.</summary>
/// <param name="mutator">Null leaves the replies whole.</param>
internal sealed class DamagedReplies(HttpMessageHandler service, Mutator? mutator) : DelegatingHandler(service)
{
    protected override async Task<HttpResponseMessage> SendAsync(
        HttpRequestMessage request,
        CancellationToken cancellationToken
    )
    {
        if (request.RequestUri?.Host != new Uri(AppSettings.BuiltInServiceAddress).Host)
            throw new HttpRequestException(HttpRequestError.NameResolutionError, "There is no such host.");

        var reply = await base.SendAsync(request, cancellationToken);
        if (mutator is not null)
            reply.Content = new StringContent(mutator.Mutate(await reply.Content.ReadAsStringAsync(cancellationToken)));
        return reply;
    }
}
