namespace Vortelin.Game;

// What an enemy leaves behind. A template, a wave or a map may overrule the settings of its kind.
public abstract partial class IEnemyController
{
    protected const int TokensFromBoss = 0;
    protected const int TokensFromMonster = 1;
    protected const int TokensFromChest = 2;

    private float _itemDropRate = -1;
    private List<ItemTypeDrop>? _listItemCanDrop;
    private RandomValue? _numItemCanDrop;
    private (float Rate, List<ItemTypeDrop>? Items, RandomValue? Count) designedDrops = (-1, null, null);

    public float itemDropRate
    {
        get => _itemDropRate < 0 ? Data.itemDropRate : _itemDropRate;
        set => _itemDropRate = value;
    }

    public List<ItemTypeDrop> listItemCanDrop
    {
        get => _listItemCanDrop ?? Data.listItemCanDrop;
        set => _listItemCanDrop = value;
    }

    public RandomValue numItemCanDrop
    {
        get => _numItemCanDrop ?? Data.numItemCanDrop;
        set => _numItemCanDrop = value;
    }

    /// <summary>An authored map's factor on the chance of gold; negative for none.</summary>
    public float DropRateItemStoryLevelNew { get; set; } = -1;

    private float StoryDropFactor =>
        DropRateItemStoryLevelNew < 0
        || (listItemCanDrop.Count > 0 && listItemCanDrop[0].item?.PrototypeNode.Get<ItemHolderController>() == null)
            ? 1
            : DropRateItemStoryLevelNew;

    /// <param name="ratio">The share of the full drop; a boss leaves some at each segment of its health.</param>
    public virtual void DropItemWhenDie(float ratio)
    {
        if (isBoss)
            DropEventLetter();
        else
            DropEventTokens(TokensFromMonster);

        var chance = isBoss ? itemDropRate : StoryDropFactor * itemDropRate * ItemManager.goldDropMultiplier;
        if (!RollDrop(chance))
            return;

        // What a monster's chance has beyond certainty becomes more items.
        var share = (isBoss ? 1 : Math.Max(chance, 1)) * ratio * RollItemCount();
        var count = (int)WithDropBonuses((int)share + (Rng.Value < share % 1 ? 1 : 0));
        if (isBoss && hp <= 0)
            DropEventTokens(TokensFromBoss);

        Battle.itemManager.CreateItems(listItemCanDrop, count, Position, hpLevel);
    }

    /// <summary>A number of items, raised by a live event for a boss, or by the mount's luck for a monster.</summary>
    public float WithDropBonuses(float count)
    {
        if (isBoss)
            return count + BossEventBonus(count);
        return typeEnemy != TypeEnemy.Monster_MagicChest && RollDoubleCoins() ? 2 * count : count;
    }

    protected bool RollDrop(float chance) =>
        chance > 0 && Rng.Value <= chance && listItemCanDrop.Count > 0 && numItemCanDrop.max >= numItemCanDrop.min;

    /// <summary>The range's maximum is excluded.</summary>
    protected int RollItemCount() => numItemCanDrop.RandomIntBelowMax();

    protected void DropEventLetter()
    {
        if (Battle.eventManager.haveEventCollectWord)
            Battle.eventManager.wordEventManager?.CreateItemWordEvent(Position, isBoss);
    }

    protected void DropEventTokens(int source) =>
        Battle.CheckAndSpawnEventDropTokens(
            GameSetting.gamePlayMode,
            Position,
            source,
            Battle.waveManager.indexWave,
            isBoss
        );

    private static int BossEventBonus(float count) =>
        Battle.eventManager.myData?.percentNumGoldItemDropBonusFromBoss is float percent and > 0
            ? Maths.CeilToInt(percent * count / 100)
            : 0;

    private static bool RollDoubleCoins() =>
        Battle.Mount?.parameterBonus.percentGetDoubleCoinFromMonster is float percent and > 0
        && Rng.Value <= percent / 100;

    private void RememberDrops() => designedDrops = (_itemDropRate, _listItemCanDrop, _numItemCanDrop);

    private void ResetDrops()
    {
        (_itemDropRate, _listItemCanDrop, _numItemCanDrop) = designedDrops;
        DropRateItemStoryLevelNew = -1;
    }
}
