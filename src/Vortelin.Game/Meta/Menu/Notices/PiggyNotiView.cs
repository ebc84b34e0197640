namespace Vortelin.Game;

/// <summary>Shows the piggy bank filling.</summary>
public sealed class PiggyNotiView : InGameNotiView
{
    public void Load(int saved, int capacity, int added) => Show(saved, capacity, ItemInfo.ItemID.diamond, added);

    protected override bool TryOpen()
    {
        PressBackKeyController.instance.NavigateToHomeScreen(() =>
            HomePanelController.Instance?.OnButtonPiggyBankClicked()
        );
        return true;
    }
}
