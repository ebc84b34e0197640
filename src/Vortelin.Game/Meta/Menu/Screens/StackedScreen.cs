namespace Vortelin.Game;

/// <summary>A screen of the menu. Opened while it is up, it only refreshes.</summary>
public abstract class StackedScreen : BackKeyPanel
{
    protected static DataManager Data => DataManager.Instance;

    protected static PlayerData Player => Data.playerData;

    protected static GameInformation Info => GameInformation.instance;

    protected static MainMenuScreenController Hub => MainMenuScreenController.instance;

    public sealed override void Show()
    {
        if (!Node.IsActive)
        {
            base.Show();
            OnOpened();
        }
        Refresh();
    }

    protected virtual void OnOpened() { }

    protected virtual void Refresh() { }
}
