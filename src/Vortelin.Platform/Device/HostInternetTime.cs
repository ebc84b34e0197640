namespace Vortelin.Platform;

/// <summary>The date in a web host's reply, or the device's clock when no host is set.</summary>
internal sealed class HostInternetTime(string host, bool isAvailable) : IInternetTime
{
    private static readonly TimeSpan Timeout = TimeSpan.FromSeconds(10);

    public void GetUtcNow(Action<DateTime?> onResult)
    {
        if (!isAvailable)
            onResult(null);
        else if (host.Length == 0)
            onResult(Clock.UtcNow);
        else
            AskHost().ContinueWith(request => MainThread.Post(() => onResult(DateOf(request))), TaskScheduler.Default);
    }

    private static DateTime? DateOf(Task<DateTime?> request) => request.IsCompletedSuccessfully ? request.Result : null;

    private async Task<DateTime?> AskHost()
    {
        using var client = new HttpClient { Timeout = Timeout };
        using var reply = await client.GetAsync(host, HttpCompletionOption.ResponseHeadersRead).ConfigureAwait(false);
        return reply.IsSuccessStatusCode ? reply.Headers.Date?.UtcDateTime : null;
    }
}
