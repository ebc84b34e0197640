namespace Vortelin.Game;

/// <summary>Sends notifications on the game's one channel, which it registers when it is first used.</summary>
public sealed class TFMobileNotification
{
    public const string ID_ANDROID_NOTIFICATION_CHANNEL = "android_notification_chanel";
    private const int DefaultImportance = 3;

    private static TFMobileNotification? created;

    static TFMobileNotification() => GameLoop.ResetOnShutdown(() => created = null);

    private TFMobileNotification() =>
        Services.Notifications.RegisterChannel(
            new(ID_ANDROID_NOTIFICATION_CHANNEL, "Notications Chanel", "Main notification chanel", DefaultImportance)
        );

    public static TFMobileNotification Instance => created ??= new TFMobileNotification();

    /// <returns>The platform's id of the notification.</returns>
    public int ScheduleNotification(string title, string text, long timeLeftSecond) =>
        Services.Notifications.Schedule(
            ID_ANDROID_NOTIFICATION_CHANNEL,
            title,
            text,
            TimeSpan.FromSeconds(timeLeftSecond)
        );
}
