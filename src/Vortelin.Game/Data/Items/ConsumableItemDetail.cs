namespace Vortelin.Game;

/// <summary>How many of one boost a battle used.</summary>
public class ConsumableItemDetail(ConsumableItemInfo.Type type, int quantity)
{
    public ConsumableItemInfo.Type type = type;
    public int quantity = quantity;

    public ConsumableItemInfo? myInfo => GameInformation.instance.GetConsumableItemInfo(type);
}
