namespace Vortelin.Content;

/// <summary>Where in the sky a page lies: the drawing of that name in "Places/Pages".</summary>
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
