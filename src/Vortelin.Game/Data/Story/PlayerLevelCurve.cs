using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Game;

/// <summary>The formulas behind the table of player levels.</summary>
public sealed class PlayerLevelCurve
{
    private const int ExpUnit = 5;

    public int topLevel;
    public required Growth exp;
    public required Growth diamonds;

    /// <summary>Level-ups give these in turn.</summary>
    public required List<StackableItemData> extras;

    /// <summary>The factor on the extras' quantities.</summary>
    public required Growth extrasFactor;

    /// <summary>Stamina is not among the rewards: a level-up refills the bar by itself.</summary>
    public List<LevelInfo> ToTable()
    {
        var steps = topLevel - 1;
        return [.. Enumerable.Range(0, steps).Select(Step)];

        LevelInfo Step(int step)
        {
            var extra = extras[step % extras.Count];
            return new LevelInfo
            {
                expNeededToNextLevel = exp.Rounded(step, steps, ExpUnit),
                rewards =
                [
                    new(ItemID.diamond, diamonds.Rounded(step, steps)),
                    new(extra.infoId, extra.quantity * extrasFactor.Rounded(step, steps)),
                ],
            };
        }
    }
}
