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

    /// <summary>Arms it as a shot that is spent when it hits, and that is in a list for as long as it lasts.</summary>
    protected void ArmAsShot<T>(T self, List<T> list)
    {
        list.Add(self);
        Arm(() => list.Remove(self));
        bulletInfo.callbackSelfDestruction = SelfDestruction;
    }

    /// <summary>A skill is about to destroy it.</summary>
    protected virtual void OnSweptAway() { }

    protected void ShowEffect(ITemplate? effect) =>
        GamePlayManager.instance.effectManager.CreateEffect(effect, Position);
}
