/*
 * Keeps the icons' paths in one place as compile-time constants, which screens hand to whatever
 * loads a sprite, as the speech box does with the arrow that serves as its cursor. A path is plain
 * text that the compiler doesn't check against the pictures, so a renamed picture needs its
 * constant changed too.
 */
namespace Vortelin.Content;

/// <summary>The sprite paths of the icons that any screen may use.</summary>
public static class UiIcon
{
    public const string Close = "Ui/Icons/close";
    public const string Back = "Ui/Icons/back";
    public const string Check = "Ui/Icons/check";
    public const string Plus = "Ui/Icons/plus";
    public const string Minus = "Ui/Icons/minus";
    public const string Right = "Ui/Icons/right";
    public const string Left = "Ui/Icons/left";
    public const string Up = "Ui/Icons/up";
    public const string Down = "Ui/Icons/down";
    public const string Upgrade = "Ui/Icons/upgrade";
    public const string Downgrade = "Ui/Icons/downgrade";
    public const string Becomes = "Ui/Icons/becomes";
    public const string Pause = "Ui/Icons/pause";
    public const string Play = "Ui/Icons/play";
    public const string Refresh = "Ui/Icons/refresh";
    public const string Lock = "Ui/Icons/lock";
    public const string Unlock = "Ui/Icons/unlock";
    public const string Info = "Ui/Icons/info";
    public const string Help = "Ui/Icons/help";
    public const string Warning = "Ui/Icons/warning";
    public const string Gear = "Ui/Icons/gear";
    public const string Video = "Ui/Icons/video";
    public const string Clock = "Ui/Icons/clock";
    public const string Mail = "Ui/Icons/mail";
    public const string Trophy = "Ui/Icons/trophy";
    public const string Gift = "Ui/Icons/gift";
    public const string Home = "Ui/Icons/home";
    public const string Edit = "Ui/Icons/edit";
    public const string Sound = "Ui/Icons/sound";
    public const string Music = "Ui/Icons/music";
    public const string Star = "Ui/Icons/star";
    /// <summary>
    /// The file name is in camel case, unlike the one-word names before it.
    /// </summary>
    public const string StarEmpty = "Ui/Icons/starEmpty";
    public const string Heart = "Ui/Icons/heart";
    /// <summary>
    /// From here some file names say more than their constants, such as "fireElement" for Fire and
    /// "goldCoin" for Gold, so a path can't be worked out from the constant's name.
    /// </summary>
    public const string Fire = "Ui/Icons/fireElement";
    public const string Water = "Ui/Icons/waterElement";
    public const string Wood = "Ui/Icons/woodElement";
    public const string Gold = "Ui/Icons/goldCoin";
    public const string Diamond = "Ui/Icons/diamond";
    public const string Stamina = "Ui/Icons/stamina";
}
