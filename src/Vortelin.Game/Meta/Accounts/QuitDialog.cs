namespace Vortelin.Game;

/// <summary>The question that the back key asks where there is nothing to go back to.</summary>
public static class QuitDialog
{
    public static void Show(Action onQuit) =>
        PopupManager.Instance.CreatePopupDialog(
            Constant.kWarning,
            !DataManager.isInited || DataManager.TrySave()
                ? Constant.kQuitGameWarning
                : Loc.Get("UI/QuitUnsavedWarning"),
            Constant.kOk,
            Constant.kCancel,
            onQuit,
            null
        );
}
