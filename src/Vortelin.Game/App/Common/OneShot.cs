namespace Vortelin.Game;

/// <summary>For events that happen only once.</summary>
public static class OneShot
{
    /// <summary>Raises the event and leaves it without listeners.</summary>
    public static void Raise(ref Action? listeners)
    {
        var raised = listeners;
        listeners = null;
        raised?.Invoke();
    }

    /// <inheritdoc cref="Raise(ref Action?)"/>
    public static void Raise<T>(ref Action<T>? listeners, T argument)
    {
        var raised = listeners;
        listeners = null;
        raised?.Invoke(argument);
    }
}
