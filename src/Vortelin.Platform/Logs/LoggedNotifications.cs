/*
 * Writes channels and reminders to the log, and hands out ids that count up from 1 and don't
 * restart after CancelAll.
 */
namespace Vortelin.Platform;

/// <summary>Notes in a local log the reminders that a phone would show.</summary>
internal sealed class LoggedNotifications(CappedLog log) : INotifications
{
    private int lastId;
    private bool anyScheduled;

    public void RegisterChannel(NotificationChannel channel) => log.Write($"channel {channel.Id}");

    public int Schedule(string channelId, string title, string text, TimeSpan delay)
    {
        anyScheduled = true;
        log.Write($"in {delay}: {title} {text}");
        return ++lastId;
    }

    public void CancelAll()
    {
        // A repeated call, or one before any Schedule, leaves no line in the log.
        if (anyScheduled)
            log.Write("all cancelled");
        anyScheduled = false;
    }
}
