namespace Vortelin.Game;

/// <summary>The discount event.</summary>
public class MetaEvent_05_Data : IEventData
{
    public float percentDecreaseDailyShop;
    public float percentDecreaseEquipmentEgg;
    public float percentDecreasePetEgg;
    public float percentDecreaseEventFortuneTree;

    /// <summary>A price less so many percent, rounded to the nearest whole number and halves to the even one.</summary>
    public static int Discount(int price, float percent) => (int)Math.Round((100 - percent) * (double)price / 100);

    public override void InitDataFromJsonString()
    {
        if (ReadValue<FireBase_MetaEvent_05_Value>() is not { } value)
            return;

        percentDecreaseDailyShop = value.percentDecreaseDailyShop;
        percentDecreaseEquipmentEgg = value.percentDecreaseEquipmentEgg;
        percentDecreasePetEgg = value.percentDecreasePetEgg;
        percentDecreaseEventFortuneTree = value.percentDecreaseEventFortuneTree;
    }
}
