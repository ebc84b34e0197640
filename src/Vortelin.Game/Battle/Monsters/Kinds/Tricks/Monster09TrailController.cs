namespace Vortelin.Game;

/// <summary>A trail or fog that follows a point of a monster, and fades where it is when the monster is gone.</summary>
public sealed class Monster09TrailController : Component, IContactEnter
{
    public enum State
    {
        Following = 0,
        Dying = 1,
        Died = 2,
    }

    public required ParticleEmitter ps;
    public Node? followedTarget;
    public State currentState;

    private double deathMoment;

    private float dyingTime => ps.StartLifetime.Max;

    public void StartEmission() => ps.IsEmitting = true;

    public void StopEmission() => ps.IsEmitting = false;

    /// <summary>Switches it off at once; it is kept for the monster's next life.</summary>
    public void destroy()
    {
        currentState = State.Died;
        Node.SetActive(false);
    }

    public void OnContactEnter(Collider other)
    {
        if (currentState == State.Dying && other.Tag == Tags.Skill)
            destroy();
    }

    protected override void OnUpdate()
    {
        if (Targets.IsLive(followedTarget))
        {
            StartEmission();
            (currentState, Position) = (State.Following, followedTarget.Position);
        }
        else if (currentState == State.Following)
        {
            StopEmission();
            (currentState, deathMoment) = (State.Dying, Time.Now + dyingTime);
        }
        else if (Time.Now > deathMoment)
        {
            destroy();
        }
    }
}
