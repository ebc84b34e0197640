namespace Vortelin.Game;

/// <summary>Gold paid for a pet by its stars and for a piece of equipment by its rarity.</summary>
public class SellPriceInfo
{
    public List<int> pets = [];
    public List<int> equipments = [];
}
