/*
 * Pays out a boss's rewards in items and score. CancelSegment calls DropItemsOnCancel, whose
 * coroutine takes one entry off _dropListSegments after its delay and pays nothing once the queue
 * is empty. DropItem turns an item's range into a number of pickups, for segments and for the
 * extra drops at death alike.
 */
namespace Vortelin.Game;

// What a scripted boss pays out at the end of each segment, and beyond the usual at its death.
public sealed partial class BossBehaviorController
{
    /// <summary>The share by which every payout grows.</summary>
    public float rewardBonusMultiplier;
    public BossSegmentDropData? segmentDropData;

    private Queue<BossSegmentDropData.DropSegment> _dropListSegments = [];

    public void DropItemsOnCancel(float delayForDrop) => Run(DoDropItemsOnCancel(delayForDrop));

    public void DropExtraItemOnDie()
    {
        foreach (var item in segmentDropData?.OnDieExtraDrop?.possibleDrops ?? [])
            DropItem(item, 1);
        // Only the share itself goes in here, 0.5 for a bonus of half, whereas a segment passes
        // its own ratio times 1.5.
        if (rewardBonusMultiplier > 0)
            bossController.DropItemWhenDie(rewardBonusMultiplier);
    }

    public void DropItem(BossSegmentDropData.DropItem item, float multiplier)
    {
        if (item.maxQuantity < item.minQuantity)
            return;
        // With a bonus of 0.5, a draw of 3 gives 4.5, and so 4 items if nothing scales it further.
        // The fraction is cut off only after the last factor.
        var amount = (rewardBonusMultiplier + 1) * Rng.Range(item.minQuantity, item.maxQuantity);
        if (item.scaleToBonusParam)
            amount = bossController.WithDropBonuses(amount * multiplier);
        Battle.itemManager.CreateItems(
            Enumerable.Repeat<ITemplate?>(item.itemPrefab, Maths.FloorToInt(amount)),
            Position,
            bossController.hpLevel,
            item.randomPosX,
            item.randomPosY
        );
    }

    public void AddExtraScore(BossSegmentDropData.DropSegment segment) =>
        bossController.AddScore(Maths.RoundToInt(segment.bonusScoreRatio * bossController.score), showsTotal: true);

    private IEnumerator DoDropItemsOnCancel(float delayForDrop)
    {
        yield return Wait.Seconds(delayForDrop);
        if (!_dropListSegments.TryDequeue(out var segment))
            yield break;

        // For an enemy that isn't a boss, the product counts only above 1: 0.5 times 1.5 is 0.75,
        // which becomes 1, so a low rate doesn't shrink the payout.
        var multiplier = bossController.isBoss
            ? 1
            : Math.Max(1, bossController.itemDropRate * ItemManager.goldDropMultiplier);
        foreach (var item in segment.possibleDrops)
            DropItem(item, multiplier);
        AddExtraScore(segment);
        if (segment.bonusBaseRewardDropRatio > 0)
            bossController.DropItemWhenDie(segment.bonusBaseRewardDropRatio * (rewardBonusMultiplier + 1));
    }
}
