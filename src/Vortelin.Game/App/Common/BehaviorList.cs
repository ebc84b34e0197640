/*
 * Runs several routines under one handle by wrapping each in a child Behavior and passing starts
 * and stops on to the children. The list has no routine of its own, so its state only records what
 * was requested, while KeepWaiting asks the children.
 */
namespace Vortelin.Game;

/// <summary>Routines that start together. Yield it to wait until the last has ended.</summary>
public class BehaviorList : Behavior
{
    private readonly List<Behavior> listBehavior = [];

    public BehaviorList(params IEnumerator[] arrayRoutine)
    {
        state = BehaviorState.Initialized;
        Array.ForEach(arrayRoutine, Add);
    }

    public BehaviorList(Component newStarter, params IEnumerator[] arrayRoutine)
        : this(arrayRoutine) => StartRoutine(newStarter);

    public override bool KeepWaiting => listBehavior.Exists(static child => child.isActive);

    public void Add(IEnumerator routine) => listBehavior.Add(new Behavior(routine));

    public sealed override Behavior StartRoutine(Component newStarter)
    {
        if (state != BehaviorState.Initialized)
            return this;
        state = BehaviorState.Running;
        // Indexed because a child runs to its first wait inside this call and may add another,
        // which would break a foreach.
        for (var i = 0; i < listBehavior.Count; i++)
            listBehavior[i].StartRoutine(newStarter);
        return this;
    }

    public override void Stop()
    {
        state = BehaviorState.Stopped;
        for (var i = 0; i < listBehavior.Count; i++)
            listBehavior[i].Stop();
    }

    public override void ResetData()
    {
        base.ResetData();
        listBehavior.Clear();
    }
}
