namespace Vortelin.Game;

/// <summary>A screen of the menu's stack. Opened while it is up, it only refreshes; it reports its hiding once.</summary>
public abstract class StackedScreen : SubPopup
{
    protected BaseUIData _uiControllerData { get; private set; } = new();

    protected static DataManager Data => DataManager.Instance;

    protected static PlayerData Player => Data.playerData;

    protected static GameInformation Info => GameInformation.instance;

    protected static MainMenuScreenController Hub => MainMenuScreenController.instance;

    public override void InitData(IControllerData? data)
    {
        if (ApplyOrderLayer(_uiControllerData = data as BaseUIData ?? new()))
            TakeBackKey();
    }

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

    protected override void OnClosed() => _uiControllerData.ReportHidden();
}
