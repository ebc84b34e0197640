namespace Vortelin.Game;

/// <summary>How a hit pushes an enemy back. A fresh record pushes nothing.</summary>
public sealed class KnockBackInfo
{
    /// <summary>In percent.</summary>
    public float knockBackChance;
    public float timeKnockBack;
    public float knockBackRange;
}
