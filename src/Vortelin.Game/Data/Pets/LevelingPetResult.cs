namespace Vortelin.Game;

/// <summary>The preview of feeding pets to a pet.</summary>
public sealed record LevelingPetResult(
    LevelingPetResult.Status status,
    int newLevel,
    int newExp,
    int goldNeedToLeveling
)
{
    /// <summary>The service sends a refusal's number as its error code.</summary>
    public enum Status
    {
        Unknown = 0,
        Successful = 1,
        ErrorFromServer = 2,
        NotEnoughGold = 3,
        NotEnoughPetSacrifice = 4,
        PetSacrificeIsBeingEquipped = 5,
        PetSacrificeIsBeingLocked = 6,
        CanEvolve = 7,
    }
}
