namespace Vortelin.Game;

/// <summary>The engine's waits by duration. Every routine that yields one counts down on its own.</summary>
public static class Yielders
{
    public static Wait Get(float seconds) => Wait.Seconds(seconds);

    public static Wait GetRealTime(float seconds) => Wait.RealSeconds(seconds);
}
