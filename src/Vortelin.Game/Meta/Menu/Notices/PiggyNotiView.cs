/*
 * Fills the notice from the saved amount and capacity, then plays the flying diamonds for the
 * added amount on its icon; opening it acts as a click on the home panel's piggy bank button.
 */
namespace Vortelin.Game;

/// <summary>Shows the piggy bank filling.</summary>
public sealed class PiggyNotiView : InGameNotiView
{
    public override IN_GAME_NOTI NotiType => IN_GAME_NOTI.PIGGY;

    public void Load(int saved, int capacity, int added)
    {
        Show(saved, capacity);
        ResourceFlyController.Instance.Play(ItemInfo.ItemID.diamond, imgIcon, added);
    }

    protected override void Open() => HomePanelController.Instance?.OnButtonPiggyBankClicked();
}
