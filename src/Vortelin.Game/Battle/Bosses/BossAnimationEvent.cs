namespace Vortelin.Game;

/// <summary>Lets a boss's script wait for the moments of its clips, which set <see cref="state"/>.</summary>
public sealed class BossAnimationEvent : Component
{
    public enum AnimationState
    {
        None = 0,
        Shoot = 1,
        Complete = 2,
    }

    /// <summary>Waiting doesn't reset it: a state left by an earlier clip ends the next wait for it at once.</summary>
    public AnimationState state { get; set; }

    public void ResetState() => state = AnimationState.None;

    public bool IsActivated() => state == AnimationState.Shoot;

    public bool IsCompleted() => state == AnimationState.Complete;

    public Wait WaitUntilActivate() => Wait.Until(IsActivated);

    public Wait WaitUntilComplete() => Wait.Until(IsCompleted);
}
