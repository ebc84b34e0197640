/*
 * Gives two kinds of chest their type and their own rules on top of ChestMonster. The chest of
 * ordinary waves chooses its drop list by game mode, can refuse prizes and adds event tokens,
 * while the chest of authored maps only logs its hit points.
 */
namespace Vortelin.Game;

/// <summary>The chest of ordinary waves.</summary>
public class MagicChestController : ChestMonster
{
    /// <summary>It keeps its template's drop list, and never holds an egg or a reward chest.</summary>
    public bool isPriority;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_MagicChest;
    protected override bool HoldsEgg => !isPriority && base.HoldsEgg;

    protected override List<ItemTypeDrop>? DropsOfMap
    {
        get
        {
            // Null makes OnCreate keep the template's list, so isPriority has to be set before
            // that runs.
            if (isPriority)
                return null;
            if (Battle.currentGamePlayInfo is not BossRaidModeInfo raid)
                return base.DropsOfMap;
            var stage = raid.listStageInfo.ElementAtOrDefault(BossRaidStorage.Instance.Data.CurrentStageIndex);
            return stage?.ListPowerUpCanDropFromMagicChest;
        }
    }

    protected override bool TryDropAdditionalReward()
    {
        // The base call has to come last, because it already drops the prize when one is due.
        if (isPriority || !RewardAdHelper.CheckLimitAdsRewardValid() || !base.TryDropAdditionalReward())
            return false;
        return Waves.FirstHasAdditionalReward = true;
    }

    protected override void DropOrdinaryLoot()
    {
        base.DropOrdinaryLoot();
        // Belongs to ordinary loot alone: a chest that gives an egg, a reward or a tutorial drop
        // doesn't get here.
        DropEventTokens(TokensFromChest);
    }
}

/// <summary>The chest of authored maps.</summary>
public sealed class MagicChestNew_Controller : ChestMonster
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_MagicChest_New;

    public override void TakeDamage(IBulletInfo? bulletInfo, float hpLost)
    {
        base.TakeDamage(bulletInfo, hpLost);
        SLog.Log($"{Node.Name} | HP: {hp}");
    }
}
