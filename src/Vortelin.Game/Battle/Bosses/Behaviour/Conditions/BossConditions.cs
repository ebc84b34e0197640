using static Vortelin.Game.BossBehaviorController;

namespace Vortelin.Game;

/// <summary>What the conditions share.</summary>
internal static class BossConditions
{
    public static bool Refuse(string warning)
    {
        Log.Warning(warning);
        return false;
    }

    /// <summary>A variable of the same kind as a sample; otherwise null, with a warning.</summary>
    public static IBossVariableType? Read(IBossController boss, string name, IBossVariableType sample)
    {
        var holder = boss is IMegaBossUnderlingController limb
            ? limb.GetBossBehaviorController()
            : boss.bossBehaviorController;
        var stored = holder?.variables.Get(name)?.variableType;
        if (stored?.GetType() == sample.GetType())
            return stored;
        Log.Warning(stored == null ? $"Variable not found: {name}" : $"Variable type mismatch for: {name}");
        return null;
    }
}
