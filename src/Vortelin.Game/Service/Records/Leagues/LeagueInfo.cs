namespace Vortelin.Game;

/// <summary>The tiers and prizes of both leagues.</summary>
public class LeagueInfo
{
    public LeagueDailyPrizeInfo dailyPrizeInfo = new();
    public LeagueSeasonPrizesInfo seasonPrizeInfo = new();
    public SeasonV2PrizeInfos seasonV2PrizeInfos = new();
}

/// <summary>The daily prizes of the trophy league, by tier.</summary>
public class LeagueDailyPrizeInfo
{
    public List<LeagueDailyInfo> leagues = [];
}

/// <summary>The daily prizes of one tier, by rank.</summary>
public class LeagueDailyInfo
{
    public League currentLeague;
    public List<LeagueDailyPrizeitem> prizes = [];
}

/// <summary>The daily prize of one rank.</summary>
public class LeagueDailyPrizeitem
{
    public int rank;
    public List<StackableItemData> rewards = [];
}

/// <summary>The tiers of the trophy league, lowest first.</summary>
public class LeagueSeasonPrizesInfo
{
    public string seasonName = "";
    public List<LeagueSeasonPrizeItem> prizes = [];
}

/// <summary>The tiers of the weekly league, lowest first.</summary>
public class SeasonV2PrizeInfos
{
    public List<SeasonV2PrizeItem> prizes = [];
}

/// <summary>The name, badge and season prize of a tier.</summary>
public abstract class LeagueTierInfo
{
    public string nameTerm = "";
    public List<WSRewardData> rewards = [];
    public string iconPath = "";

    public string myName => Loc.Get(nameTerm);
    public Sprite? icon => Sprite.Load(iconPath);
}

/// <summary>A tier of the trophy league.</summary>
public class LeagueSeasonPrizeItem : LeagueTierInfo
{
    public League id;
    public int minTrophy;
}

/// <summary>A tier of the weekly league.</summary>
public class SeasonV2PrizeItem : LeagueTierInfo
{
    public LeagueV2 id;
    public int minScore;
}
