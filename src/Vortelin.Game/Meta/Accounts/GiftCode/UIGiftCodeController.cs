namespace Vortelin.Game;

/// <summary>The screen into which a gift code is typed.</summary>
public sealed class UIGiftCodeController : Component
{
    private const string BackEntry = "UIGiftCodeController_OnClickButtonBack";

    public required Node panelContents;
    public required Image imageBackground;
    public required Node buttonBack;
    public required UIGiftCodeControllerInput inputController;

    private Action? callbackOnBack;

    public Routine StartShow(Action? callbackOnBack)
    {
        Node.SetActive(true);
        PressBackKeyController.instance.RegisterCallback(BackEntry, OnClickButtonBack);
        this.callbackOnBack = callbackOnBack;
        StartReset();
        return StartRoutine(
            ScreenOverlayCanvasManager.During(CommonTweenFunction.Show(panelContents, imageBackground, buttonBack))
        );
    }

    public Routine StartHide(Action? callbackOnFinish) =>
        StartRoutine(CommonTweenFunction.Hide(panelContents, imageBackground, buttonBack, callbackOnFinish));

    public void StartReset() => inputController.ClearInput();

    public void OnClickButtonBack()
    {
        PressBackKeyController.instance.RemoveCallback(BackEntry);
        callbackOnBack?.Invoke();
        callbackOnBack = null;
        UIGiftCodeManager.instance?.StartHideController();
    }

    public void OnClickButtonClear() => StartReset();

    public void OnClickButtonSubmit() => StartRoutine(Submit(inputController.GetCode()));

    private static IEnumerator Submit(string code)
    {
        if (code != "")
        {
            LoadingCanvas.Instance.Show();
            try
            {
                yield return null;
            }
            finally
            {
                LoadingCanvas.Current?.Hide();
            }
        }
        // The service has no operation that redeems a code, so none is valid.
        PopupManager.Toast("Setting/GiftCodeInvalid");
    }
}
