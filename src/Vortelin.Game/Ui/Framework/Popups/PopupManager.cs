namespace Vortelin.Game;

/// <summary>Opens popups and toasts above every screen, newest on top.</summary>
public sealed partial class PopupManager : Singleton<PopupManager>
{
    public const string PoolName = "Popups";

    private const float ShadeSeconds = 0.15f;
    private const float OpeningSeconds = 0.25f;

    /// <summary>The popups' canvas; it takes touches only while one is open.</summary>
    public required Canvas canvas;

    /// <summary>Lies behind the popups, and takes no touches.</summary>
    public required Image shade;
    public required ITemplate<ToastController> toastPrefab;
    public required ITemplate<PopupMessageController> popupMessagePrefab;
    public required ITemplate<PopupDialogController> popupDialogPrefab;
    public required ITemplate<PopupBossRaidTicket> popupBossRaidTicketPrefab;

    private readonly List<IPopupController> openPopups = [];

    /// <summary>The open popups and toasts, oldest first.</summary>
    public IReadOnlyList<IPopupController> popupsActive => openPopups;

    /// <summary>Whether a popup waits for the player, as toasts don't.</summary>
    public bool IsAsking => openPopups.Exists(popup => popup is not ToastController);

    /// <summary>Keeps the screen dark for a moment more, or it would flash up between one popup and the next.</summary>
    public void LetShadeLinger(float alpha)
    {
        Tween.KillAll(shade);
        shade.TweenAlpha(0, ShadeSeconds).From(alpha).Eased(Ease.InQuad).InRealTime();
    }

    /// <summary>Shows a line of text for a moment, and hurries the toasts before it out of the way.</summary>
    public void CreateToast(string text, float speed = 1)
    {
        foreach (var older in openPopups.OfType<ToastController>())
            older.animator.Speed++;
        var toast = Spawn(toastPrefab);
        toast.Init(text, speed, Closer(toast));
        AddPopupActive(toast);
    }

    /// <summary>Asks a question. Empty button texts stand for Yes and No.</summary>
    public void CreatePopupDialog(
        string strTitle,
        string strMessage,
        string? strSubmitButton,
        string? strCancelButton,
        Action? callbackSubmit,
        Action? callbackCancel,
        bool isRemoveOnSubmit = true,
        bool hasSubmitBtn = true,
        bool hasCancelBtn = true
    )
    {
        var dialog = Spawn(popupDialogPrefab);
        dialog.Init(
            strTitle,
            strMessage,
            strSubmitButton,
            strCancelButton,
            callbackSubmit,
            callbackCancel,
            Closer(dialog),
            hasSubmitBtn,
            hasCancelBtn,
            isRemoveOnSubmit
        );
        AddPopupActive(dialog);
    }

    /// <summary>Shows a message. An empty button text stands for OK.</summary>
    public void CreatePopupMessage(
        string _textTitle,
        string _textMessage,
        string? _textSubmitButton,
        Action? _onSubmit = null
    )
    {
        var message = Spawn(popupMessagePrefab);
        message.Init(_textTitle, _textMessage, _textSubmitButton, _onSubmit, Closer(message));
        AddPopupActive(message);
    }

    /// <summary>Says that the day's raids are used up, and counts down to the next ones.</summary>
    public void CreatePopupBossRaidTicket(string title, string submitButton, TimeSpan timeLeft, string ticket)
    {
        var popup = Spawn(popupBossRaidTicketPrefab);
        popup.Init2(title, submitButton, timeLeft, ticket, Closer(popup));
        AddPopupActive(popup);
    }

    public void AddPopupActive(IPopupController _popup)
    {
        ScreenOverlayCanvasManager.Current?.SetAll(false);
        LoadingCanvas.Current?.MakeWayForPopup();
        _popup.Node.MoveToLast();
        openPopups.Add(_popup);
        if (_popup is not ToastController)
            UiPointer.IgnoreClicksFor(OpeningSeconds);
        canvas.TakesInput = true;
    }

    public void RemovePopupActive(IPopupController _popup)
    {
        if (openPopups.Count == 0)
            return;
        openPopups.Remove(_popup);
        _popup.SelfDestruction();
        canvas.TakesInput = openPopups.Count > 0;
    }

    /// <summary>Takes every popup off the screen without running its callbacks.</summary>
    public void UnActiveAllPopups()
    {
        foreach (var popup in openPopups.ToList())
            RemovePopupActive(popup);
    }

    protected override void OnRegistered()
    {
        Pool.Create(canvas.Node, PoolName);
        canvas.TakesInput = false;
    }

    private static T Spawn<T>(ITemplate<T> template)
        where T : IPopupController => Pool.Named(PoolName).Spawn(template);

    /// <summary>A popup's closing callback: takes it off the list, then tells the caller.</summary>
    private Action Closer(IPopupController popup, Action? onClose = null) =>
        () =>
        {
            RemovePopupActive(popup);
            onClose?.Invoke();
        };
}
