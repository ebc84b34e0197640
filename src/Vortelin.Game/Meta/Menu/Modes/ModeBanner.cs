namespace Vortelin.Game;

/// <summary>A mode's banner on the arena tab: its button, or a lock that says how to open it.</summary>
public sealed class ModeBanner : Component
{
    public required Button button;
    public required Node lockObject;
    public required Label lockMessage;

    public void Refresh(BattleController.Tab mode)
    {
        var message = ModeLock.MessageFor(mode);
        lockObject.SetActive(message != null);
        lockMessage.Text = message ?? "";
        button.Node.SetActive(message == null);
        MainMenuScreenController.instance.noticeBadgeManager.SetBadge(
            button,
            NoticeBadgeType.Red,
            message == null && ModeLock.IsNew(mode)
        );
    }

    public void OnLockClicked() => PopupManager.Instance.CreateToast(lockMessage.Text);
}
