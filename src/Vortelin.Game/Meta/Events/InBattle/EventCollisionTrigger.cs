namespace Vortelin.Game;

/// <summary>Passes the contacts that its node makes on to whatever its template has bound.</summary>
public class EventCollisionTrigger : Component, IContactEnter
{
    public event Action<Collider>? myTriggerEnterEvent;

    public void OnContactEnter(Collider other) => myTriggerEnterEvent?.Invoke(other);
}
