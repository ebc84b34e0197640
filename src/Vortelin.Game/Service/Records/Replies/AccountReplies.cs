namespace Vortelin.Game;

/// <summary>Whether this version may play, and the addresses to use.</summary>
public class WSCheckVersionResponse : WSBaseDataResponse
{
    public string? tf;

    /// <summary>Anything but 0 selects the short time-outs.</summary>
    public int connectTimeOutConfig;

    /// <summary>The page that offers the update.</summary>
    public string? link { get; set; }
    public bool forceUpdate { get; set; }
    public string? api { get; set; }
    public string? chatSocket { get; set; }
    public string? server { get; set; }
}

/// <summary>The session that a sign-in opened.</summary>
public class WSLoginResponse : WSBaseDataResponse
{
    public string? tf;
    public bool isLeagueDisabled;
    public string? accessToken;
    public string? guestToken;

    /// <summary>In hours.</summary>
    public float timezoneOffset;
    public PlayerData? playerData;
}

/// <summary>Confirms the first choice of name and mount.</summary>
public class WSSelectNameResponse : WSBaseDataResponse
{
    public string? accessToken;
}

/// <summary>Confirms a change of name, with the diamonds left after it.</summary>
public class WSChangeNameResponse : WSBaseDataResponse
{
    public string? accessToken;
    public int diamond;
}
