namespace Vortelin.Engine;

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
