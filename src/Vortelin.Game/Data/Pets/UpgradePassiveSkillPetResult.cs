/*
 * Pairs a status with a level whose meaning depends on it: a preview gives the level aimed for, or
 * -1 without a usable skill, while a service answer gives the skill's actual level.
 */
namespace Vortelin.Game;

/// <summary>The preview or outcome of upgrading a pet's skill.</summary>
public sealed record UpgradePassiveSkillPetResult(
    UpgradePassiveSkillPetResult.Status status,
    int newLevel,
    WSError? error = null
)
{
    public enum Status
    {
        Unknown = 0,
        Successful = 1,
        NotEnoughGold = 2,
        ErrorFromServer = 3,
        IndexSkillIsWrong = 4,
        IndexSkillIsMax = 5,
        IndexSkillIsNotUnlocked = 6,
        PassiveSkillIsNull = 7,
        NotEnoughPetSacrifice = 8,
        PetSacrificeIsBeingEquipped = 9,
        PetSacrificeIsBeingLocked = 10,
        PetSacrificeIsNotSameType = 11,
    }
}
