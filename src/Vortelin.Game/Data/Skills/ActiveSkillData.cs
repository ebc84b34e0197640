namespace Vortelin.Game;

/// <summary>The special skills of a mount kind.</summary>
public sealed class ActiveSkillData
{
    public List<StackActiveSkillInfo> skillsInfo = [];
}

/// <summary>A mount kind's special skill and the evolution level that unlocks it.</summary>
public sealed record StackActiveSkillInfo(int levelEvolutionCanBeUnlocked, IActiveSkillInfo info);
