/*
 * Plans the local notifications that call the player back. ScheduleNotifications drops the earlier
 * ones and computes the new delays from a single reading of the clock. Eggs and treasure hunts go
 * through ScheduleReminder and the overload that checks spacing and kind against
 * scheduledNotifications. The free chest uses the plain overload, which neither checks that list
 * nor adds to it.
 */
namespace Vortelin.Game;

public sealed partial class ApplicationManager
{
    /// <summary>
    /// The comparison is strict: delays of 1000 and 1599 seconds are too close, 1000 and 1600 are
    /// not.
    /// </summary>
    private const float NotificationSpacingSeconds = 600;

    private readonly List<ScheduledNoti> scheduledNotifications = [];

    /// <summary>Replaces all reminders by those for the eggs, the free chest and the treasure hunt.</summary>
    public void ScheduleNotifications()
    {
        try
        {
            // The list is emptied along with the device's notifications; old entries would
            // otherwise block new reminders.
            scheduledNotifications.Clear();
            CancelAllNotification();
            var now = DateTimeHelper.Instance.GetTimeNow();
            // The order sets priority. Eggs come before treasure hunts, so a hunt that ends near
            // an accepted egg reminder is the one left out.
            ScheduleEggReminders(now);
            ScheduleFreeChestReminder(now);
            ScheduleTreasureHuntReminders(now);
        }
        catch (Exception exception)
        {
            // The save that follows matters more than the reminders.
            Log.Exception(exception);
        }
    }

    /// <summary>Schedules a notification unless it is too close to another or repeats a kind that allows only one.</summary>
    public void ScheduleNotification(
        ENUM_NOTI type,
        string title,
        string description,
        long timeLeft,
        bool checkScheduleOverlap
    )
    {
        if (checkScheduleOverlap && scheduledNotifications.Exists(IsNearby))
            SLog.LogError("skip noti -> isNearbyNotificationExisted");
        else if (!GameConstant.AllowMultiNotifications(type) && scheduledNotifications.Exists(IsSameKind))
            SLog.LogError($"skip noti -> overlap type: {type}");
        else
            scheduledNotifications.Add(new(ScheduleNotification(title, description, timeLeft), type, timeLeft));

        bool IsNearby(ScheduledNoti other) => Math.Abs(timeLeft - other.timeLeft) < NotificationSpacingSeconds;
        bool IsSameKind(ScheduledNoti other) => other.notiType == type;
    }

    /// <summary>Schedules a notification outside the spacing rules.</summary>
    public int ScheduleNotification(string title, string text, long timeLeftSecond) =>
        TFMobileNotification.Instance.ScheduleNotification(title, text, timeLeftSecond);

    public void CancelAllNotification() => Services.Notifications.CancelAll();

    private void ScheduleEggReminders(DateTime now)
    {
        foreach (var slot in DataManager.Instance.inventoryData.eggStoreData.slots)
        {
            if (slot.status == EggStatus.Hatching)
                ScheduleReminder(
                    ENUM_NOTI.EGG_HATCHED,
                    "UI/EggHatchedNotificationTitle",
                    "UI/EggHatchedNotificationDescription",
                    slot.endTime - now
                );
        }
    }

    private void ScheduleFreeChestReminder(DateTime now)
    {
        // Rounded up so that the reminder doesn't come before the chest is free: 0.2 seconds left
        // gives 1. A time already reached gives zero or less, and nothing is scheduled.
        var delay = (long)Math.Ceiling((DataManager.Instance.shopData.nextFreeChestTime - now).TotalSeconds);
        if (delay > 0)
        {
            var title = Loc.Get("UI/FreeEggNotificationTitle");
            ScheduleNotification(title, Loc.Get("UI/FreeEggNotificationDescription"), delay);
        }
    }

    private void ScheduleTreasureHuntReminders(DateTime now)
    {
        foreach (var land in DataManager.Instance.treasureHuntData.treasureLandDatas)
        {
            if (land.status == TreasureLandData.Status.Hunting)
                ScheduleReminder(
                    ENUM_NOTI.TREASURE_HUNT,
                    "UI/TreasureHuntNotificationTitle",
                    "UI/TreasureHuntNotificationDescription",
                    land.endTime - now
                );
        }
    }

    private void ScheduleReminder(ENUM_NOTI type, string titleTerm, string textTerm, TimeSpan left)
    {
        // The cast drops the fraction, so 90.7 seconds become 90, and less than one second becomes
        // 0 and is skipped, as is an end time that has passed.
        var delay = (long)left.TotalSeconds;
        if (delay > 0)
            ScheduleNotification(type, Loc.Get(titleTerm), Loc.Get(textTerm), delay, true);
    }
}
