/*
 * Sorts what touches a guard into enemies, bullets and particles, and answers each with a hit
 * while IsGuarding holds. Subclasses change the outcome through TakeHit and OnBulletStopped. Stop
 * and ShowHit are static because the shield, which is no subclass, uses them too.
 */
namespace Vortelin.Game;

/// <summary>Something of the player's that stands in the way of enemies and their shots.</summary>
public abstract class GuardController : Component, IContactEnter, IParticleBarrier
{
    public ITemplate? effHitPrefab;

    protected virtual bool IsGuarding => Node.IsActive;

    public void OnContactEnter(Collider other)
    {
        if (!IsGuarding)
            return;

        if (other.Tag == Tags.Enemy)
            TakeHit(other.Position);
        else if (IOriginalLink.BulletOf(other)?.bulletInfo is { } shot)
            MeetBullet(shot, other.Position);
    }

    public void OnParticleTriggerEnter2D(ParticleSystemCollider other)
    {
        if (!IsGuarding)
            return;

        // Read before the shot is stopped, so the hit shows where the particle was even if
        // stopping it changes that.
        var position = other.Position;
        Stop(other.bulletInfo);
        TakeHit(position);
    }

    /// <summary>Removes a shot unless it pierces, and tells whether it did.</summary>
    public static bool Stop(IBulletInfo shot)
    {
        if (shot.canPenetrated || shot.callbackSelfDestruction == null)
            return false;

        shot.callbackSelfDestruction();
        return true;
    }

    internal static void ShowHit(ITemplate? effect, Vector2 position)
    {
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInGamePlay.hit);
        GamePlayManager.instance.effectManager.CreateEffect(effect, position);
    }

    protected virtual void TakeHit(Vector2 position) => ShowHit(effHitPrefab, position);

    /// <summary>
    /// Reached only when a touching bullet was really removed; piercing shots, explosions and
    /// particles don't lead here.
    /// </summary>
    protected virtual void OnBulletStopped() { }

    private void MeetBullet(IBulletInfo shot, Vector2 position)
    {
        if (shot.style == IBulletInfo.BulletStyle.bubble)
            return;

        // An explosion is left to run its course, and its hit shows on the guard itself instead of
        // at the blast's centre.
        var isExplosion = shot.style == IBulletInfo.BulletStyle.explosion;
        if (!isExplosion && Stop(shot))
            OnBulletStopped();
        TakeHit(isExplosion ? Position : position);
    }
}
