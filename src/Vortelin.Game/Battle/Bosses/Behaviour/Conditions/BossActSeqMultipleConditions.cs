/*
 * Combines several child conditions into one answer, by asking each child in list order about the
 * same boss.
 */
namespace Vortelin.Game;

/// <summary>All, or any, of several conditions. They are asked in order, and only as far as needed.</summary>
public sealed class BossActSeqMultipleConditions : IBossActionSeqCondition
{
    public enum Mode
    {
        All = 0,
        Any = 1,
    }

    public Mode mode;
    public List<ConditionChild> conditions = [];

    public bool IsConditionMet(IBossController bossController)
    {
        // TrueForAll is true for an empty list, so without this check an empty All would open the
        // gate.
        if (conditions.Count == 0)
            return BossConditions.Refuse("No conditions set in BossActSeqMultipleConditions.");
        return mode == Mode.Any ? conditions.Exists(IsMet) : conditions.TrueForAll(IsMet);

        bool IsMet(ConditionChild child) => child.IsConditionMet(bossController);
    }

    public sealed class ConditionChild
    {
        public IBossActionSeqCondition? condition;

        /// <summary>
        /// A child without a condition counts as unmet.
        /// </summary>
        public bool IsConditionMet(IBossController bossController) => condition?.IsConditionMet(bossController) == true;
    }
}
