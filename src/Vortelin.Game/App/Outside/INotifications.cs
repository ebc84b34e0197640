namespace Vortelin.Game;

/// <summary>Reminders that the device shows while the game is away.</summary>
public interface INotifications
{
    void RegisterChannel(NotificationChannel channel);

    /// <returns>The id of the scheduled notification.</returns>
    int Schedule(string channelId, string title, string text, TimeSpan delay);

    void CancelAll();
}

/// <summary>A group of notifications that the player can mute as one.</summary>
public sealed record NotificationChannel(string Id, string Name, string Description, int Importance);
