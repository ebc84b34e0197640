namespace Vortelin.Engine;

/// <summary>The way to the system's clipboard, which only a window can reach.</summary>
public static class Clipboard
{
    /// <summary>The host listens to this. Listeners outlive a game, so they must unsubscribe.</summary>
    public static event Action<string>? Copied;

    public static void Copy(string text) => Copied?.Invoke(text);
}
