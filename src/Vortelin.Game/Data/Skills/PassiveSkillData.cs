namespace Vortelin.Game;

/// <summary>The passive skills of a mount kind, in slot order.</summary>
public sealed class PassiveSkillData
{
    public List<StackPassiveSkillInfo> skillsInfo = [];
}

/// <summary>A mount kind's passive skill and the evolution level that unlocks it.</summary>
public sealed record StackPassiveSkillInfo(int levelEvolutionCanBeUnlocked, IPassiveSkillInfo info);
