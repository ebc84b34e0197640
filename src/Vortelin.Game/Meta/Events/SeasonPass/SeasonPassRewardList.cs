namespace Vortelin.Game;

/// <summary>How the draw of a later season's weekly missions is seeded from its start date.</summary>
public enum SeasonPassSeedingMode
{
    Default,
    MultiplyByDDMMYY,
    MultiplyByHHMMSS,
}

/// <summary>The season pass's track as designed, one slot per level.</summary>
public class SeasonPassRewardList : ITableRecord
{
    public List<SeasonPassReward> rewards = [];

    /// <summary>Slots are numbered by their place in the table.</summary>
    public void OnLoaded()
    {
        foreach (var (place, slot) in rewards.Index())
            slot.Index = place + 1;
    }

    /// <summary>
    /// The track of one season: the table itself for the first, and regenerated slot by slot after that.
    /// </summary>
    public List<SeasonPassReward> CreateTrack(int seasonId, int endMonth)
    {
        var track = rewards.ConvertAll(slot => new SeasonPassReward(slot));
        if (seasonId > 1)
            track.ForEach(slot => slot.Regenerate(track, endMonth));
        return track;
    }
}
