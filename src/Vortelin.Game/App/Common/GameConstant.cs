namespace Vortelin.Game;

/// <summary>Fixed rules about notifications.</summary>
public static class GameConstant
{
    /// <summary>Whether more than one notification of the kind may be pending.</summary>
    public static bool AllowMultiNotifications(ENUM_NOTI _type) => _type is ENUM_NOTI.NONE or ENUM_NOTI.EGG_HATCHED;
}
