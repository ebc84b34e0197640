namespace Vortelin.Game;

/// <summary>A question about a boss that gates a piece of its script. A faulty one warns and answers false.</summary>
public interface IBossActionSeqCondition
{
    bool IsConditionMet(IBossController bossController);
}

/// <summary>Is always met.</summary>
public sealed class BossActSeqAlwaysTrue : IBossActionSeqCondition
{
    public bool IsConditionMet(IBossController bossController) => true;
}
