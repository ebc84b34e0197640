namespace Vortelin.Game;

/// <summary>What a prompt offers when the player is short of it.</summary>
public enum ResourceType
{
    Gold = 0,
    Diamond = 1,

    /// <summary>Stamina.</summary>
    Wing = 2,
    Soulstone = 3,
}
