/*
 * Holds the chances, durations and strength of slowing and freezing as pairs of a basic value and
 * a growth per level. The current values are worked out from these pairs on each read, so a change
 * of level shows at once and nothing needs recalculating. Init copies the pairs from another
 * record, and ResetData reuses that copy with an all-zero record.
 */
namespace Vortelin.Game;

/// <summary>The slowing and freezing that shots apply.</summary>
public sealed class FreezeStatusEffectInfo : IStatusEffectInfo
{
    /// <summary>
    /// Shared by every ResetData call, so its fields must stay at zero.
    /// </summary>
    private static readonly FreezeStatusEffectInfo Empty = new();

    public float basicFreezingChance;
    public float basicTimeFreezing;
    public float basicSlowChance;
    public float basicTimeSlow;
    public float basicPercentSpeedSlow;
    public float additionalFreezingChance;
    public float additionalTimeFreezing;
    public float additionalSlowChance;
    public float additionalTimeSlow;
    public float additionalPercentSpeedSlow;

    /// <summary>
    /// Level 1 gives the basic value: with basic 10 and additional 2, level 5 gives 10 + 2 * 4 =
    /// 18. The result is not capped at 100.
    /// </summary>
    public float currentFreezingChance => AtLevel(basicFreezingChance, additionalFreezingChance);
    public float currentTimeFreezing => AtLevel(basicTimeFreezing, additionalTimeFreezing);
    public float currentSlowChance => AtLevel(basicSlowChance, additionalSlowChance);
    public float currentTimeSlow => AtLevel(basicTimeSlow, additionalTimeSlow);
    public float currentPercentSpeedSlow => AtLevel(basicPercentSpeedSlow, additionalPercentSpeedSlow);

    /// <summary>Takes the designer values of another record, at the given levels.</summary>
    public void Init(FreezeStatusEffectInfo _otherInfo, int _levelEvolution, int _level)
    {
        Init(_levelEvolution, _level);
        // A new designer field has to be copied here too, or ResetData would leave its old value
        // in place.
        basicFreezingChance = _otherInfo.basicFreezingChance;
        basicTimeFreezing = _otherInfo.basicTimeFreezing;
        basicSlowChance = _otherInfo.basicSlowChance;
        basicTimeSlow = _otherInfo.basicTimeSlow;
        basicPercentSpeedSlow = _otherInfo.basicPercentSpeedSlow;
        additionalFreezingChance = _otherInfo.additionalFreezingChance;
        additionalTimeFreezing = _otherInfo.additionalTimeFreezing;
        additionalSlowChance = _otherInfo.additionalSlowChance;
        additionalTimeSlow = _otherInfo.additionalTimeSlow;
        additionalPercentSpeedSlow = _otherInfo.additionalPercentSpeedSlow;
    }

    /// <summary>Zeroes the designer values and keeps the levels.</summary>
    public void ResetData() => Init(Empty, levelEvolution, level);
}
