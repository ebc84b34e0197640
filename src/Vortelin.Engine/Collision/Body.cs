namespace Vortelin.Engine;

/// <summary>
/// Makes the colliders on and below its node look for contacts: two colliders meet only when at least one has a
/// body. It also moves the node at every physics step, if given a velocity or gravity.
/// </summary>
public sealed class Body : Component
{
    public Vector2 Velocity { get; set; }

    /// <summary>Degrees a second, counter-clockwise.</summary>
    public float AngularVelocity { get; set; }

    /// <summary>The share of <see cref="Physics.Gravity"/> that pulls it.</summary>
    public float GravityScale { get; set; }

    /// <summary>How quickly the velocity dies away, per second.</summary>
    public float Drag { get; set; }

    /// <summary>At rest until it is woken or given a velocity. Its contacts go on.</summary>
    public bool IsAsleep { get; private set; }

    public void Sleep() => (IsAsleep, Velocity, AngularVelocity) = (true, Vector2.Zero, 0);

    public void WakeUp() => IsAsleep = false;

    protected override void OnEnable()
    {
        IsAsleep = false;
        AdoptColliders(Node);
    }

    protected override void OnDisable() => (Velocity, AngularVelocity) = (Vector2.Zero, 0);

    protected override void OnPhysicsStep()
    {
        IsAsleep &= Velocity == Vector2.Zero && AngularVelocity == 0;
        if (IsAsleep)
            return;

        Velocity = (Velocity + Physics.Gravity * (GravityScale * Time.FixedDelta)) / (1 + Drag * Time.FixedDelta);
        if (Velocity != Vector2.Zero)
            Node.Position += Velocity * Time.FixedDelta;
        if (AngularVelocity != 0)
            Node.Rotation += AngularVelocity * Time.FixedDelta;
    }

    /// <summary>Covers a body that is attached after the colliders were enabled.</summary>
    private void AdoptColliders(Node node)
    {
        for (var i = 0; i < node.Components.Count; i++)
        {
            if (node.Components[i] is Collider collider && collider.Body == null)
                collider.Body = this;
        }
        for (var i = 0; i < node.Children.Count; i++)
            AdoptColliders(node.Children[i]);
    }
}
