/*
 * Sends game events to CentralizeAnalytics and Services.Analytics, and milestones to attribution
 * as well. Until isAnalyticInited is set, LogEvent keeps unforced events in a queue. OnDataReady
 * starts firebaseLogCachedEvents, which opens that gate and empties the queue, and
 * trackLifeTimeUserSpentInGame, which reports play time by the minute.
 */
using System.Globalization;

namespace Vortelin.Game;

public sealed partial class ApplicationManager
{
    private const float QueuedEventSpacing = 0.01f;
    private const int LifetimeStepSeconds = 10;
    private const int TrackedLifetimeMinutes = 30;

    private readonly Queue<FirebaseEvent> cachedFirebaseEvents = new();
    private bool isAnalyticInited;

    /// <summary>Sends an analytics event, or queues it until the service is ready.</summary>
    /// <param name="eventValue">Goes to the design events only, and is lost when the event is queued.</param>
    public void LogEvent(
        string eventName,
        Dictionary<string, object>? eventParams = null,
        bool forceLogEvent = false,
        float eventValue = 0
    )
    {
        if (!forceLogEvent && !isAnalyticInited)
        {
            cachedFirebaseEvents.Enqueue(new FirebaseEvent(eventName, eventParams));
            return;
        }
        CentralizeAnalytics.LogDesignEvent(eventName, eventParams, eventValue);
        // Values become culture-independent text, so 1.5 is sent as "1.5" even where the device
        // writes a decimal comma. A null value becomes "".
        Services.Analytics.LogEvent(
            eventName,
            eventParams?.ToDictionary(
                entry => entry.Key,
                entry => Convert.ToString(entry.Value, CultureInfo.InvariantCulture) ?? ""
            )
        );
    }

    /// <summary>Reports "<paramref name="eventName"/>_count" to analytics and attribution if the count is a milestone.</summary>
    public void LogMilestone(string eventName, int count, params ReadOnlySpan<int> milestones)
    {
        // The count must equal a milestone. With 1, 10, 20 and 50, a count of 10 sends
        // "ad_complete_10" and 11 sends nothing, so call this once per increase or a step is
        // missed.
        if (!milestones.Contains(count))
            return;
        var milestone = $"{eventName}_{count}";
        Services.Attribution.TrackEvent(milestone);
        LogEvent(milestone);
    }

    /// <summary>Call after a rewarded video has been counted.</summary>
    public void LogAdsEvent() => LogMilestone("ad_complete", CountAdjustStorage.Data.countAdComplete, 1, 10, 20, 50);

    public void LogSpendDiamond(string source, int price) =>
        LogEvent("spend_diamond", new() { ["source"] = source, ["price"] = price });

    private IEnumerator firebaseLogCachedEvents()
    {
        // Set before the loop, so new events go straight out, perhaps ahead of queued ones, and
        // the queue can't grow while it is emptied.
        isAnalyticInited = true;
        while (cachedFirebaseEvents.TryDequeue(out var queued))
        {
            LogEvent(queued.eventName, queued.eventParams, forceLogEvent: true);
            yield return Wait.RealSeconds(QueuedEventSpacing);
        }
    }

    private IEnumerator trackLifeTimeUserSpentInGame()
    {
        while (DataManager.Instance.needTrackLifeTimeSpent)
        {
            yield return Wait.RealSeconds(LifetimeStepSeconds);
            DataManager.Instance.timeSpentInSecond += LifetimeStepSeconds;
            var (minutes, seconds) = Math.DivRem(DataManager.Instance.timeSpentInSecond, 60);
            // With a total that is a multiple of 10, 590 gives 9 minutes and 50 seconds and is
            // passed over, while 600 gives 10 and 0 and is sent. The last report is at 1800
            // seconds, though counting goes on.
            if (seconds == 0 && minutes <= TrackedLifetimeMinutes)
                LogEvent("lifetime_spent", new() { ["value_minute"] = minutes });
        }
    }

    private sealed record FirebaseEvent(string eventName, Dictionary<string, object>? eventParams);
}
