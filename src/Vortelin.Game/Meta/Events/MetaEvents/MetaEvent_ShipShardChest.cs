/*
 * Keeps the prices and the unlock stage of a chest offer and decides whether it can be shown.
 * isForever overrides both time checks of the base class, so a permanent offer passes them
 * whatever they say. canShow then combines IsInForce with the player's progress on the story map.
 */
namespace Vortelin.Game;

/// <summary>The offer of the soul-stone chest in the shop's egg tab.</summary>
public class MetaEvent_ShipShardChest : IEventData
{
    public bool isForever;
    public int buyX1Price;
    public int buyX10Price;
    public int buyX1OldPrice;
    public int buyX10OldPrice;
    public int stageUnlock;

    public override bool hasStarted => isForever || base.hasStarted;

    public override bool isStillActive => isForever || base.isStillActive;

    public bool canShow => IsInForce && DataManager.Instance.storyModeData.currentMap >= stageUnlock;

    public override void InitDataFromJsonString()
    {
        if (ReadValue<FireBase_MetaEvent_ShipShardChest>() is not { } value)
            return;

        // The remote value carries this flag as a number, and only 1 makes the offer permanent.
        isForever = value.isForever == 1;
        buyX1Price = value.buyX1Price;
        buyX10Price = value.buyX10Price;
        buyX1OldPrice = value.buyX1_OldPrice;
        buyX10OldPrice = value.buyX10_OldPrice;
        // Inherited from the base of the remote value, not declared with the prices below.
        stageUnlock = value.stageUnlock;
    }
}

/// <summary>The remote value of the soul-stone chest's offer.</summary>
public class FireBase_MetaEvent_ShipShardChest : FireBase_Event_Value
{
    public int isForever;
    public int buyX1Price;
    public int buyX10Price;
    public int buyX1_OldPrice;
    public int buyX10_OldPrice;
}
