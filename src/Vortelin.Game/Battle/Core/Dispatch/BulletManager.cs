namespace Vortelin.Game;

/// <summary>Finds what the bullets without a body touch, and tells them at every physics step for as long as it lasts.</summary>
public sealed class BulletManager : Dispatcher<BulletManager, BulletController>
{
    public const int MAX_COLLISION_CHECKS = 3;

    private readonly Collider[] hitResults = new Collider[MAX_COLLISION_CHECKS];

    protected override void OnPhysicsStep() => StepAll();

    protected override void Step(BulletController bullet)
    {
        if (!bullet.Node.IsActive || bullet.bulletInfo?.mainCollider is not { IsActiveAndEnabled: true } collider)
            return;

        // Only layers that the bullet meets: in a dense volley its neighbours would otherwise use up the few slots.
        var box = collider.Bounds;
        var count = Physics.OverlapBox(box.Center, box.Size, 0, hitResults, Physics.CollisionMask(collider.Layer));
        for (var i = 0; i < count && bullet.Node.IsActive; i++)
            bullet.OnEventTriggerEnter2D(hitResults[i]);
    }
}
