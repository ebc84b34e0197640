namespace Vortelin.Game;

/// <summary>The name and prizes of the running season of the trophy league.</summary>
public class WSLeagueSeasonPrizeResponse : WSBaseDataResponse
{
    public List<WSNameInfo>? names;
    public List<WSLeagueSeasonPrizeItem>? prizeBoard;
}

/// <summary>A name in the language whose code is <see cref="hl"/>.</summary>
public class WSNameInfo
{
    public string? hl;
    public string? content;
}

/// <summary>The season prize of one tier.</summary>
public class WSLeagueSeasonPrizeItem
{
    public League id;
    public List<WSRewardData>? rewards;
    public int? minTrophy;
}
