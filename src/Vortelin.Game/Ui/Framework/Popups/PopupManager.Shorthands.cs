namespace Vortelin.Game;

public sealed partial class PopupManager
{
    public static void Warn(string message) => Instance.CreatePopupMessage(Constant.kWarning, message, Constant.kOk);

    /// <summary>Shows why a service call failed; a failure without an error shows nothing.</summary>
    public static void Warn(WSError? error)
    {
        if (error != null)
            Warn(error.message);
    }

    public static void Confirm(string question, Action onConfirmed) =>
        Instance.CreatePopupDialog(Constant.kWarning, question, Constant.kOk, Constant.kCancel, onConfirmed, null);
}
