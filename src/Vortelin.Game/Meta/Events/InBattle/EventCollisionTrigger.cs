namespace Vortelin.Game;

/// <summary>Passes its node's contacts on to whatever its template has bound.</summary>
public class EventCollisionTrigger : Component, IContactEnter, IContactExit, ICollisionEnter, IParticleHit
{
    public event Action<Collision>? myCollisionEvent;
    public event Action<Collider>? myTriggerEnterEvent;
    public event Action<Collider>? myTriggerExitEvent;

    /// <summary>Receives this node and the node whose particle hit it.</summary>
    public event Action<Node, Node>? myParticleCollisionEvent;

    public void OnCollisionEnter(Collision collision) => myCollisionEvent?.Invoke(collision);

    public void OnContactEnter(Collider other) => myTriggerEnterEvent?.Invoke(other);

    public void OnContactExit(Collider other) => myTriggerExitEvent?.Invoke(other);

    public void OnParticleHit(ParticleEmitter emitter, Vector2 point) =>
        myParticleCollisionEvent?.Invoke(Node, emitter.Node);
}
