namespace Vortelin.Game;

/// <summary>An egg that hatches in the nest. What comes out of it is its <see cref="RewardCollectInfo"/>.</summary>
public class EggInfo : ItemInfo
{
    /// <summary>Seconds from the start of hatching to its end.</summary>
    public int hatchTime;
}
