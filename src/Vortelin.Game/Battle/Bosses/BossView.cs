namespace Vortelin.Game;

/// <summary>A boss's figure. A script plays a clip through it and waits until that clip reports its finish.</summary>
public abstract class BossView : Component
{
    public required Animator animator;

    private readonly HashSet<string> awaited = [];

    public bool IsFlip() => Node.Scale.X < 0;

    public void SetFlip(bool isFlip) => Node.Scale = Node.Scale.SetX(isFlip ? -1 : 1);

    /// <summary>For the last event of a trigger's clip.</summary>
    public Action Finishing(string trigger) => () => Finish(trigger);

    protected void Finish(string trigger) => awaited.Remove(trigger);

    protected IEnumerator Play(string trigger)
    {
        awaited.Add(trigger);
        animator.SetTrigger(trigger);
        while (awaited.Contains(trigger))
            yield return null;
    }

    /// <summary>A boss may die while it is mirrored.</summary>
    protected override void OnEnable() => SetFlip(false);
}
