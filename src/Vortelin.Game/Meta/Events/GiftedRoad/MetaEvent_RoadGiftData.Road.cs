namespace Vortelin.Game;

public partial class MetaEvent_RoadGiftData
{
    public int SeasonIndex => Math.Max(0, Math.Min(SeasonNum, PathConfig.Count - 1));

    /// <summary>The layout of the current road.</summary>
    public List<EventRoadGiftPathItem> CurrentSeasonPathConfig => PathConfig[SeasonIndex];

    /// <summary>The current layout by node number. Nothing in the game uses it at present.</summary>
    public Dictionary<int, EventRoadGiftPathItem> DictSeasonPathConfig =>
        CurrentSeasonPathConfig.ToDictionary(item => item.node);

    /// <summary>
    /// Whether <see cref="IncreaseSeason"/> would give a new road, so that nobody pays for one that won't come.
    /// </summary>
    public bool CanStartNewRoad => countMaxRefreshDaily >= 1 && (SeasonLoop <= 0 || SeasonNum < SeasonLoop);

    public bool IsPurchasedAll() => Data.Count > 0 && Data.TrueForAll(node => node.Status == STATUS.PURCHASED);

    /// <summary>Spends one of today's new roads; false when no road was built. The caller saves.</summary>
    public bool IncreaseSeason()
    {
        if (countMaxRefreshDaily < 1)
        {
            Log.Error("out of reset today!");
            return false;
        }

        var buildsRoad = CanStartNewRoad;
        SeasonNum++;
        countFreeRefreshDaily = Math.Max(0, countFreeRefreshDaily - 1);
        countMaxRefreshDaily--;
        if (!buildsRoad)
            return false;

        RefreshNewSeason();
        ApplicationManager.instance.LogEvent("event_complete", new() { ["event_id"] = "fortune_tree" });
        return true;
    }

    /// <summary>Draws the current layout anew, with only its first node open.</summary>
    public void RefreshNewSeason()
    {
        Data.Clear();
        MatchRoadToLayout();
    }

    /// <summary>The main nodes that cost tokens, from the bottom up.</summary>
    public List<NodeLevel> GetNodeLevels() =>
        Data.Where(node => node.IsMainNode && node.Price?.currency == PriceInfo.Currency.fortuneToken)
            .OrderBy(node => node.Node)
            .Select(node => new NodeLevel(node.Node, node.Price?.price ?? 0))
            .ToList();

    /// <summary>How far the player has climbed; the last two are 0 when no token level lies ahead.</summary>
    public (int ReachedRow, int NextRow, int NextCost) GetNodeLevel()
    {
        var levels = GetNodeLevels();
        if (levels.Count == 0)
            return (0, 0, 0);

        var reached = Data.FindLast(node => node.IsMainNode && node.Status == STATUS.PURCHASED)?.Node ?? 0;
        var next = levels.Find(level => level.Node > reached);
        return (EventRoadGiftTracker.RowOf(reached), EventRoadGiftTracker.RowOf(next?.Node ?? 0), next?.Value ?? 0);
    }

    /// <summary>
    /// Gives each node of the layout a tracker. Progress stays; only nodes of another version are redrawn.
    /// </summary>
    private void MatchRoadToLayout()
    {
        var layout = CurrentSeasonPathConfig;
        if (Data.Count > layout.Count)
            Data.RemoveRange(layout.Count, Data.Count - layout.Count);

        foreach (var (index, item) in layout.Index())
        {
            var version = Math.Max(item.version, PathVersion);
            if (index == Data.Count)
            {
                var node = new EventRoadGiftTracker { Status = index == 0 ? STATUS.AVAILABLE : STATUS.LOCKED };
                node.Draw(item, version);
                Data.Add(node);
            }
            else if (Data[index].Version < version || !Data[index].Item.TrueForAll(RewardRules.Knows))
            {
                Data[index].Draw(item, version);
            }
        }
    }
}

/// <summary>A main node of the road and its price in tokens.</summary>
public record NodeLevel(int Node, int Value);
