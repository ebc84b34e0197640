namespace Vortelin.Game;

/// <summary>The poison that shots apply. Its damage also grows with the owner's evolution.</summary>
public sealed class PoisonStatusEffectInfo : IStatusEffectInfo
{
    private static readonly PoisonStatusEffectInfo Empty = new();

    /// <summary>Percent of the basic damage added per level, by evolution level from 1.</summary>
    private static readonly float[] grownRate = [50, 60, 70, 80, 90, 100];

    public float basicPoisonChance;
    public float basicTimePoison;
    public float basicDamagePoison;
    public float additionalPoisonChance;
    public float additionalTimePoison;

    public float additionalDamagePoison => basicDamagePoison * grownRate[levelEvolution - 1] / 100;
    public float currentPoisonChance => AtLevel(basicPoisonChance, additionalPoisonChance);
    public float currentTimePoison => AtLevel(basicTimePoison, additionalTimePoison);
    public float currentDamagePoison => AtLevel(basicDamagePoison, additionalDamagePoison);

    /// <summary>Takes the designer values of another record, at the given levels.</summary>
    public void Init(PoisonStatusEffectInfo _otherInfo, int _levelEvolution, int _level)
    {
        Init(_levelEvolution, _level);
        basicPoisonChance = _otherInfo.basicPoisonChance;
        basicTimePoison = _otherInfo.basicTimePoison;
        basicDamagePoison = _otherInfo.basicDamagePoison;
        additionalPoisonChance = _otherInfo.additionalPoisonChance;
        additionalTimePoison = _otherInfo.additionalTimePoison;
    }

    /// <summary>Zeroes the designer values and keeps the levels.</summary>
    public void ResetData() => Init(Empty, levelEvolution, level);
}
