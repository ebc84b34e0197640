namespace Vortelin.Game;

/// <summary>The kinds of local notification.</summary>
public enum ENUM_NOTI
{
    NONE = 0,
    EGG_HATCHED = 5,
    TREASURE_HUNT = 6,
}

/// <summary>A notification scheduled in the current pass, due in <paramref name="timeLeft"/> seconds.</summary>
public sealed record ScheduledNoti(int notiId, ENUM_NOTI notiType, float timeLeft);
