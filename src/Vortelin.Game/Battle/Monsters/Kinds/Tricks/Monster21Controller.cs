/*
 * Adds a bomb to the death drop, whatever the ratio, with the monster's own levels and position.
 * The bomb is installed before it is run.
 */
namespace Vortelin.Game;

/// <summary>Leaves a live bomb where it dies.</summary>
public sealed class Monster21Controller : PlainPathMonster
{
    private const int BombOrder = 5;

    public required ITemplate<Monster21BombController> bombPrefab;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_21;

    public override void DropItemWhenDie(float ratio)
    {
        base.DropItemWhenDie(ratio);
        var bomb = Pools.Monsters.Spawn(bombPrefab, Position);
        bomb.Install(hpLevel, atkLevel, index + BombOrder);
        bomb.Run();
    }
}
