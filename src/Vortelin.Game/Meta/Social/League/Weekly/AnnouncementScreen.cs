namespace Vortelin.Game;

/// <summary>A screen of the menu's queue that plays its good news, and goes at its one button or the back key.</summary>
public abstract class AnnouncementScreen : GuiBase
{
    protected BaseUIData? _uiControllerData { get; private set; }

    private string BackKeyEntry => $"{GetType().Name}_{nameof(OnButtonNextClicked)}";

    public override void InitData(IControllerData? data) => ApplyOrderLayer(_uiControllerData = data as BaseUIData);

    public override void Show()
    {
        Node.SetActive(true);
        PressBackKeyController.instance.RegisterCallback(BackKeyEntry, OnButtonNextClicked);
    }

    public override void Hide(Action? callback = null)
    {
        PressBackKeyController.instance.RemoveCallback(BackKeyEntry);
        Node.Destroy();
        _uiControllerData?.ReportHidden();
    }

    public void OnButtonNextClicked() => Hide();
}
