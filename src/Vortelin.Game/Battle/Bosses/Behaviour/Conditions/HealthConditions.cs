namespace Vortelin.Game;

/// <summary>The boss has less than a percentage of its health.</summary>
public sealed class BossActSeqHealthBelow : IBossActionSeqCondition
{
    public float healthThreshold;
    public bool isBelowOrEqual;

    public bool IsConditionMet(IBossController bossController) =>
        isBelowOrEqual
            ? bossController.ratioCurrentHp <= healthThreshold / 100
            : bossController.ratioCurrentHp < healthThreshold / 100;
}

/// <summary>The boss has more than a percentage of its health.</summary>
public sealed class BossActSeqHealthAbove : IBossActionSeqCondition
{
    public float healthThreshold;
    public bool isAboveOrEqual;

    public bool IsConditionMet(IBossController bossController) =>
        isAboveOrEqual
            ? bossController.ratioCurrentHp >= healthThreshold / 100
            : bossController.ratioCurrentHp > healthThreshold / 100;
}
