namespace Vortelin.Game;

/// <summary>The first purchase of each diamond pack pays double. This event never ends.</summary>
public class MetaEvent_DoubleFirstBuyDiamond : IEventData
{
    public List<string> boughtPack = [];
    public int isActive;

    public override bool hasStarted => true;

    public override bool isStillActive => true;

    public bool CanBuyX2(string packId) => boughtPack?.Contains(packId) == false;

    /// <summary>Records that a pack's doubling is used up.</summary>
    public void BoughtPack(string packId)
    {
        if (CanBuyX2(packId))
            boughtPack.Add(packId);
    }

    public override void InitDataFromJsonString()
    {
        if (ReadValue<FireBase_MetaEvent_DoubleFirstBuyDiamond_Value>() is { } value)
            isActive = value.isActive;
    }
}

/// <summary>The configuration of the doubled first purchase.</summary>
public class FireBase_MetaEvent_DoubleFirstBuyDiamond_Value : FireBase_Event_Value
{
    public int isActive;
}
