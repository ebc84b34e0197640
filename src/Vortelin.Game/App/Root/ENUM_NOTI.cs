namespace Vortelin.Game;

/// <summary>The kinds of local notification.</summary>
public enum ENUM_NOTI
{
    NONE = 0,
    PREMIUM_DRONE_BOX = 1,
    DRONE_BOX = 2,
    PREMIUM_EQUIPMENT_CHEST = 3,
    EQUIPMENT_CHEST = 4,
    EGG_HATCHED = 5,
    TREASURE_HUNT = 6,
    FREE_WEEKLY_OFFER = 7,
}

/// <summary>A notification scheduled in the current pass, due in <paramref name="timeLeft"/> seconds.</summary>
public sealed record ScheduledNoti(int notiId, ENUM_NOTI notiType, float timeLeft);
