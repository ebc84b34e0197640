namespace Vortelin.Game;

/// <summary>The reward cells under one node: as many as there are rewards, reused from one filling to the next.</summary>
public sealed class RewardCellList(ITemplate<RewardCellController> rewardCellPrefab, Node rewardHolder)
{
    private readonly List<RewardCellController> cells = [];
    private int count;

    /// <summary>The cells in use, in the order of the rewards.</summary>
    public IReadOnlyList<RewardCellController> Shown => cells[..count];

    public void Show(IEnumerable<WSRewardData> rewards)
    {
        count = 0;
        foreach (var reward in rewards)
        {
            if (count == cells.Count)
                cells.Add(rewardCellPrefab.Create(rewardHolder));
            cells[count++].SetData(reward);
        }

        cells.ShowFirst(count);
    }
}
