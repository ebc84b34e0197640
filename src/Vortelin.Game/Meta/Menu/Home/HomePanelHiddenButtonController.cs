namespace Vortelin.Game;

/// <summary>The home screen's side menu, with the buttons that are used less often.</summary>
public sealed class HomePanelHiddenButtonController : Component
{
    private const string BackKeyEntry = "HomePanelHiddenButtonController_OnClickButtonBack";

    public required Image imageBackground;
    public required Node panelContents;
    public required Button btnBack;
    public required Button buttonStoryPages;
    public required Button buttonLuckyWheel;
    public required Button buttonDungeons;
    public required Button buttonChat;
    public Action? onClosed;

    private bool isOpen;

    /// <summary>Without a server and without links the chat panel would be empty.</summary>
    private static bool HasChat =>
        Services.Settings.ChatAddress.Length > 0 || Services.Settings.Community != new CommunityLinks();

    public void Show()
    {
        var (level, info) = (DataManager.Instance.playerData.level, GameInformation.instance);
        buttonStoryPages.Node.SetActive(LevelUpInfo.IsPieceUnlocked(level, 0, 0));
        buttonLuckyWheel.Node.SetActive(level >= info.luckyWheelUnlockLevel);
        buttonDungeons.Node.SetActive(level >= info.towerOfTrialUnlockLevel);
        buttonChat.Node.SetActive(HasChat);

        isOpen = true;
        Node.SetActive(true);
        PressBackKeyController.instance.RegisterCallback(BackKeyEntry, OnClickButtonBack);
        StartRoutine(CommonTweenFunction.Show(panelContents, imageBackground, btnBack));
    }

    public void OnClickButtonBack()
    {
        if (!isOpen)
            return;
        isOpen = false;
        PressBackKeyController.instance.RemoveCallback(BackKeyEntry);
        StartRoutine(CommonTweenFunction.Hide(panelContents, imageBackground, btnBack, OnHidden));
    }

    private void OnHidden()
    {
        onClosed?.Invoke();
        onClosed = null;
        Node.SetActive(false);
    }
}
