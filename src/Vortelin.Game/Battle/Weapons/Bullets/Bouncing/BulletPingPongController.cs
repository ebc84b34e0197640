namespace Vortelin.Game;

/// <summary>Leaps from each enemy that it hits to the nearest other one. It must be able to pierce.</summary>
public sealed class BulletPingPongController : BulletController
{
    private const float LeapRange = 12;

    /// <summary>The enemy hit last, which ignores this bullet.</summary>
    public Node? lastEnemy;

    private int maxCountPingPong;
    private float radiusFindNextTarget;
    private int countPingPong;

    public override void ResetData(bool autoAddManager = false)
    {
        base.ResetData(autoAddManager);
        lastEnemy = null;
    }

    public void SetUpPingPong(Node target)
    {
        if (!bulletInfo.canPenetrated || target == lastEnemy)
            return;
        lastEnemy = target;
        var mayLeap = countPingPong++ < maxCountPingPong;
        if (mayLeap && findTargetController?.FindEnemyInArea(Position, radiusFindNextTarget, [target]) is { } next)
        {
            LeapTo(next);
            return;
        }
        bulletInfo.callbackShowEffectHit?.Invoke(null, Position);
        SelfDestruction();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        bulletInfo.style = IBulletInfo.BulletStyle.pingpong;
    }

    protected override void OnFired(IGunController gun)
    {
        if (gun is GunPingPongController own)
            (maxCountPingPong, radiusFindNextTarget) = (own.maxCountPingPong, own.radiusFindNextTarget);
        countPingPong = 0;
        bulletInfo.callbackHitEnemy += SetUpPingPong;
    }

    private void LeapTo(Node next)
    {
        StopFlight();
        // Its contacts start afresh, in case it touches the next enemy already.
        bulletInfo.mainCollider?.Enabled = false;
        bulletInfo.mainCollider?.Enabled = true;
        Node.Rotation = zAngle = Heading.Towards(Position, next.Position);
        destination = Position + Heading.Ahead(zAngle, LeapRange);
        GlideToDestination(Ease.Default);
    }
}
