namespace Vortelin.Game;

/// <summary>What all scripted bosses share.</summary>
public sealed class MegaBossConfigSO
{
    /// <summary>The line that shows where a boss is about to go: an effect with a line controller.</summary>
    public Template? MoveWarnZonePrefab;
}
