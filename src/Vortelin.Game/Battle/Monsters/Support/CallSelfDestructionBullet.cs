namespace Vortelin.Game;

/// <summary>Ends a bullet a fixed time after it appears.</summary>
public sealed class CallSelfDestructionBullet : Component
{
    public required BulletController bullet;
    public float timeDelay;

    public void CallSelfDestruction() => bullet.SelfDestruction();

    protected override void OnEnable() => After(timeDelay, CallSelfDestruction);
}
