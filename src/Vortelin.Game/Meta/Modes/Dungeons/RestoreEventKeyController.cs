/*
 * Show keeps the event, so that a click on refill acts on the same one whose price and countdown
 * are on view. The refill checks the event first, then the diamonds, and closes the panel when it
 * is done.
 */
namespace Vortelin.Game;

/// <summary>Shown in place of a run when no key is left: the wait for the next, and a refill for diamonds.</summary>
public sealed class RestoreEventKeyController : BackKeyPanel
{
    public required EventKeyView keys;
    public required Label txtDiamondCost;

    private DungeonEventData eventData = new();

    protected override string BackKeyEntry => "RestoreEventKeyController_OnButtonCloseClick";

    public void Show(DungeonEventData dungeon)
    {
        eventData = dungeon;
        txtDiamondCost.Text = $"{dungeon.diamondNeedToRestoreFullKey}";
        Show();
        keys.StartCountDownEnergy(dungeon);
    }

    public void OnButtonRefillClick()
    {
        if (!DungeonRun.IsStillOn(eventData, OnButtonCloseClicked))
            return;
        var price = eventData.diamondNeedToRestoreFullKey;
        // Having exactly the price is enough. With less, the player is offered diamonds and this
        // panel stays open.
        if (DataManager.Instance.playerData.diamond < price)
        {
            ApplicationManager.instance.PromptForBuyDiamond(price);
            return;
        }
        DungeonRun.RefillKeys(eventData);
        keys.StartCountDownEnergy(eventData);
        MainMenuScreenController.instance.UpdateCashValue();
        OnButtonCloseClicked();
    }
}
