namespace Vortelin.Game;

/// <summary>A boost that is bought before a battle and used up in it.</summary>
public class ConsumableItemInfo
{
    public enum Type
    {
        SpecialSkillPotion = 0,
        EnergyDrink = 1,
        SwiftAttack = 2,
        RiroravuExpBoost = 3,
    }

    public Type myType;
    public string spritePath = "";

    /// <summary>The text key of what the boost does.</summary>
    public string description = "";
    public PriceInfo priceInfo = new();

    public Sprite? sprite => spritePath == "" ? null : Sprite.Load(spritePath);
}
