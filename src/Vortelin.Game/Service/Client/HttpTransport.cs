using System.Text;

namespace Vortelin.Game;

/// <summary>Carries requests over the platform's HTTP handler and brings the results back to the main thread.</summary>
public sealed class HttpTransport
{
    /// <summary>Tells the handler, which makes the connections, how long it may try.</summary>
    public static readonly HttpRequestOptionsKey<TimeSpan> ConnectTimeOutOption = new(nameof(ConnectTimeOut));

    /// <summary>
    /// Whom a request is meant for, when that isn't its own address: the handler reaches no other private address.
    /// </summary>
    public static readonly HttpRequestOptionsKey<Uri> OriginOption = new("Origin");

    /// <summary>The most that the game reads of a reply or a picture.</summary>
    private const int MostBytes = 1 << 22;

    public HttpTransport() => UseShortTimeOuts(false);

    public TimeSpan ConnectTimeOut { get; set; }
    public TimeSpan RequestTimeOut { get; set; }

    public void UseShortTimeOuts(bool areShort)
    {
        ConnectTimeOut = TimeSpan.FromSeconds(areShort ? 15 : 30);
        RequestTimeOut = TimeSpan.FromSeconds(areShort ? 20 : 60);
    }

    /// <summary>A routine that gets an address, or posts a form to it, and reports in a later frame unless aborted.</summary>
    /// <param name="origin">For an address that comes from outside: the service that may have private ones.</param>
    public IEnumerator Send(
        string url,
        FormFields? form,
        FormFields? headers,
        ServiceRequest handle,
        Action<HttpResult> onResult,
        Uri? origin = null
    )
    {
        using var cancellation = new CancellationTokenSource(RequestTimeOut);
        try
        {
            var exchange = Exchange(url, form, headers ?? [], origin, cancellation.Token);
            do
            {
                yield return null;
            } while (!exchange.IsCompleted && !handle.IsAborted);
            if (!handle.IsAborted)
                onResult(exchange.Result);
        }
        finally
        {
            cancellation.Cancel();
        }
    }

    private async Task<HttpResult> Exchange(
        string url,
        FormFields? form,
        FormFields headers,
        Uri? origin,
        CancellationToken timeOut
    )
    {
        // Picture addresses come from other players, and must not reach local files.
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
            return HttpResult.Failed("Not a web address");
        if (!Services.Device.IsReachable)
            return HttpResult.Failed("No network");
        try
        {
            using var request = new HttpRequestMessage(form == null ? HttpMethod.Get : HttpMethod.Post, address);
            request.Content = form == null ? null : new FormUrlEncodedContent(form);
            request.Options.Set(ConnectTimeOutOption, ConnectTimeOut);
            request.Options.Set(OriginOption, origin ?? address);
            foreach (var (name, value) in headers)
                request.Headers.Add(name, value);

            using var sender = new HttpMessageInvoker(Services.Http, disposeHandler: false);
            using var response = await sender.SendAsync(request, timeOut).ConfigureAwait(false);
            await response.Content.LoadIntoBufferAsync(MostBytes, timeOut).ConfigureAwait(false);
            var body = await response.Content.ReadAsByteArrayAsync(timeOut).ConfigureAwait(false);
            return new HttpResult(body, response.IsSuccessStatusCode ? null : $"Status {(int)response.StatusCode}");
        }
        catch (HttpRequestException exception)
            when (exception.HttpRequestError == HttpRequestError.ConfigurationLimitExceeded)
        {
            return new HttpResult([], exception.Message);
        }
        catch (Exception exception)
        {
            return HttpResult.Failed(
                timeOut.IsCancellationRequested ? "Request time out" : exception.GetBaseException().Message
            );
        }
    }
}

/// <summary>What came of a request. An error status has both a body and a failure; no response has no body.</summary>
public sealed record HttpResult(byte[]? Body, string? Failure)
{
    public bool IsSuccess => Failure == null;
    public string? Text => Body == null ? null : Encoding.UTF8.GetString(Body);

    public static HttpResult Failed(string reason) => new(null, reason);
}
