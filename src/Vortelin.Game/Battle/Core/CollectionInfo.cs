namespace Vortelin.Game;

/// <summary>The tally of everything that one battle produces.</summary>
public class CollectionInfo
{
    // TODO(GamePlayManager): the rest of the tally, and the setters that show it in the HUD
    public int numberOfEgg;
    public int numMonstersKilled;

    public int score { get; set; }

    /// <summary>In a boss raid, the health bars broken.</summary>
    public int BossRaidMultiplier { get; set; }
}
