namespace Vortelin.Engine;

/// <summary>The meeting of two solid colliders, as one of them sees it.</summary>
/// <param name="Point">The place on the other that is closest to one's own middle, in the world.</param>
public readonly record struct Collision(Collider Other, Vector2 Point)
{
    internal static Collision Between(Collider own, Collider other) =>
        new(other, other.MeasureShape().Nearest(own.MeasureShape().Center));
}

/// <summary>A component that is told when a solid collider of its node, or of its body's, runs into another.</summary>
public interface ICollisionEnter
{
    void OnCollisionEnter(Collision collision);
}

/// <summary>A component that is told when a collider starts to touch one of its node's, or of its body's.</summary>
public interface IContactEnter
{
    void OnContactEnter(Collider other);
}

/// <summary>A component that is told at every further physics step of a contact.</summary>
public interface IContactStay
{
    void OnContactStay(Collider other);
}

/// <summary>
/// A component that is told when a contact is over. For a collider that was disabled or destroyed that is at the
/// next physics step, so a listener may switch off what it touches while walking its own list of them.
/// </summary>
public interface IContactExit
{
    void OnContactExit(Collider other);
}
