namespace Vortelin.Game;

/// <summary>A bullet that a boss makes without a gun, and keeps in a list so as to clear it away when it dies.</summary>
public abstract class BossBullet : BulletController
{
    private Action? callbackDestroy;

    public override void OnEventTriggerEnter2D(Collider other)
    {
        if (!Node.IsActive || other.Tag != Tags.Skill)
            return;
        GamePlayManager.instance.collectionInfo.numBulletsDestroyed++;
        OnSweptAway();
        SelfDestruction();
    }

    public override void SelfDestruction()
    {
        if (!Node.IsActive)
            return;
        OneShot.Raise(ref callbackDestroy);
        Pools.Bosses.Despawn(Node);
    }

    /// <summary>From now on it ends when it is out of view.</summary>
    public void StartAutoDestroy()
    {
        autoDestroyWhenOutOfCamera = true;
        WatchCameraIfWanted();
    }

    /// <summary>Makes it harmful. The callback runs once, at its end.</summary>
    protected void Arm(Action onDestroy)
    {
        isInstalled = bulletInfo.isInstalled = true;
        callbackDestroy = onDestroy;
    }

    /// <summary>A skill is about to destroy it.</summary>
    protected virtual void OnSweptAway() { }

    protected void ShowEffect(ITemplate? effect) =>
        GamePlayManager.instance.effectManager.CreateEffect(effect, Position);
}
