namespace Vortelin.Game;

/// <summary>A component of which one exists at a time. The first registers itself; later copies remove their node.</summary>
public abstract class Singleton<T> : Component
    where T : Singleton<T>
{
    private static T? registered;

    static Singleton() => GameLoop.ResetOnShutdown(() => registered = null);

    /// <summary>The one instance, for code that cannot run without it.</summary>
    public static T Instance => Current ?? throw new InvalidOperationException($"There is no {typeof(T).Name}.");

    /// <summary>The one instance, or null before it is created and after it is destroyed.</summary>
    public static T? Current => registered.OrNull();

    /// <summary>Whether a root node outlives its scene. Override with false for an object that belongs to one scene.</summary>
    protected virtual bool IsPersistent => true;

    protected sealed override void OnCreate()
    {
        if (Current != null)
        {
            Node.Destroy();
            return;
        }
        registered = (T)this;
        if (IsPersistent && Node.IsTopLevel)
            Node.MakePersistent();
        OnRegistered();
    }

    /// <summary>The creation hook, which runs only for the copy that stays.</summary>
    protected virtual void OnRegistered() { }
}
