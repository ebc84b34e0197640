namespace Vortelin.Platform;

/// <summary>The date in a web host's reply, or the device's clock when no host is set.</summary>
/// <param name="isOffline">Then no host can be asked.</param>
internal sealed class HostInternetTime(string host, bool isAvailable, bool isOffline) : IInternetTime
{
    /// <summary>Leaves room for the years that the game adds to a time.</summary>
    private const int LastYear = 9000;

    private static readonly TimeSpan Timeout = TimeSpan.FromSeconds(10);

    public void GetUtcNow(Action<DateTime?> onResult)
    {
        if (!isAvailable || (isOffline && host.Length > 0))
            onResult(null);
        else if (host.Length == 0)
            onResult(Clock.UtcNow);
        else
            AskHost().ContinueWith(request => MainThread.Post(() => onResult(DateOf(request))), TaskScheduler.Default);
    }

    public DateTime? WaitForUtcNow()
    {
        if (!isAvailable || host.Length == 0)
            return isAvailable ? Clock.UtcNow : null;
        var request = Task.Run(AskHost);
        Task.WaitAny(request);
        return DateOf(request);
    }

    private static DateTime? DateOf(Task<DateTime?> request) => request.IsCompletedSuccessfully ? request.Result : null;

    private async Task<DateTime?> AskHost()
    {
        using var client = new HttpClient(new ServiceHttpHandler()) { Timeout = Timeout };
        using var reply = await client.GetAsync(host, HttpCompletionOption.ResponseHeadersRead).ConfigureAwait(false);
        return reply.IsSuccessStatusCode && reply.Headers.Date is { Year: < LastYear } date ? date.UtcDateTime : null;
    }
}
