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

    /// <summary>The pool for an entry of the player's side; there is none for an enemy.</summary>
    public Pool? PlayerPool =>
        myType switch
        {
            Type.Bullet => Pools.BulletsOfPlayer,
            Type.Effect => Pools.Effects,
            Type.Explosion => Pools.Explosions,
            _ => null,
        };
}
