/*
 * Asks a question and runs the callback of the chosen answer. Init fills a pooled dialog anew, and
 * both buttons and the back key end in Answer. If the dialog closes on an answer, that answer's
 * callback runs first, then the closing callback, and then the object returns to the pool.
 */
namespace Vortelin.Game;

/// <summary>A question with two buttons. The back key cancels.</summary>
public sealed class PopupDialogController : IPopupController
{
    public required Label textTitle;
    public required Label textMessage;
    public required Label textSubmitButton;
    public required Label textCancelButton;
    public required Node objButtonSubmit;
    public required Node objButtonCancel;

    private Action? onSubmit;
    private Action? onCancel;
    private bool removeOnSummit = true;

    protected override float Shade => 0.7f;

    /// <param name="isRemoveOnSubmit">False keeps the dialog open after either button, until the caller closes it.</param>
    public void Init(
        string strTitle,
        string strMessage,
        string? strSubmitButton,
        string? strCancelButton,
        Action? callbackSubmit,
        Action? callbackCancel,
        Action? callbackClose = null,
        bool hasSubmitButton = true,
        bool hasCancelButton = true,
        bool isRemoveOnSubmit = true
    )
    {
        textTitle.Text = strTitle;
        textMessage.Text = strMessage;
        textSubmitButton.Text = LabelOr(strSubmitButton, Constant.kYes);
        textCancelButton.Text = LabelOr(strCancelButton, Constant.kNo);
        objButtonSubmit.SetActive(hasSubmitButton);
        objButtonCancel.SetActive(hasCancelButton);
        (onSubmit, onCancel, onClose) = (callbackSubmit, callbackCancel, callbackClose);
        removeOnSummit = isRemoveOnSubmit;
        // The back key runs the cancel callback even when the cancel button is hidden.
        RegisterBackKey("PopupDialogController_OnButtonNoClicked", OnButtonNoClicked);
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.popupMessage);
    }

    public void OnButtonYesClicked() => Answer(onSubmit);

    public void OnButtonNoClicked() => Answer(onCancel);

    public override void Close() => CloseOnPress();

    public override void OnDespawned()
    {
        // The base clears only what it owns, so the two answers are emptied here, or the next
        // opening could start with old ones.
        base.OnDespawned();
        (onSubmit, onCancel) = (null, null);
    }

    private void Answer(Action? callback)
    {
        // RunThen skips Close if the callback has closed the dialog itself: Opening has then gone
        // from, say, 3 to 4, and the object may already show another question. Without removal the
        // callbacks stay in place, and a second press runs them again.
        if (removeOnSummit)
            RunThen(callback, Close);
        else
            callback?.Invoke();
    }
}
