namespace Vortelin.Engine;

/// <summary>The system's clipboard while there is a window, and otherwise one of the game's own.</summary>
public static class Clipboard
{
    private static string ownText = "";
    private static Func<string>? readSystem;
    private static Action<string>? writeSystem;

    static Clipboard() => GameLoop.ResetOnShutdown(() => ownText = "");

    public static string Text
    {
        get => readSystem?.Invoke() ?? ownText;
        set
        {
            ownText = value;
            writeSystem?.Invoke(value);
        }
    }

    /// <summary>For the host; nulls disconnect it again.</summary>
    public static void UseSystem(Func<string>? read, Action<string>? write) =>
        (readSystem, writeSystem) = (read, write);
}
