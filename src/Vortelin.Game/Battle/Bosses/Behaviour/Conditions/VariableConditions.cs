/*
 * Gates parts of a script on its named variables. Both conditions fetch the stored variable
 * through BossConditions.Read, which warns and gives null if the name is unknown or the kind
 * differs, and they then answer false. The whole-number one can also test order, while the other
 * tests only equality.
 */
using static Vortelin.Game.BossBehaviorController;

namespace Vortelin.Game;

/// <summary>A comparison with a named number of the script.</summary>
public abstract class BossActSeqNumberVariable : IBossActSeqCompareNumber
{
    public string variableName = "";
}

/// <summary>Compares a whole-number variable.</summary>
public sealed class BossActSeqIntVariable : BossActSeqNumberVariable
{
    public BossVariableInt compareValue = new();

    /// <summary>
    /// The stored number is on the left: with GreaterThan, a stored 5 meets a compareValue of 3.
    /// </summary>
    public override bool IsConditionMet(IBossController bossController) =>
        BossConditions.Read(bossController, variableName, compareValue) is BossVariableInt number
        && Compare(number.GetValue(), compareValue.GetValue());
}

/// <summary>Asks whether a variable of either kind has a value.</summary>
public sealed class BossActSeqCompareVariable : IBossActionSeqCondition
{
    public enum Mode
    {
        Equal = 0,
        NotEqual = 1,
    }

    public required BossVariable compareValue;
    public Mode mode;

    /// <summary>
    /// A missing variable fails NotEqual too, since the null check comes before the mode.
    /// </summary>
    public bool IsConditionMet(IBossController bossController) =>
        BossConditions.Read(bossController, compareValue.name, compareValue.variableType) is { } stored
        && mode switch
        {
            Mode.Equal => stored.Value.Equals(compareValue.variableType.Value),
            Mode.NotEqual => !stored.Value.Equals(compareValue.variableType.Value),
            _ => BossConditions.Refuse($"Unknown comparison type: {mode}"),
        };
}
