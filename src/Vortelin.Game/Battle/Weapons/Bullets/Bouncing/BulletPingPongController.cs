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

    public override void Install(GunController _gun, Vector2 _des)
    {
        if (isInstalled)
            return;
        base.Install(_gun, _des);
        if (_gun is GunPingPongController gun)
            (maxCountPingPong, radiusFindNextTarget) = (gun.maxCountPingPong, gun.radiusFindNextTarget);
        countPingPong = 0;
        bulletInfo.callbackHitEnemy += SetUpPingPong;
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
