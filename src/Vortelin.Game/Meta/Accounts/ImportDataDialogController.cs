/*
 * Treats closing the panel as pressing OK: both run the optional onClickOk first and then hide,
 * while the more-info button opens an address and leaves the panel up.
 */
namespace Vortelin.Game;

/// <summary>The title screen's notice about where progress is kept.</summary>
public sealed class ImportDataDialogController : BackKeyPanel
{
    public Action? onClickOk;

    protected override string BackKeyEntry => "ImportDataDialogController_OnButtonOKClick";

    public override void OnCloseClicked() => OnButtonOKClick();

    public void OnButtonOKClick()
    {
        onClickOk?.Invoke();
        Hide();
    }

    public void OnButtonMoreInfoClick() => Services.Device.OpenUrl(Services.Settings.OfflineNoticeAddress);
}
