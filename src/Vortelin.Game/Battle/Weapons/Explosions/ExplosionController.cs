namespace Vortelin.Game;

/// <summary>
/// A short-lived area that hits each enemy that enters it. The enemies do the hitting, from its record.
/// </summary>
public class ExplosionController : IBulletController, IDespawnListener
{
    public enum State
    {
        none = 0,
        explode = 1,
    }

    public State state;

    /// <summary>The sound of the blast; without one, that of a bomb.</summary>
    public string? soundSfx;

    /// <summary>Ends by itself, <see cref="timeToSelfDestruction"/> after the blast.</summary>
    public bool autoDestroy = true;
    public float timeToSelfDestruction = 0.5f;
    public bool isInstalled;
    public ITemplate? effectHit;

    public virtual bool canFollowTarget => false;

    public virtual void ResetData()
    {
        StopAllRoutines();
        state = State.none;
        isInstalled = false;
        bulletInfo.ResetData();
    }

    public virtual void Install()
    {
        bulletInfo.callbackShowEffectHit = AddEffectHit;
        isInstalled = true;
    }

    public virtual void AddEffectHit(Node? target, Vector2 posOfHit)
    {
        if (target != null)
            HitEffects.ShowHit(effectHit, target, posOfHit);
    }

    public void SetUpExplode()
    {
        if (!isInstalled)
            SelfDestruction();
        else if (state != State.explode)
        {
            state = State.explode;
            OnExplode();
        }
    }

    public virtual void SetUpMove(Vector2 destination, float speed) { }

    public virtual void SetUpFollow(IEnemyController target) { }

    void IDespawnListener.OnDespawned() => ResetData();

    protected virtual void OnExplode()
    {
        AudioManager.PlaySound(soundSfx ?? HitEffects.Sounds.explosionBomb);
        if (autoDestroy)
            After(timeToSelfDestruction, SelfDestruction);
    }

    protected void PlayOwnSound()
    {
        if (soundSfx != null)
            AudioManager.PlaySound(soundSfx);
    }

    /// <summary>One tick of a lingering area. Each rolls its own critical.</summary>
    protected void Tick(IEnemyController enemy)
    {
        enemy.SetUpHit(bulletInfo, bulletInfo.mainCollider?.Position ?? Position);
        bulletInfo.hasSetCritical = false;
    }
}
