namespace Vortelin.Game;

/// <summary>How the player signs in; kept as its number in the preference "LoginType".</summary>
public enum LoginType
{
    Guest = 0,
    Facebook = 1,
    GooglePlay = 2,
    GameCenter = 3,
}
