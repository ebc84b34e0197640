namespace Vortelin.Game;

/// <summary>How a scripted shot is aimed.</summary>
public static class NC_Shoot
{
    public enum TargetType
    {
        Position = 0,
        Direction = 1,
        Specific = 2,
        Nearest = 3,
    }

    public enum SpaceType
    {
        World = 0,
        Local = 1,
    }
}
