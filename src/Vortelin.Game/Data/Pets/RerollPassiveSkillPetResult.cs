namespace Vortelin.Game;

/// <summary>The outcome of swapping a pet's skill for a random other one.</summary>
public sealed record RerollPassiveSkillPetResult(
    RerollPassiveSkillPetResult.Status status,
    WSError? error = null,
    IPassiveSkillInfo.Type skillType = IPassiveSkillInfo.Type.Unknown
)
{
    public enum Status
    {
        Successful = 1,
        ErrorFromServer = 3,
        NoSkillLeftToLearn = 10,
    }
}
