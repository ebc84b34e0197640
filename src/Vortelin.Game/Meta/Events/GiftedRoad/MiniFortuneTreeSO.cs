using System.Text.Json;

namespace Vortelin.Game;

/// <summary>The gifted road's calendar of seasons.</summary>
public class MiniFortuneTreeSO
{
    public List<FortuneTreeSeasonConfig> SeasonConfigs = [];

    /// <summary>The seasons by number; of a repeated number the first counts.</summary>
    public Dictionary<int, FortuneTreeSeasonConfig> DictSeasonConfig =>
        SeasonConfigs.DistinctBy(config => config.Season).ToDictionary(config => config.Season);

    public FortuneTreeSeasonConfig? GetSeasonConfigIn(DateTime day) =>
        SeasonConfigs.Find(config => config.TimeStart <= day && day < config.TimeEnd);

    /// <summary>The road JSON of a season's tree; nothing for an unknown season or tree.</summary>
    public string? GetSeasonTreeConfig(int season) =>
        DictSeasonConfig.TryGetValue(season, out var config)
            ? GameInformation.instance.FortuneTreeEventData.GetTreeDataByID(config.TreeID)?.TreeData
            : null;

    /// <summary>Replaces the calendar, unless the JSON is malformed.</summary>
    public void MergeWithRemote(string json)
    {
        try
        {
            // Comparing the dates parses them, so a bad one is found here.
            SeasonConfigs =
            [
                .. ServiceJson
                    .Read<List<FortuneTreeSeasonConfig?>>(json)
                    .OfType<FortuneTreeSeasonConfig>()
                    .Where(season => season.TimeStart < season.TimeEnd),
            ];
        }
        catch (Exception error) when (error is JsonException or FormatException)
        {
            Log.Error($"The gifted road's calendar can't be read: {error.Message}");
        }
    }
}
