namespace Vortelin.Game;

/// <summary>A snapshot of a rescue game under way. The fields and their order are the save format.</summary>
public class MinigameRescueGameData
{
    /// <summary>One platform of the map.</summary>
    public class RescueNode
    {
        public Vector2Int NodePos;
        public bool isPlayerPath;
        public MinigameRescueNode.RewardBlock rewardData = new();
    }

    public int healthLost;
    public int timePlayed;

    /// <summary>The platform within its line (x) and the line (y, 0 at the start).</summary>
    public Vector2Int currentPlayerPos;

    /// <summary>Revive offers left.</summary>
    public int remainLife;
    public bool isDie;
    public List<WSRewardData> receivedRewards = [];
    public List<RescueNode> cacheNodes = [];

    public bool IsDefeated => isDie;

    public bool IsWin => !isDie && currentPlayerPos.y >= GetMaxY();

    public bool IsGameOver => IsDefeated || IsWin;

    /// <summary>The top line; the smallest integer for an empty snapshot, which therefore counts as over.</summary>
    public int GetMaxY() => cacheNodes.Select(node => node.NodePos.y).DefaultIfEmpty(int.MinValue).Max();

    /// <summary>Takes the snapshot from the live map's platforms, given line by line.</summary>
    public void CacheNodes(IEnumerable<IEnumerable<MinigameRescueNode>> nodeLines, List<Vector2Int> movePath) =>
        cacheNodes = nodeLines
            .SelectMany(line => line)
            .Select(node => new RescueNode
            {
                NodePos = node.NodePos,
                isPlayerPath = movePath.Contains(node.NodePos),
                rewardData = node.visibleReward,
            })
            .ToList();

    /// <summary>The snapshot by line, each line from left to right.</summary>
    public Dictionary<int, List<RescueNode>> GetCacheNodesMap() =>
        cacheNodes
            .GroupBy(node => node.NodePos.y)
            .ToDictionary(line => line.Key, line => line.OrderBy(node => node.NodePos.x).ToList());
}
