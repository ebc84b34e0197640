namespace Vortelin.Game;

/// <summary>The burn that shots apply: a burning enemy takes extra damage.</summary>
public sealed class BurnStatusEffectInfo : IStatusEffectInfo
{
    private static readonly BurnStatusEffectInfo Empty = new();

    public float basicBurnChance;
    public float basicTimeBurn;
    public float basicPercentDamageBonusWhenBurn;
    public float additionalBurnChance;
    public float additionalTimeBurn;
    public float additionalPercentDamageBonusWhenBurn;

    public float currentBurnChance => AtLevel(basicBurnChance, additionalBurnChance);
    public float currentTimeBurn => AtLevel(basicTimeBurn, additionalTimeBurn);
    public float currentPercentDamageBonusWhenBurn =>
        AtLevel(basicPercentDamageBonusWhenBurn, additionalPercentDamageBonusWhenBurn);

    /// <summary>Takes the designer values of another record, at the given levels.</summary>
    public void Init(BurnStatusEffectInfo _otherInfo, int _levelEvolution, int _level)
    {
        Init(_levelEvolution, _level);
        basicBurnChance = _otherInfo.basicBurnChance;
        basicTimeBurn = _otherInfo.basicTimeBurn;
        basicPercentDamageBonusWhenBurn = _otherInfo.basicPercentDamageBonusWhenBurn;
        additionalBurnChance = _otherInfo.additionalBurnChance;
        additionalTimeBurn = _otherInfo.additionalTimeBurn;
        additionalPercentDamageBonusWhenBurn = _otherInfo.additionalPercentDamageBonusWhenBurn;
    }

    /// <summary>Zeroes the designer values and keeps the levels.</summary>
    public void ResetData() => Init(Empty, levelEvolution, level);
}
