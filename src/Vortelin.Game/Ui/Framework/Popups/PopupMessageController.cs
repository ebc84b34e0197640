/*
 * Shows a title, a text and one button, with the button's handler also registered for the back
 * key. Init has to run after each spawn, since it sets the texts and both callbacks. A press
 * passes the submit callback and Close to RunThen.
 */
namespace Vortelin.Game;

/// <summary>A message with one button, for which the back key stands in.</summary>
public class PopupMessageController : IPopupController
{
    public required Label textTitle;
    public required Label textMessage;
    public required Label textSubmitButton;

    private Action? onSubmit;

    protected override float Shade => 0.7f;

    public void Init(
        string _textTitle,
        string _textMessage,
        string? _textSubmitButton,
        Action? _onSubmit = null,
        Action? _onClose = null
    )
    {
        textTitle.Text = _textTitle;
        textMessage.Text = _textMessage;
        textSubmitButton.Text = LabelOr(_textSubmitButton, Constant.kOk);
        (onSubmit, onClose) = (_onSubmit, _onClose);
        RegisterBackKey("PopupMessageController_OnButtonSubmitClicked", OnButtonSubmitClicked);
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.popupMessage);
    }

    public void OnButtonSubmitClicked() => RunThen(Take(ref onSubmit), Close);

    public override void Close() => CloseOnPress();

    public override void OnDespawned()
    {
        base.OnDespawned();
        // Instances are pooled, so a callback kept here would outlast its own message.
        onSubmit = null;
    }
}
