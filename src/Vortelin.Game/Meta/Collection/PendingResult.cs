namespace Vortelin.Game;

/// <summary>Makes a call that answers through a callback. Yield it to wait for the answer.</summary>
public sealed class PendingResult<T> : WaitCondition
    where T : class
{
    private T? answer;

    public PendingResult(Action<Action<T>> call) => call(result => answer = result);

    public T Value => answer ?? throw new InvalidOperationException($"No {typeof(T).Name} has arrived yet.");

    public override bool KeepWaiting => answer == null;
}
