namespace Vortelin.Game;

public sealed partial class PopupManager
{
    /// <summary>Shows the text of a key for a moment, with its placeholders filled in.</summary>
    public static void Toast(string key, params ReadOnlySpan<object?> values) =>
        Instance.CreateToast(values.IsEmpty ? Loc.Get(key) : Loc.Format(key, values));

    public static void ShowError(string message, Action? onClosed = null) =>
        Instance.CreatePopupMessage(Constant.kError, message, Constant.kOk, onClosed);

    public static void Warn(string message, Action? onClosed = null) =>
        Instance.CreatePopupMessage(Constant.kWarning, message, Constant.kOk, onClosed);

    /// <summary>Shows why a service call failed; a failure without an error shows nothing.</summary>
    public static void Warn(WSError? error)
    {
        if (error != null)
            Warn(error.message);
    }

    public static void Confirm(string question, Action onConfirmed) =>
        Instance.CreatePopupDialog(Constant.kWarning, question, Constant.kOk, Constant.kCancel, onConfirmed, null);

    /// <summary>
    /// Says whose soul stones are short, since the shop mostly has those of other mounts, and asks whether to go there.
    /// </summary>
    public static void OfferSoulStoneShop(MountDetail mount, Action goToShop) =>
        Instance.CreatePopupDialog(
            Constant.kWarning,
            Loc.Format("Error/NotEnoughSoulStone", mount.myInfo.mountName),
            Constant.kYes,
            Constant.kNo,
            goToShop,
            null
        );
}
