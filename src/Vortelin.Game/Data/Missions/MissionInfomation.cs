namespace Vortelin.Game;

/// <summary>The definition of a mission. Ids below 2000 are main missions, from 2000 daily and from 3000 weekly.</summary>
public sealed partial class MissionInfomation
{
    public const int FirstDailyId = 2000;
    public const int FirstWeeklyId = 3000;

    /// <summary>Stands for every item in <see cref="GetTotalWorth"/>.</summary>
    public const int AnyItem = -1;

    public int id;
    public MissionValueType type;
    public int valueTarget;

    /// <summary>The name of its picture among the mission icons.</summary>
    public string icon = "battle";

    /// <summary>Shown as 0/1 or 1/1, whatever the real target.</summary>
    public bool countAsASingleValue;

    /// <summary>Progress is the best value reported, not the sum.</summary>
    public bool countAsHighScore;
    public List<MissionRewardInfo> rewards = [];

    /// <summary>Targets by player level, in rising order; each row holds until the next.</summary>
    public List<ScaledTargetValueData> scaledData = [];
    public string nameTerm => $"MissionDesc/{type}";

    /// <summary>The key of a format that takes the target.</summary>
    public string descriptionTerm => $"{nameTerm}desc";
    public string myName => Loc.Get(nameTerm);

    public Sprite? missionIcon => Sprite.Load($"Icons/Missions/{icon}");

    public int TargetAtLevel(int playerLevel) =>
        scaledData.FindLast(row => row.level <= playerLevel) is { } row ? (int)row.value : valueTarget;

    /// <summary>How many of an item the rewards hold.</summary>
    public int GetTotalWorth(int ID = AnyItem) =>
        rewards.Where(reward => ID == AnyItem || (int)reward.item == ID).Sum(reward => reward.numberOfRewardItem);
}

/// <summary>A mission's target from a player level on.</summary>
public sealed record ScaledTargetValueData(int level, float value);
