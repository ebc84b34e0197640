/*
 * Reports a status with a level and attack power: the next evolution's once a preview has reached
 * the price check, the mount's own after a service reply, and zeros for an unsummoned mount.
 */
namespace Vortelin.Game;

/// <summary>The preview or outcome of evolving a mount.</summary>
public sealed record EvolveMountResult(
    EvolveMountResult.Status status,
    int newLevelEvolution,
    float newAtkPower,
    List<PassiveSkillDetail>? listPassiveSkillUnlocked = null,
    WSError? error = null
)
{
    public enum Status
    {
        Unknown = 0,
        Successful = 1,
        ErrorFromServer = 2,
        NotEnoughSoulStone = 3,
        NotEnoughGold = 4,
        NotEnoughDiamond = 5,
        NotBeSummonedYet = 6,
        MaxLevelEvolution = 7,
    }
}
