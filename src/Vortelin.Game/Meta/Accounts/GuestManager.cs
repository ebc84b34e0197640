namespace Vortelin.Game;

/// <summary>The login token of a player without an account.</summary>
public static class GuestManager
{
    /// <summary>The kind of a guest's sign-in, and also the token that a guest starts with.</summary>
    public const string GuestKind = "guest";

    private const string TokenKey = "AccessTokenPlayAsGuest";

    public static string accessToken
    {
        get => Preferences.GetText(TokenKey, GuestKind);
        set => Preferences.SetText(TokenKey, value);
    }
}
