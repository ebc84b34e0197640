namespace Vortelin.Game;

/// <summary>A pooled visual effect, which can follow something and remove itself after a time.</summary>
public class EffectController : Component, IAutoDestroy, IDespawnListener
{
    public bool autoDestroy = true;

    /// <summary>Can still be changed in the frame of the spawn.</summary>
    public float selfDestructionTime = 0.5f;

    private Node? followed;
    private Vector2 followOffset;

    public bool isSpawned => Pool.IsSpawned(Node);
    float IAutoDestroy.TimeToDestroy => selfDestructionTime;

    /// <summary>
    /// Stays at an offset from a target while that is active. An effect follows one target in its life.
    /// </summary>
    public void SetFollow(Node? target, Vector2 localPos = default)
    {
        if (Node.IsActive && followed is null)
            (followed, followOffset) = (target, localPos);
    }

    public virtual void ResetData()
    {
        StopAllRoutines();
        followed = null;
    }

    public virtual void SelfDestruction()
    {
        if (isSpawned)
            Pool.Release(Node);
    }

    void IAutoDestroy.Destroy() => SelfDestruction();

    void IDespawnListener.OnDespawned() => ResetData();

    protected virtual void DoActionAutoDestroy() => AutoDestroyManager.Add(this);

    protected override void OnEnable()
    {
        if (autoDestroy)
            DoActionAutoDestroy();
    }

    protected override void OnDisable() => AutoDestroyManager.Remove(this);

    protected override void OnLateUpdate()
    {
        if (Targets.IsLive(followed))
            Position = followed.DrawnMatrix.Translation + followOffset;
    }
}
