namespace Vortelin.Game;

/// <summary>An underling that counts as a shot: no status effect holds it, and a skill destroys it outright.</summary>
public abstract class FragileUnderling<TSelf> : IBossUnderlingController
    where TSelf : FragileUnderling<TSelf>
{
    /// <summary>Tells its boss of its end, once.</summary>
    public Action<TSelf>? callbackOnDestroy;

    protected virtual bool YieldsToSkills => true;

    public override void SetUpHit(IBulletInfo? bulletInfo, Vector2 posOfHit)
    {
        if (!IsAlive)
            return;
        if (bulletInfo?.style != IBulletInfo.BulletStyle.skill || !YieldsToSkills)
        {
            base.SetUpHit(bulletInfo, posOfHit);
            return;
        }
        CountSweptAway();
        SetUpDie();
    }

    public override void SetStatusEffect(IBulletInfo bulletInfo, Vector2 posOfHit) { }

    public override void SetUpPoison(PoisonGasController toxicSmoke, float timePoison, float damagePoison) { }

    public override void DestroyEnemy()
    {
        OneShot.Raise(ref callbackOnDestroy, (TSelf)this);
        base.DestroyEnemy();
    }

    protected virtual void CountSweptAway() => Tally.numBulletsDestroyed++;
}
