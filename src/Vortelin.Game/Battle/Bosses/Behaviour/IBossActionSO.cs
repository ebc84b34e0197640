namespace Vortelin.Game;

/// <summary>A branch or a leaf of a boss's script. Scripts are shared, and never change while they run.</summary>
public abstract class IBossActionSO
{
    /// <summary>Its weight in a sequence that chooses by priority; 0 for never.</summary>
    public uint priority = 1;
}
