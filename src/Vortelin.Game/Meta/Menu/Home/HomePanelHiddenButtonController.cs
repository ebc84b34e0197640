namespace Vortelin.Game;

/// <summary>The home screen's side menu, with the buttons that are used less often.</summary>
public sealed class HomePanelHiddenButtonController : BackKeyPanel
{
    public required Button buttonStoryPages;
    public required Button buttonLuckyWheel;
    public required Button buttonDungeons;
    public required Button buttonChat;

    protected override string BackKeyEntry => "HomePanelHiddenButtonController_OnClickButtonBack";

    /// <summary>Without a server and without links the chat panel would be empty.</summary>
    private static bool HasChat =>
        Services.Settings.ChatAddress.Length > 0 || Services.Settings.Community != new CommunityLinks();

    public void OnClickButtonBack() => Hide();

    protected override void OnOpening()
    {
        var (level, info) = (DataManager.Instance.playerData.level, GameInformation.instance);
        buttonStoryPages.Node.SetActive(LevelUpInfo.IsPieceUnlocked(level, 0, 0));
        buttonLuckyWheel.Node.SetActive(level >= info.luckyWheelUnlockLevel);
        buttonDungeons.Node.SetActive(level >= info.towerOfTrialUnlockLevel);
        buttonChat.Node.SetActive(HasChat);
    }
}
