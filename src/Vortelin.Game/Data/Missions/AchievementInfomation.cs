namespace Vortelin.Game;

/// <summary>The definition of an achievement.</summary>
public sealed class AchievementInfomation
{
    public int id;
    public AchievementValueType type;
    public int valueTarget;
    public List<MissionRewardInfo> rewards = [];

    /// <summary>The later tiers of a type set names of their own.</summary>
    public string nameTerm
    {
        get => field ?? TypeTerm;
        set;
    }

    /// <summary>The key of a format that takes the target.</summary>
    public string descriptionTerm => $"{TypeTerm}desc";
    public string myName => Loc.Get(nameTerm);

    /// <summary>It goes by the same name as the text, so that the tiers of a type differ.</summary>
    public Sprite? picture => Sprite.Load(nameTerm.Replace("MissionDesc/", "Icons/Achievements/"));

    private string TypeTerm => $"MissionDesc/{type}";
}
