/*
 * Carries a reroll's status to the callback, with skillType naming the new skill after a success
 * and staying Unknown otherwise, and error filled when the service reports a failure.
 */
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
        Unknown = 0,
        Successful = 1,
        NotEnoughDiamond = 2,
        ErrorFromServer = 3,
        IndexSkillIsWrong = 4,
        NotEnoughPetSacrifice = 5,
        PassiveSkillIsNull = 6,
        PetSacrificeIsBeingEquipped = 7,
        PetSacrificeIsBeingLocked = 8,
        PetSacrificeIsNotSameType = 9,
        NoSkillLeftToLearn = 10,
    }
}
