namespace Vortelin.Game;

/// <summary>The title screen's notice about where progress is kept.</summary>
public sealed class ImportDataDialogController : Component
{
    private const string BackEntry = "ImportDataDialogController_OnButtonOKClick";

    public required Node panelContents;
    public required Image imageBackground;
    public Node? buttonBack;
    public Action? onClickOk;

    public void Show()
    {
        PressBackKeyController.instance.RegisterCallback(BackEntry, OnButtonOKClick);
        Node.SetActive(true);
        StartRoutine(CommonTweenFunction.Show(panelContents, imageBackground, buttonBack));
    }

    public void Hide()
    {
        PressBackKeyController.instance.RemoveCallback(BackEntry);
        StartRoutine(
            CommonTweenFunction.Hide(
                panelContents,
                imageBackground,
                buttonBack,
                () =>
                {
                    Node.SetActive(false);
                    panelContents.Scale = Vector2.One;
                }
            )
        );
    }

    public void OnButtonOKClick()
    {
        onClickOk?.Invoke();
        Hide();
    }

    public void OnButtonMoreInfoClick() => Services.Device.OpenUrl(Services.Settings.OfflineNoticeAddress);
}
