namespace Vortelin.Game;

/// <summary>One season of the gifted road's calendar; the field names are its JSON keys.</summary>
public class FortuneTreeSeasonConfig
{
    public int Season;
    public int TreeID;
    public string timeStart = "";
    public string timeEnd = "";

    /// <summary>The text key of the season's title; may be empty.</summary>
    public string AliasTitle = "";

    /// <summary>The text key of the season's description; may be empty.</summary>
    public string AliasDesc = "";

    public DateTime TimeStart => EventTime.Parse(timeStart).Date;

    /// <summary>The first day that no longer belongs to the season.</summary>
    public DateTime TimeEnd => EventTime.Parse(timeEnd).Date;
}
