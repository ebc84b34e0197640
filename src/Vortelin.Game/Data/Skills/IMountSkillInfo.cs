namespace Vortelin.Game;

/// <summary>Marks the passive skills that only a mount can use; on a pet they do nothing.</summary>
public interface IMountSkillInfo;
