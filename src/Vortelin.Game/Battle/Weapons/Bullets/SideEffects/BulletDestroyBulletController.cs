namespace Vortelin.Game;

/// <summary>A player's bullet that puts out the enemy bullets that it meets.</summary>
public sealed class BulletDestroyBulletController : BulletController
{
    public override void OnEventTriggerEnter2D(Collider other)
    {
        if (other.Tag == Tags.BulletOfEnemy && IOriginalLink.BulletOf(other) is { } bullet)
            Cancel(bullet.bulletInfo, bullet.Position);
    }

    public override void OnParticleTriggerEnter2D(ParticleSystemCollider other)
    {
        if (other.particleSystemTrigger is not PlayerParticleSystemTrigger)
            Cancel(other.bulletInfo, other.Position);
    }

    private static bool End(IBulletInfo shot, Vector2 place)
    {
        if (shot.callbackSelfDestruction is not { } end)
            return false;
        HitEffects.Show(GamePlayManager.instance.poolManager.effectMonsterDieSmallDefault, place);
        end();
        return true;
    }

    private void Cancel(IBulletInfo shot, Vector2 place)
    {
        if (shot.style == IBulletInfo.BulletStyle.Unknown)
            return;
        if (End(shot, place))
            GamePlayManager.instance.collectionInfo.numBulletsDestroyed++;
        if (!bulletInfo.canPenetrated)
            End(bulletInfo, Position);
    }
}
