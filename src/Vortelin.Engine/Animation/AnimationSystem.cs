namespace Vortelin.Engine;

/// <summary>Steps the enabled animators once a frame, after the routines and tweens.</summary>
internal sealed class AnimationSystem : LoopSystem
{
    private readonly List<Animator> animators = [];

    protected internal override SystemOrder Order => SystemOrder.Animators;

    public void Add(Animator animator)
    {
        if (!animator.IsListed)
            animators.Add(animator);
        animator.IsListed = true;
    }

    protected internal override void OnUpdate()
    {
        // Those that an event enables join this pass, so that they are never drawn without a pose.
        for (var i = 0; i < animators.Count; i++)
        {
            if (animators[i].IsActiveAndEnabled)
                Log.Guard(static animator => animator.Step(), animators[i]);
        }
        animators.RemoveAll(static animator => !(animator.IsListed = animator.IsActiveAndEnabled));
    }
}
