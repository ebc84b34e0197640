namespace Vortelin.Game;

/// <summary>Extra gold in every purchase of gold.</summary>
public class MetaEvent_19_Data : IEventData
{
    public float percentGoldBonus;

    /// <summary>Bought gold with the bonus, rounded to the nearest whole number and halves to the even one.</summary>
    public int WithBonus(int gold) => (int)Math.Round((100 + percentGoldBonus) * (double)gold / 100);

    public override void InitDataFromJsonString()
    {
        if (ReadValue<FireBase_MetaEvent_19_Value>() is { } value)
            percentGoldBonus = value.percentGoldBonus;
    }
}
