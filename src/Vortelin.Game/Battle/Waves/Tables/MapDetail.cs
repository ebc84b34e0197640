namespace Vortelin.Game;

/// <summary>A map's stages, and how its enemies grow from wave to wave.</summary>
public class MapDetail
{
    public HpLevelGenerator hpLevelGenerator = new();
    public AtkLevelGenerator atkLevelGenerator = new();
    public WeightLimitGenerator weightLimitGenerator = new();
    public List<LimitedStageInfo> listStagesInfo = [];
    public List<ItemTypeDrop> listPowerUpCanDropFromMagicChest = [];
    public List<WaveDataSetUpInfo> listWaveDataSetUpInfo = [];

    public virtual bool IsCustomMapDetail() => false;

    /// <summary>Climbs from min towards max, quickly at first; a larger k gets there sooner.</summary>
    private static float Approach(float min, float max, float k, int indexWave) =>
        (1 - MathF.Exp(-(k * indexWave))) * (max - min) + min;

    private static int LevelAt(int min, int max, float k, int indexWave) =>
        Math.Max(1, (int)Math.Round(Approach(min, max, k, indexWave)));

    /// <summary>The enemies' hit-point level by wave.</summary>
    public sealed class HpLevelGenerator
    {
        public int minEnemyHpLevel;
        public int maxEnemyHpLevel;
        public float k;

        public int GetCurrentHpLevel(int indexWave) => LevelAt(minEnemyHpLevel, maxEnemyHpLevel, k, indexWave);
    }

    /// <summary>The enemies' attack level by wave.</summary>
    public sealed class AtkLevelGenerator
    {
        public int minEnemyAttackLevel;
        public int maxEnemyAttackLevel;
        public float k;

        public int GetCurrentAtkLevel(int indexWave) => LevelAt(minEnemyAttackLevel, maxEnemyAttackLevel, k, indexWave);
    }

    /// <summary>The total weight of patterns that a wave may hold.</summary>
    public sealed class WeightLimitGenerator
    {
        public float minDensityLimit;
        public float maxDensityLimit;
        public float k;

        public float GetCurrentWeightLimit(int indexWave) => Approach(minDensityLimit, maxDensityLimit, k, indexWave);
    }

    /// <summary>Patterns chosen by hand for one wave.</summary>
    public sealed class WaveDataSetUpInfo
    {
        public int indexInWave;
        public List<ITemplate<WaveController>> listWaveControllers = [];
    }
}
