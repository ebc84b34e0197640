namespace Vortelin.Game;

/// <summary>Waits until all the routines that it was given have ended.</summary>
public sealed class WaitForCoroutines : WaitCondition
{
    private readonly List<Routine> listCoroutine = [];

    public override bool KeepWaiting => listCoroutine.Exists(routine => routine.IsRunning);

    public void Add(Routine newCoroutine) => listCoroutine.Add(newCoroutine);
}
