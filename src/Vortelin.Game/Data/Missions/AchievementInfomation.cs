namespace Vortelin.Game;

/// <summary>The definition of an achievement.</summary>
public sealed class AchievementInfomation
{
    public int id;
    public AchievementValueType type;
    public int valueTarget;
    public List<MissionRewardInfo> rewards = [];

    public string nameTerm => $"MissionDesc/{type}";

    /// <summary>The key of a format that takes the target.</summary>
    public string descriptionTerm => $"{nameTerm}desc";
    public string myName => Loc.Get(nameTerm);
}
