namespace Vortelin.Game;

/// <summary>Where the bar of currencies goes while a screen is up.</summary>
public enum TopBarPlace
{
    Below,
    Above,
    Unchanged,
}

/// <summary>How the hub treats a screen.</summary>
/// <param name="CoversHub">The tabs behind it are told that they have disappeared.</param>
/// <param name="PlaysOnce">It is not opened again when a screen over it closes.</param>
public sealed record ScreenRule(bool CoversHub, TopBarPlace TopBar, bool PlaysOnce = false)
{
    /// <summary>A dialog over whatever is open. This is the rule of a screen that names none.</summary>
    public static readonly ScreenRule Popup = new(CoversHub: false, TopBarPlace.Below);

    /// <summary>A whole screen with a header of its own.</summary>
    public static readonly ScreenRule Cover = new(CoversHub: true, TopBarPlace.Below);

    /// <summary>A whole screen under the bar of currencies.</summary>
    public static readonly ScreenRule Page = new(CoversHub: true, TopBarPlace.Above);

    /// <summary>An offer that leaves the bar of currencies where it is.</summary>
    public static readonly ScreenRule Offer = new(CoversHub: false, TopBarPlace.Unchanged);

    /// <summary>Something that is shown once, such as a result.</summary>
    public static readonly ScreenRule Moment = new(CoversHub: false, TopBarPlace.Below, PlaysOnce: true);
}
