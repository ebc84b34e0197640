namespace Vortelin.Game;

/// <summary>A panel that the back key closes. One that the menu opened reports to it when it has hidden.</summary>
public abstract class BackKeyPanel : GuiBase
{
    private readonly BackKeyPlace backKey = new();

    public bool isShowing { get; private set; }

    protected BaseUIData? _uiControllerData { get; private set; }

    protected virtual string BackKeyEntry => $"{GetType().Name}_{nameof(OnCloseClicked)}";

    public override void InitData(IControllerData? data)
    {
        if (ApplyOrderLayer(_uiControllerData = data as BaseUIData) && isShowing)
            backKey.Take(BackKeyEntry, OnCloseClicked);
    }

    public override void Show()
    {
        if (isShowing)
            return;
        isShowing = true;
        Node.SetActive(true);
        backKey.Take(BackKeyEntry, OnCloseClicked);
        OnOpening();
        StartRoutine(CommonTweenFunction.Show(contentPanel, backgroundImg, onFinished: OnShown));
    }

    public override void Hide(Action? callback = null)
    {
        var owedReport = isShowing ? _uiControllerData : null;
        Fold(() =>
        {
            owedReport?.ReportHidden();
            callback?.Invoke();
        });
    }

    public virtual void OnCloseClicked() => Hide();

    /// <summary>Runs when the panel is active and about to unfold.</summary>
    protected virtual void OnOpening() { }

    protected virtual void OnShown() => _uiControllerData?.onShowComplete?.Invoke();

    /// <summary>Hides the panel without telling the menu.</summary>
    protected void Fold(Action onFolded)
    {
        isShowing = false;
        backKey.Leave();
        base.Hide(onFolded);
    }
}
