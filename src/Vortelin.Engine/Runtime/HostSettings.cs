namespace Vortelin.Engine;

/// <summary>What the window, the playtest tool or a test hands to the game. Equal settings give equal runs.</summary>
public sealed record HostSettings
{
    /// <summary>Where everything that the game writes goes.</summary>
    public string DataFolder { get; init; } = Path.Combine(Path.GetTempPath(), "vortelin");

    public IClock Clock { get; init; } = new SimulatedClock();

    public int Seed { get; init; } = 1;

    /// <summary>False when nobody sees the game, so that pictures need not be made.</summary>
    public bool HasWindow { get; init; }

    /// <summary>Whether somebody drains the <see cref="Mixer"/>, as every window does.</summary>
    public bool HasSound
    {
        get => field || HasWindow;
        init;
    }

    /// <summary>
    /// Whether the game writes its save every few seconds, as every window does. Without one an hour passes in seconds, and
    /// only the flows that save by themselves are written.
    /// </summary>
    public bool SavesAllTheTime
    {
        get => field || HasWindow;
        init;
    }

    /// <summary>Whether what is no longer used goes back to the system, as in every window. That takes several frames.</summary>
    public bool GivesMemoryBack
    {
        get => field || HasWindow;
        init;
    }

    /// <summary>Whether the developer tools are on offer.</summary>
    public bool IsDeveloper { get; init; }
}
