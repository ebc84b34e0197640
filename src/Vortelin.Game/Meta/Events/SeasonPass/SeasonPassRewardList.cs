namespace Vortelin.Game;

/// <summary>How the draw of a later season's weekly missions is seeded from its start date.</summary>
public enum SeasonPassSeedingMode
{
    Default,
    MultiplyByDDMMYY,
    MultiplyByHHMMSS,
}

/// <summary>The season pass's track as designed, one slot per level.</summary>
public class SeasonPassRewardList
{
    public List<SeasonPassReward> rewards = [];

    /// <summary>The track of one season: the table itself for the first, and regenerated slot by slot after that.</summary>
    public List<SeasonPassReward> CreateTrack(int seasonId, int endMonth)
    {
        var track = rewards.ConvertAll(slot => new SeasonPassReward(slot));
        if (seasonId > 1)
            track.ForEach(slot => slot.Regenerate(track, endMonth));
        return track;
    }
}
