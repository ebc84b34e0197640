namespace Vortelin.Game;

/// <summary>
/// A panel that opens over what is there, and that its close button and the back key close. It can be kept and shown
/// again. One that the menu has opened reports to it when it has hidden.
/// </summary>
public abstract class BackKeyPanel : GuiBase
{
    private readonly BackKeyPlace backKey = new();

    public Action? onBeginAnimClosed;

    /// <summary>Raised once it has closed.</summary>
    public Action? onBack;

    /// <summary>False from the moment it starts to close.</summary>
    public bool isShowing { get; private set; }

    protected BaseUIData _uiControllerData { get; private set; } = new();

    protected virtual string BackKeyEntry => $"{GetType().Name}_{nameof(OnButtonCloseClicked)}";

    public override void InitData(IControllerData? data)
    {
        if (ApplyOrderLayer(_uiControllerData = data as BaseUIData ?? new()) && isShowing)
            TakeBackKey();
    }

    /// <summary>Does nothing while it is up.</summary>
    public override void Show()
    {
        if (isShowing && Node.IsActive)
            return;
        isShowing = true;
        Node.SetActive(true);
        TakeBackKey();
        OnOpening();
        base.Show();
    }

    public override void Hide(Action? callback = null)
    {
        var wasShowing = isShowing;
        if (wasShowing)
            onBeginAnimClosed?.Invoke();
        Fold(() =>
        {
            if (wasShowing)
                OnClosed();
            callback?.Invoke();
        });
    }

    /// <summary>Goes at once, without telling anybody.</summary>
    public void Dismiss()
    {
        isShowing = false;
        backKey.Leave();
        Node.SetActive(false);
    }

    /// <summary>What the back key does.</summary>
    public virtual void OnCloseClicked() => Hide();

    public void OnButtonCloseClicked() => OnCloseClicked();

    /// <summary>Runs when the panel is active and about to unfold.</summary>
    protected virtual void OnOpening() { }

    protected override void OnShown() => _uiControllerData.onShowComplete?.Invoke();

    protected virtual void OnClosed()
    {
        _uiControllerData.ReportHidden();
        onBack?.Invoke();
    }

    /// <summary>Hides the panel without telling anybody.</summary>
    protected void Fold(Action? onFolded)
    {
        isShowing = false;
        backKey.Leave();
        base.Hide(onFolded);
    }

    /// <summary>One that is drawn over any screen keeps the back key when a screen opens below it.</summary>
    private void TakeBackKey()
    {
        var order = mainCanvas?.SortingOrder ?? 0;
        backKey.Take(BackKeyEntry, OnCloseClicked, order < CanvasOrder.ScreenDialog ? 0 : order);
    }
}
