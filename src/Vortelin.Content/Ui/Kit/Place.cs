namespace Vortelin.Content;

/// <summary>
/// Where in the sky a page lies. Each place has a drawing in the sheets of "Places": its sky, the page before it, and what
/// floats to the left and to the right of a wide window's screen.
/// </summary>
public enum Place
{
    Evening,
    Shop,
    Arena,
    Missions,
    Treasure,
    Raid,
    Tower,
    League,
    Portal,
    Meadow,
    Post,
    Workshop,
}
