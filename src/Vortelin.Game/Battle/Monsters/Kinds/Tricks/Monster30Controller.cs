namespace Vortelin.Game;

/// <summary>Leaves a cloud of fog where it dies.</summary>
public sealed class Monster30Controller : PlainPathMonster
{
    public ITemplate? fogPrefab;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_30;

    public override void DestroyEnemy()
    {
        if (state == State.die)
            Battle.effectManager.CreateEffectPoolOfEnemy(fogPrefab, Position);
        base.DestroyEnemy();
    }
}
