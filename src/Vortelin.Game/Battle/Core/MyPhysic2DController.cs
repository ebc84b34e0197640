namespace Vortelin.Game;

/// <summary>The little physics of a dropped item: it falls, and bounces off the sides of the view.</summary>
public sealed class MyPhysic2DController : Component, IUpdateItem, ISpawnListener, IDespawnListener
{
    private const float LeastMass = 0.001f;

    public required MyCollider2D myCollider;
    public required Node myTransform;
    public float mass = 1;
    public float gravity = 1;
    public float bounceFactor = 0.9f;
    public float forceMultiplier = 1;

    /// <summary>The velocity given at every spawn.</summary>
    public Vector2 baseVelocity;

    /// <summary>Multiplies the motion; a Y of 0 also switches gravity off.</summary>
    public Vector2 physicScale = Vector2.One;
    public Vector2 veclocity;
    public bool needUpdate;

    private float xLimLeft;
    private float xLimRight;

    /// <summary>The boxes that can collect or attract the item.</summary>
    public List<MyCollider2D> colliderNeedToCheck { get; set; } = [];

    public void OnSpawned()
    {
        colliderNeedToCheck.Clear();
        (veclocity, physicScale, needUpdate) = (baseVelocity, Vector2.One, true);
        xLimRight = (Constant.SizeOfCamera().X - myCollider.rect.Width) / 2;
        xLimLeft = -xLimRight;
    }

    public void OnDespawned() => needUpdate = false;

    /// <summary>Replaces the velocity.</summary>
    public void AddForce(Vector2 _veclocity) => veclocity = _veclocity * forceMultiplier;

    /// <summary>Nothing in the game uses it at present.</summary>
    public void ResetVeclocity() => veclocity = baseVelocity;

    /// <summary>Also holds the item at its height. Nothing in the game uses it at present.</summary>
    public void DisableGravity() => physicScale.Y = 0;

    public void EnableGravity() => physicScale.Y = 1;

    public void updateManual(float deltaTime)
    {
        if (!needUpdate)
            return;
        if (physicScale.Y != 0 && gravity > 0)
            veclocity.Y -= gravity * Math.Max(mass, LeastMass) * deltaTime;

        var next = myTransform.Position + veclocity * physicScale * deltaTime;
        var box = myCollider.rect;
        var left = xLimLeft + box.Width / 2 - box.X;
        var right = xLimRight - box.Width / 2 - box.X;
        if (veclocity.X < 0 && next.X < left || veclocity.X > 0 && next.X > right)
        {
            next.X = veclocity.X < 0 ? left : right;
            veclocity.X *= -bounceFactor;
        }
        myTransform.Position = next;
    }

    protected override void OnEnable() => UpdateManager.Instance?.Add(this);

    protected override void OnDisable() => UpdateManager.Instance?.Remove(this);
}
