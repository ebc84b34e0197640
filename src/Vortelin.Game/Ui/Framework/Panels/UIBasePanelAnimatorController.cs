namespace Vortelin.Game;

/// <summary>Opens and closes a single-use panel: the back key closes it, and closing destroys it.</summary>
public class UIBasePanelAnimatorController : Component
{
    public required CanvasGroup _canvasPanelContent;
    public required Node _rectPanelContent;
    public Image? _imageBackground;
    public Node? _buttonBack;

    /// <summary>The panel's back-key identifier.</summary>
    public string _panelName = "";
    public Action? _onFinishClosing;

    public void OnNeedShowPanel(string? name = null)
    {
        _panelName = name ?? _panelName;
        Node.SetActive(true);
        StartRoutine(Show());
    }

    public void ButtonCloseOnClick() => StartRoutine(Hide());

    public IEnumerator Show()
    {
        PressBackKeyController.instance.RegisterCallback(_panelName, ButtonCloseOnClick);
        _canvasPanelContent.Alpha = 1;
        yield return CommonTweenFunction.ShowNoChangeYValue(_rectPanelContent, _imageBackground, _buttonBack);
    }

    public IEnumerator Hide()
    {
        PressBackKeyController.instance.RemoveCallback(_panelName);
        yield return CommonTweenFunction.Hide(_rectPanelContent, _imageBackground, _buttonBack);
        _canvasPanelContent.Alpha = 0;
        _onFinishClosing?.Invoke();
        Node.Destroy();
    }
}
