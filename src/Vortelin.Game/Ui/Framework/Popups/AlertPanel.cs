/*
 * Shows one alert at a time on a single shared panel. Both show overloads label their buttons and
 * go through Open, which replaces the texts, the callback and the closing rule of the alert
 * before. The button handlers all end in Answer, which hides the panel if it may and then reports
 * the index.
 */
namespace Vortelin.Game;

/// <summary>An alert with one button or two that needs no popup manager, and tells which was pressed.</summary>
public sealed class AlertPanel : Singleton<AlertPanel>
{
    public required Label _title;
    public required Label _message;
    public required Button _buttonDone;
    public required Button _buttonOk;
    public required Button _buttonCancel;

    private OnAlertDidClosed? _callBack;
    /// <summary>
    /// When true, a press only runs the callback, and can do so again, until someone calls Hide.
    /// </summary>
    private bool staysOpen;

    /// <param name="buttonIndex">0 for Done and OK, 1 for Cancel.</param>
    public delegate void OnAlertDidClosed(AlertPanel panel, int buttonIndex);

    /// <summary>
    /// False as well when there is no current instance.
    /// </summary>
    public static bool isShowing() => Current is { Node.IsActive: true };

    public void show(
        string title,
        string message,
        string buttonTitle,
        OnAlertDidClosed? callBack = null,
        bool willNotCloseOnclick = false
    )
    {
        _buttonDone.Label.Text = buttonTitle;
        Open(title, message, isQuestion: false, callBack, willNotCloseOnclick);
    }

    public void show(
        string title,
        string message,
        string buttonOkTitle,
        string buttonCancelTitle,
        OnAlertDidClosed? callBack,
        bool willNotCloseOnclick = false
    )
    {
        (_buttonOk.Label.Text, _buttonCancel.Label.Text) = (buttonOkTitle, buttonCancelTitle);
        Open(title, message, isQuestion: true, callBack, willNotCloseOnclick);
    }

    public void Hide() => Node.SetActive(false);

    public void onButtonDoneClick() => Answer(0);

    public void onButtonOkClick() => Answer(0);

    public void onButtonCancelClick() => Answer(1);

    /// <summary>A tap beside the box dismisses a notice, but answers no question.</summary>
    public void onMaskClick()
    {
        // Only a notice has the Done button active, so this tells it from a question.
        if (_buttonDone.Node.ActiveSelf)
            onButtonDoneClick();
    }

    /// <summary>
    /// The panel starts hidden and appears only through Open.
    /// </summary>
    protected override void OnRegistered() => Hide();

    private void Open(string title, string message, bool isQuestion, OnAlertDidClosed? callBack, bool willNotClose)
    {
        (_title.Text, _message.Text, _callBack, staysOpen) = (title, message, callBack, willNotClose);
        _buttonDone.Node.SetActive(!isQuestion);
        _buttonOk.Node.SetActive(isQuestion);
        _buttonCancel.Node.SetActive(isQuestion);
        Node.SetActive(true);
    }

    private void Answer(int buttonIndex)
    {
        // Hiding comes before the callback, so that a callback may call show for a further alert;
        // the other way round, that alert would be hidden at once.
        if (!staysOpen)
            Hide();
        _callBack?.Invoke(this, buttonIndex);
    }
}
