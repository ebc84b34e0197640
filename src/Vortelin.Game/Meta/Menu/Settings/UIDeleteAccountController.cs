namespace Vortelin.Game;

/// <summary>Deletes the account, once the player has typed a word and said yes again.</summary>
public sealed class UIDeleteAccountController : BackKeyPanel
{
    private const string Command = "Delete";

    public required TextInput inputCommand;

    public override void Show()
    {
        base.Show();
        OnClickButtonClear();
    }

    public void OnClickButtonClear() => inputCommand.Text = "";

    public void OnClickButtonSubmit()
    {
        if (inputCommand.Text.Equals(Command, StringComparison.OrdinalIgnoreCase))
            UISetting_Controller.Ask(
                "Setting/AreYouSure",
                "Setting/DeleteAccountCantRecover",
                "Setting/Delete",
                () => StartRoutine(DeleteWithBackup())
            );
        else
            PopupManager.Warn(Loc.Get("Setting/TypeDeleteWarning"));
    }

    /// <summary>The backup goes first: signing in again would offer it, and the account would be back.</summary>
    private static IEnumerator DeleteWithBackup()
    {
        // Leaving now would keep the account without its backup.
        LoadingCanvas.Instance.Show();
        var erasing = ApplicationManager.DeleteBackup();
        yield return Wait.Until(() => erasing.IsCompleted);
        LoadingCanvas.Instance.Hide();
        if (erasing.IsCompletedSuccessfully)
            DeleteAccount();
        else
            PopupManager.ShowError(Loc.Format("Setting/CantDeleteBackup", erasing.Exception?.InnerException?.Message));
    }

    private static void DeleteAccount() =>
        WebserviceHelper.Instance.DeleteAccount(
            ServiceReply.BehindOverlay(() =>
            {
                // At once, or closing the window now would leave the new save signed in to the old account.
                ApplicationManager.ClearLoginInfo();
                PopupManager.Instance.CreatePopupMessage(
                    Loc.Get("Setting/AccountDeleted"),
                    Loc.Get("Setting/YouWillMove"),
                    Constant.kOk,
                    ApplicationManager.instance.BackToSceneLogin
                );
            })
        );
}
