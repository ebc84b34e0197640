namespace Vortelin.Game;

/// <summary>The preview or outcome of evolving a pet.</summary>
public sealed record EvolvePetResult(
    EvolvePetResult.Status status,
    int newLevel,
    int newLevelEvolution,
    int newLevelCap,
    List<PassiveSkillDetail>? listPassiveSkillUnlocked = null,
    WSError? error = null
)
{
    /// <summary>The service sends a refusal's number as its error code.</summary>
    public enum Status
    {
        Unknown = 0,
        Successful = 1,
        ErrorFromServer = 2,
        NotEnoughGold = 3,
        CanNotEvolve = 4,
        NotEnoughPetSacrifice = 5,
        PetSacrificeIsBeingEquipped = 6,
        PetSacrificeIsBeingLocked = 7,
        PetSacrificeIsNotEqualLevelEvolution = 8,
    }
}
