/*
 * Runs a probe as a routine on the caller's component and reports through a callback, at once if
 * the device is unreachable or no address is set, otherwise after one request to a randomly picked
 * address.
 */
namespace Vortelin.Game;

/// <summary>Asks whether the internet answers. With no probe address set, the device's word is taken for it.</summary>
public static class CheckInternet
{
    private static readonly TimeSpan Timeout = TimeSpan.FromSeconds(10);

    public static void IsOnline(Component obj, Action<bool> onCompleteCheck) =>
        obj.StartRoutine(Probe(onCompleteCheck));

    private static IEnumerator Probe(Action<bool> onCompleteCheck)
    {
        var addresses = Services.Settings.ProbeAddresses;
        if (!Services.Device.IsReachable || addresses.Count == 0)
        {
            onCompleteCheck(Services.Device.IsReachable);
            yield break;
        }
        var request = Answers(addresses.GetRandom());
        while (!request.IsCompleted)
            yield return null;
        // A timeout or network error leaves the task unsuccessful, and success is tested first
        // because reading Result would then throw.
        onCompleteCheck(request is { IsCompletedSuccessfully: true, Result: true });
    }

    private static async Task<bool> Answers(string address)
    {
        // The handler is shared, so disposing of this client must leave it open.
        using var client = new HttpClient(Services.Http, disposeHandler: false) { Timeout = Timeout };
        using var reply = await client
            .GetAsync(address, HttpCompletionOption.ResponseHeadersRead)
            .ConfigureAwait(false);
        return reply.IsSuccessStatusCode;
    }
}
