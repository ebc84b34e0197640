namespace Vortelin.Game;

/// <summary>A condition that compares one of the boss's numbers, on the left, with its own.</summary>
public abstract class IBossActSeqCompareNumber : IBossActionSeqCondition
{
    public enum CompareType
    {
        Equal = 0,
        NotEqual = 1,
        GreaterThan = 2,
        LessThan = 3,
        GreaterThanOrEqual = 4,
        LessThanOrEqual = 5,
    }

    public CompareType compareType;

    public abstract bool IsConditionMet(IBossController bossController);

    protected bool Compare(int left, int right) =>
        compareType switch
        {
            CompareType.Equal => left == right,
            CompareType.NotEqual => left != right,
            CompareType.GreaterThan => left > right,
            CompareType.LessThan => left < right,
            CompareType.GreaterThanOrEqual => left >= right,
            CompareType.LessThanOrEqual => left <= right,
            _ => BossConditions.Refuse($"Unknown comparison type: {compareType}"),
        };
}

/// <summary>Compares the number of bosses that the battle has had, this one included.</summary>
public sealed class BossActSeqBossStage : IBossActSeqCompareNumber
{
    public int compareValue;

    public override bool IsConditionMet(IBossController bossController) =>
        Compare(GamePlayManager.instance.waveManager.indexBossWave, compareValue);
}
