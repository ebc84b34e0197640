namespace Vortelin.Game;

/// <summary>Places for a group's enemies to line up in. Moving or turning its node carries them along.</summary>
public sealed class LE_Formation : Component
{
    /// <summary>Local to the formation, in the order of the group's holders.</summary>
    public List<Vector2> listPosition = [];

    public Vector2 GetPositionAtIndex(int index) => Node.ToWorld(listPosition[index]);
}
