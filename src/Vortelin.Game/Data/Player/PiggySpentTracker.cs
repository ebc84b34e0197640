namespace Vortelin.Game;

/// <summary>The balance of one piggy-bank level. Saved: the fields' names and order are the format.</summary>
public class PiggySpentTracker
{
    public int levelIdx;
    public float piggySpent;

    /// <summary>The player has been told that this level is full.</summary>
    public bool markedFullNoti;
}
