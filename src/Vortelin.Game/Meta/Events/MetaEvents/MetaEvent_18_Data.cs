namespace Vortelin.Game;

/// <summary>Extra diamonds in every diamond pack.</summary>
public class MetaEvent_18_Data : IEventData
{
    public float percentDiamondBonus;

    /// <summary>A pack's diamonds with the bonus, rounded up.</summary>
    public int WithBonus(int diamonds) => (int)Math.Ceiling((100 + percentDiamondBonus) * (double)diamonds / 100);

    public override void InitDataFromJsonString()
    {
        if (ReadValue<FireBase_MetaEvent_18_Value>() is { } value)
            percentDiamondBonus = value.percentDiamondBonus;
    }
}
