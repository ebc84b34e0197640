namespace Vortelin.Game;

/// <summary>The version of the build, and fixed rules about notifications.</summary>
public static class GameConstant
{
    public static string Version { get; } = typeof(GameConstant).Assembly.GetName().Version?.ToString(3) ?? "";

    /// <summary>Whether more than one notification of the kind may be pending.</summary>
    public static bool AllowMultiNotifications(ENUM_NOTI _type) => _type is ENUM_NOTI.NONE or ENUM_NOTI.EGG_HATCHED;
}
