namespace Vortelin.Game;

/// <summary>Instances to make ahead of a battle, so that none is built in the middle of it.</summary>
public sealed class PrefabNeedToCreateInPool
{
    /// <summary>Decides the pool that takes the instances.</summary>
    public enum Type
    {
        Enemy = 0,
        Bullet = 1,
        Effect = 2,
        Explosion = 3,
    }

    public Type myType;
    public Template? prefab;
    public int quantity;
}
