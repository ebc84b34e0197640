/*
 * Opens or locks the way to the lucky wheel by the player's level, as of the last call to Refresh.
 */
namespace Vortelin.Game;

/// <summary>The carousel's first page, which leads to the lucky wheel.</summary>
public sealed class OpenLuckyWheelPageController : Component
{
    public required Button btnLuckyWheel;
    public required Node luckyWheelLock;
    public required Label txtLock;

    public void Refresh()
    {
        var unlockLevel = GameInformation.instance.luckyWheelUnlockLevel;
        // Reaching the level is enough: with an unlock level of 10, a player at 10 gets the button
        // and one at 9 the lock.
        btnLuckyWheel.Interactable = DataManager.Instance.playerData.level >= unlockLevel;
        luckyWheelLock.SetActive(!btnLuckyWheel.Interactable);
        txtLock.Text = Loc.Format("TreasureHunt/Feature will unlock at level", unlockLevel);
    }
}
