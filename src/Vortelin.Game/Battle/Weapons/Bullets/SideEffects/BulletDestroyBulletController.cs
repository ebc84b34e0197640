namespace Vortelin.Game;

/// <summary>A player's bullet that puts out the enemy bullets that it meets.</summary>
public sealed class BulletDestroyBulletController : BulletController
{
    /// <summary>A shot of at least this size goes out in the small burst, a lesser one in the large.</summary>
    private const float LargeShot = 1.5f;

    public override void OnEventTriggerEnter2D(Collider other)
    {
        if (other.Tag == Tags.BulletOfEnemy && IOriginalLink.BulletOf(other) is { } bullet)
            Cancel(bullet.bulletInfo, bullet.Position);
    }

    public override void OnParticleTriggerEnter2D(ParticleSystemCollider other)
    {
        if (other.particleSystemTrigger is not PlayerParticleSystemTrigger)
            Cancel(other.bulletInfo, other.Position, isLargeBurst: Math.Min(other.size.X, other.size.Y) < LargeShot);
    }

    private static bool End(IBulletInfo shot, Vector2 place, bool isLargeBurst = false)
    {
        if (shot.callbackSelfDestruction is not { } end)
            return false;
        var effects = GamePlayManager.instance.poolManager;
        HitEffects.Show(
            isLargeBurst ? effects.effectMonsterDieLargeDefault : effects.effectMonsterDieSmallDefault,
            place
        );
        end();
        return true;
    }

    private void Cancel(IBulletInfo shot, Vector2 place, bool isLargeBurst = false)
    {
        if (shot.style == IBulletInfo.BulletStyle.Unknown)
            return;
        if (End(shot, place, isLargeBurst))
            GamePlayManager.instance.collectionInfo.numBulletsDestroyed++;
        if (!bulletInfo.canPenetrated)
            End(bulletInfo, Position);
    }
}
