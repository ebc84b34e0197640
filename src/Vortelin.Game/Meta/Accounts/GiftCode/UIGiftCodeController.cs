/*
 * Opens with an empty input, submits the typed code and hands control back to the opener on
 * leaving. StartShow stores the opener's callback, and both the close and back buttons end in
 * OnClickButtonBack, which runs it and asks UIGiftCodeManager to hide the screen.
 */
namespace Vortelin.Game;

/// <summary>The screen into which a gift code is typed.</summary>
public sealed class UIGiftCodeController : BackKeyPanel
{
    public required UIGiftCodeControllerInput inputController;

    private Action? callbackOnBack;

    protected override string BackKeyEntry => "UIGiftCodeController_OnClickButtonBack";

    public void StartShow(Action? callbackOnBack)
    {
        this.callbackOnBack = callbackOnBack;
        Show();
    }

    public void StartHide(Action? callbackOnFinish) => Hide(callbackOnFinish);

    public void StartReset() => inputController.ClearInput();

    public override void OnCloseClicked() => OnClickButtonBack();

    public void OnClickButtonBack()
    {
        callbackOnBack?.Invoke();
        // Forgotten once run, so a second press of back can't call it again.
        callbackOnBack = null;
        UIGiftCodeManager.instance?.StartHideController();
    }

    public void OnClickButtonClear() => StartReset();

    public void OnClickButtonSubmit() => StartRoutine(Submit(inputController.GetCode()));

    protected override void OnOpening() => StartReset();

    private static IEnumerator Submit(string code)
    {
        // An empty code skips the loading screen but still gets the message below.
        if (code != "")
        {
            LoadingCanvas.Instance.Show();
            try
            {
                yield return null;
            }
            finally
            {
                // Being in a finally block, this also runs if the routine is disposed while it
                // waits at the yield.
                LoadingCanvas.Current?.Hide();
            }
        }
        // The service has no operation that redeems a code, so none is valid.
        PopupManager.Toast("Setting/GiftCodeInvalid");
    }
}
