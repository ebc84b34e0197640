/*
 * Turns each analytics call into one text line for the CappedLog, with a first word such as event
 * or ad that tells the kinds of line apart. The class keeps no state of its own, and both
 * interfaces write to the same log.
 */
namespace Vortelin.Platform;

/// <summary>Writes the events of both analytics services to one local log.</summary>
internal sealed class LocalAnalytics(CappedLog log) : IAnalytics, IGameAnalytics
{
    public void LogEvent(string name, IReadOnlyDictionary<string, string>? parameters) =>
        log.Write($"event {name}{Describe(parameters)}");

    public void SetUserProperty(string name, string value) => log.Write($"property {name}={value}");

    public void LogProgression(ProgressionStatus status, string world, string stage, string progress, int score) =>
        log.Write($"progression {status} {world}:{stage}:{progress} score={score}");

    public void LogDesign(string eventId, float value, IReadOnlyDictionary<string, object>? fields) =>
        log.Write($"design {eventId} value={value}{Describe(fields)}");

    public void LogAd(AdAction action, AdFormat format, string network, string placement) =>
        log.Write($"ad {action} {format} {network} {placement}");

    public void LogBusiness(
        string currency,
        int amount,
        string itemType,
        string itemId,
        string cartType,
        IReadOnlyDictionary<string, object>? fields
    ) => log.Write($"business {amount} {currency} {itemType} {itemId} {cartType}{Describe(fields)}");

    /// <summary>
    /// Puts a space before each pair, so the result can follow the line's last word directly: level
    /// 3 and mode easy give " level=3 mode=easy", while null or an empty dictionary adds nothing.
    /// </summary>
    private static string Describe<T>(IReadOnlyDictionary<string, T>? fields) =>
        fields == null ? "" : string.Concat(fields.Select(field => $" {field.Key}={field.Value}"));
}
