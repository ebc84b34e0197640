using System.Globalization;
using System.Text.Json;

namespace Vortelin.Game;

/// <summary>The envelope around every reply of the service.</summary>
public class WSRootResponse : WSBaseDataResponse
{
    private const int Success = 200;

    /// <summary>1 for success, else 0.</summary>
    public int status { get; init; }

    /// <summary>May be set even on success.</summary>
    public WSError? error { get; init; }

    /// <summary>The JSON of the reply record.</summary>
    public string? data { get; init; }

    /// <exception cref="JsonException">The text is not an envelope.</exception>
    public static WSRootResponse Parse(string text)
    {
        using var document = JsonDocument.Parse(text);
        var envelope = document.RootElement;
        if (envelope.ValueKind != JsonValueKind.Object)
            throw new JsonException("The reply is not an object.");

        string? Text(string key) =>
            envelope.TryGetProperty(key, out var value) && value.ValueKind != JsonValueKind.Null
                ? value.ToString()
                : null;

        int? Integer(string key) =>
            Text(key) is not { } digits ? null
            : int.TryParse(digits, CultureInfo.InvariantCulture, out var number) ? number
            : throw new JsonException($"\"{key}\" is not an integer.");

        return new WSRootResponse
        {
            status = (Integer("s") ?? throw new JsonException("The reply has no status.")) == Success ? 1 : 0,
            error = Integer("code") is { } code
                ? new WSError(code) { banReason = Text("banReason"), timeLeft = Integer("timeLeft") ?? 0 }
                : null,
            data = Text("data"),
        };
    }
}
