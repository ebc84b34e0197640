namespace Vortelin.Game;

/// <summary>Limits of movement, in world units.</summary>
public class Bound
{
    public float yTop;
    public float yBottom;
}
