namespace Vortelin.Game;

/// <summary>The base of every popup. Popups are pooled, so nothing of one opening may be left for the next.</summary>
public abstract class IPopupController : Component, IDespawnListener
{
    /// <summary>Runs once when the popup closes; the manager's callback takes it off the list of open popups.</summary>
    public Action? onClose;

    private readonly BackKeyPlace backKey = new();

    /// <summary>Counts the returns to the pool, by which a handler can tell that its opening has ended.</summary>
    protected int Opening { get; private set; }

    /// <summary>How dark the popup makes the screen behind it.</summary>
    protected virtual float Shade => 0;

    public virtual void Close() { }

    /// <summary>Goes back to the pool without running any callback. A second call does nothing.</summary>
    public virtual void SelfDestruction() => Pool.Release(Node);

    public virtual void OnDespawned()
    {
        Opening++;
        onClose = null;
        RemoveBackKey();
    }

    /// <summary>Gives this popup a back-key entry of its own, which goes when the popup does.</summary>
    protected void RegisterBackKey(string identifier, Action action) =>
        backKey.Take(identifier, action, CanvasOrder.Popups);

    protected void RemoveBackKey() => backKey.Leave();

    /// <summary>Waits until this opening has ended, even if the same object is opened again at once.</summary>
    protected Wait UntilClosed()
    {
        var opening = Opening;
        return Wait.Until(() => opening != Opening);
    }

    /// <summary>Runs the closing callback and goes back to the pool.</summary>
    protected void CloseNow() => RunThen(Take(ref onClose), SelfDestruction);

    /// <summary>Closes on the player's press; the next popup may follow at once.</summary>
    protected void CloseOnPress()
    {
        if (Shade > 0)
            PopupManager.Instance.LetShadeLinger(Shade);
        CloseNow();
    }

    /// <summary>
    /// Runs a caller's callback and then the popup's next step, unless the callback closed the popup:
    /// by then the same object may be showing something else.
    /// </summary>
    protected void RunThen(Action? callback, Action next)
    {
        var opening = Opening;
        callback?.Invoke();
        if (opening == Opening)
            next();
    }

    /// <summary>Empties a callback's slot and hands over what it held.</summary>
    protected static Action? Take(ref Action? slot) => Interlocked.Exchange(ref slot, null);

    /// <summary>An empty label stands for the usual one; a missing label stays blank.</summary>
    protected static string LabelOr(string? label, string usual) => label == "" ? usual : label ?? "";
}
