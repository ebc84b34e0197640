namespace Vortelin.Game;

/// <summary>A kind of extra reward in a weighted draw, with its quantity range (both ends included).</summary>
public sealed class GamePlayAdditionalReward : Weightable
{
    public enum Type
    {
        Diamond = 0,
        Wing = 1,
        PetShard = 2,
        Soulstone = 3,
        Equipment = 4,
        ConsumableSpecialSkill = 5,
        ConsumableX2Exp = 6,
        Gold = 7,
        Egg = 8,
    }

    public Type type;
    public int min;
    public int max;
}
