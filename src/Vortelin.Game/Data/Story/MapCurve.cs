using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Game;

/// <summary>How a run of maps grows in difficulty, length and pay from its first map to its last.</summary>
public sealed class MapCurve
{
    private const int GoldUnit = 50;

    // At a map's first wave.
    public required Growth hpLevel;
    public required Growth attackLevel;
    public required Growth density;

    /// <summary>A factor on the two levels of single steps, whose monsters or boss are harder than their neighbours'.</summary>
    public Dictionary<int, float> easing = [];

    /// <summary>The factor that levels and density approach over a map's waves.</summary>
    public float climb = 1;

    /// <summary>How quickly they approach it.</summary>
    public float k;

    /// <summary>For the stages that do not give their own number of waves.</summary>
    public required Growth waves;
    public Growth? gold;
    public Growth? exp;

    /// <summary>What magic chests drop on the maps that have no list of their own.</summary>
    public List<ItemTypeDrop> chestDrops = [];

    /// <summary>The same from a step on, when a level-up adds little and a weapon much.</summary>
    public List<ItemTypeDrop> lateChestDrops = [];
    public int lateFrom = int.MaxValue;

    /// <summary>Completes a map that is one of <paramref name="count"/> steps along the run.</summary>
    public void Apply(MapInfo map, int step, int count, string setting)
    {
        SetGenerators(map.mapDetail, step, count);
        if (map.mapDetail.listPowerUpCanDropFromMagicChest.Count == 0)
            map.mapDetail.listPowerUpCanDropFromMagicChest = step < lateFrom ? chestDrops : lateChestDrops;

        var stages = map.mapDetail.listStagesInfo;
        if (stages.Count == 0)
            stages.Add(new LimitedStageInfo());
        foreach (var stage in stages)
        {
            if (stage.numWaveToFightBoss == 0)
                stage.numWaveToFightBoss = waves.Rounded(step, count);
            if (stage.pathBgs.Count == 0)
                stage.pathBgs = [$"Prefabs/Gameplay/Backgrounds/{setting}"];
        }

        if (gold != null)
            map.rewards = [new(ItemID.gold, gold.Rounded(step, count, GoldUnit)), .. map.rewards];
        if (exp != null)
            map.rewards = [.. map.rewards, new(ItemID.exp, exp.Rounded(step, count))];
    }

    private void SetGenerators(MapDetail detail, int step, int count)
    {
        var ease = easing.GetValueOrDefault(step, 1);
        var (hp, attack, weight) = (
            Maths.RoundToInt(ease * hpLevel.At(step, count)),
            Maths.RoundToInt(ease * attackLevel.At(step, count)),
            density.At(step, count)
        );
        detail.hpLevelGenerator = new()
        {
            minEnemyHpLevel = hp,
            maxEnemyHpLevel = (int)(hp * climb),
            k = k,
        };
        detail.atkLevelGenerator = new()
        {
            minEnemyAttackLevel = attack,
            maxEnemyAttackLevel = (int)(attack * climb),
            k = k,
        };
        detail.weightLimitGenerator = new()
        {
            minDensityLimit = weight,
            maxDensityLimit = weight * climb,
            k = k,
        };
    }
}
