/*
 * Reacts to the kill callback: it checks the drop settings and the victim, draws against the rate,
 * then has itemManager create the items at the bullet's position.
 */
namespace Vortelin.Game;

/// <summary>Its kills can knock items out of monsters.</summary>
public sealed class BulletCreateItemController : BulletController
{
    /// <summary>From 0 to 1.</summary>
    public float itemDropRate;
    public List<ItemTypeDrop> listItemCanDrop = [];
    public RandomValue numItemCanDrop = new(1, 1);

    private bool HasDrops =>
        itemDropRate > 0
        && listItemCanDrop.Count > 0
        && numItemCanDrop.min > 0
        && numItemCanDrop.min <= numItemCanDrop.max;

    public override void ShootRayCallbackKill(IEnemyController enemy)
    {
        // Bosses and enemies with hp left drop nothing; at a rate of 0.25, a draw of 0.3 fails.
        if (!HasDrops || enemy.isBoss || enemy.hp > 0 || Rng.Value > itemDropRate)
            return;
        var battle = GamePlayManager.instance;
        var count = numItemCanDrop.RandomInt();
        battle.itemManager.CreateItems(listItemCanDrop, count, Position, 1);
        // Only a non-partner Pet_31 adds the drawn count to this tally.
        if (bulletInfo.whoShot == null)
            SLog.LogError("BUG: who shot is null");
        else if (bulletInfo.whoShot is IPetController { isPartner: false, petDetail.petType: IPetInfo.PetType.Pet_31 })
            battle.collectionInfo.coinTealGoldCount += count;
    }
}
