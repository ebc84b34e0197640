/*
 * Switches between the two pause pages and keeps the back key in step with them. Show registers
 * resuming, the settings page adds its own callback, and OnDisable removes both. Resuming and
 * quitting are passed to GamePlayManager.
 */
namespace Vortelin.Game;

/// <summary>The pause screen: a page with three buttons, and one of settings. The battle's root freezes the battle.</summary>
public sealed class PanelPauseManager : Component
{
    private const string ResumeKey = "PanelPauseManager_OnButtonResumeClicked";
    private const string CloseSettingKey = "PanelPauseManager_OnButtonCloseSetting";

    public required Node panelPause;
    public required PanelSettingInGameController panelSetting;

    public void Show()
    {
        // The page is chosen before the node is activated, so a screen that was closed on its
        // settings reopens on the buttons.
        ShowPage(settings: false);
        Node.SetActive(true);
        PressBackKeyController.instance.RegisterCallback(ResumeKey, OnButtonResumeClicked);
    }

    public void Hide() => Node.SetActive(false);

    public void OnButtonResumeClicked() => GamePlayManager.instance.ClosePauseScreen();

    public void OnButtonQuitClicked() => GamePlayManager.instance.Quit();

    public void OnButtonSettingClicked()
    {
        ShowPage(settings: true);
        // The resume callback stays registered meanwhile. Separate keys let closing the settings
        // remove just this one.
        PressBackKeyController.instance.RegisterCallback(CloseSettingKey, OnButtonCloseSetting);
    }

    public void OnButtonCloseSetting()
    {
        ShowPage(settings: false);
        PressBackKeyController.instance.RemoveCallback(CloseSettingKey);
    }

    protected override void OnDisable()
    {
        // Both go whenever the node is switched off, whichever page was open, or the back key
        // would still act on a closed screen. Current may be null, and then there is nothing to
        // remove from.
        PressBackKeyController.Current?.RemoveCallback(CloseSettingKey);
        PressBackKeyController.Current?.RemoveCallback(ResumeKey);
    }

    private void ShowPage(bool settings)
    {
        panelPause.SetActive(!settings);
        panelSetting.Node.SetActive(settings);
    }
}
