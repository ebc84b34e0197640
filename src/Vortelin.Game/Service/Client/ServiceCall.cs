/*
 * Carries one GET or POST to the service and brings its possible endings together in one callback.
 * Send starts the transport, which hands its result to Receive. A result with text goes through
 * ReadEnvelope to Complete; one without leads to the retry dialog or to a failure envelope from
 * Fail. Finish then reports to the caller. The address, form and handle belong to the whole call,
 * so a retry goes on with them.
 */
using System.Text.Json;

namespace Vortelin.Game;

/// <summary>One remote operation, from its request through any retries to its completion. With a form it is a post.</summary>
internal sealed class ServiceCall<T>(
    WebserviceHelper client,
    string url,
    FormFields? form,
    Action<bool, WSError?, T?>? onFinished,
    bool enableRetry
)
    where T : WSBaseDataResponse, new()
{
    private const string AccessTokenKey = "accessToken";

    /// <summary>
    /// A retry sends with this same handle, so the one the caller got from the first Send still
    /// aborts the call.
    /// </summary>
    private readonly ServiceRequest handle = new();
    private bool handlesGeneralErrors;

    public ServiceRequest Send(bool handleDefaultError, string? token)
    {
        handlesGeneralErrors = handleDefaultError;
        // Null stands for the session's token, read at the moment of sending, so a retry picks up
        // one renewed in the meantime.
        token ??= client.accessToken;
        if (form == null)
        {
            // An existing query is extended: "/game/league" gets "?t=" and "/game?device=a" gets
            // "&t=".
            url += $"{(url.Contains('?') ? '&' : '?')}t={DateTimeHelper.Instance.GetTimeNow().Ticks}";
            TraceInTestMode($"GET SERVICE:{url}");
        }
        else
        {
            TraceInTestMode($"POST SERVICE:{url}");
            if (token != null)
                form.Add(AccessTokenKey, token);
            Trace($"[HTTPRequest] Post {url} request");
        }
        client.StartRoutine(client.Transport.Send(url, form, Headers(token), handle, Receive));
        return handle;
    }

    private FormFields Headers(string? token)
    {
        var headers = new FormFields
        {
            { AccessTokenKey, token },
            { "server", client.server },
            { "tf", client.tf },
            { "hl", Loc.Language },
        };
        headers.RemoveAll(header => header.Value == "");
        return headers;
    }

    private void Receive(HttpResult result)
    {
        if (form != null)
            Trace($"[HTTPRequest] Post {url} RESPONSE {(result.Body == null ? "IS NULL" : result.Failure ?? "OK")}");

        if (result.Text is { } text)
            Complete(ReadEnvelope(text));
        else if (enableRetry)
            OfferRetry();
        else
            Complete(
                Fail(
                    WebserviceHelper.nullResponseError,
                    "bug_9001_connection_error",
                    "Response is null",
                    result.Failure
                )
            );
    }

    private WSRootResponse ReadEnvelope(string text)
    {
        TraceInTestMode($"RESPONSE:{text}");
        try
        {
            return WSRootResponse.Parse(text);
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException)
        {
            // The failure takes the form of an envelope, so Complete handles it like any reply.
            // Exceptions of other types pass through.
            return Fail(
                WebserviceHelper.serverResponseError,
                "bug_9002_server_error",
                text,
                $"Response is not valid:{exception.Message}"
            );
        }
    }

    private void Complete(WSRootResponse root)
    {
        T? reply = null;
        try
        {
            // Missing data is read as an empty object, so an envelope from Fail without data still
            // gives a record with default values. When reading throws, reply stays null.
            reply = ServiceJson.Read<T>(root.data ?? "{}");
            reply.isLoadedFromCache = root.isLoadedFromCache;
        }
        catch (Exception exception)
        {
            // A record's own setters run too, so a bad value can fail in any way.
            root = Fail(WebserviceHelper.serverResponseError, "bug_9003_data_error", root.data, exception.Message);
        }
        if (root.error?.code is WSError.RequestRefused or WSError.InvalidRequest)
            client.LogError(url, root.data, "Invalid request");
        // If the check was asked for and finds a general error, the call ends here and onFinished
        // does not run.
        if (!handlesGeneralErrors || client.CheckValidForGeneralError(root))
            Finish(root.status != 0, root.error, reply);
    }

    private void OfferRetry()
    {
        if (form != null)
            LoadingCanvas.Instance.Hide();
        PopupManager.Instance.CreatePopupDialog(
            Constant.kWarning,
            WebserviceHelper.nullResponseError.message,
            Constant.kTryAgain,
            Constant.kCancel,
            Retry,
            () => Finish(false, WebserviceHelper.nullResponseError, null)
        );
    }

    private void Retry()
    {
        // The caller may have aborted while the dialog was open.
        if (handle.IsAborted)
            return;
        if (form != null)
            LoadingCanvas.Instance.Show();
        Send(handleDefaultError: true, token: null);
    }

    private void Finish(bool ok, WSError? error, T? reply)
    {
        // The reply to an aborted call may still be read and logged, but it stops here.
        if (!handle.IsAborted)
            Log.Guard(() => onFinished?.Invoke(ok, error, reply));
    }

    /// <summary>
    /// Leaves status at 0, which Complete passes on as not ok.
    /// </summary>
    private WSRootResponse Fail(WSError error, string analyticsEvent, string? responseText, string? failure)
    {
        client.LogError(url, responseText, failure);
        ApplicationManager.instance.LogEvent(analyticsEvent);
        return new WSRootResponse { error = error };
    }

    private static void Trace(string line) => Log.Info(TokenMask.Apply(line));

    private static void TraceInTestMode(string line)
    {
        if (GameSetting.isTestMode)
            Trace(line);
    }
}
