namespace Vortelin.Game;

/// <summary>The preview or outcome of upgrading a mount's skill.</summary>
public abstract record UpgradeSkillMountResult(UpgradeSkillMountResult.Status status, int newLevel, WSError? error)
{
    public enum Status
    {
        Unknown = 0,
        Successful = 1,
        ErrorFromServer = 2,
        NotBeSummonedYet = 3,
        NotEnoughGold = 4,
        NotEnoughSoulStone = 5,
        IndexSkillIsWrong = 6,
        IndexSkillIsMax = 7,
        IndexSkillIsNotUnlocked = 8,
        SkillIsNull = 9,
    }
}

/// <summary>The result for a passive skill.</summary>
public sealed record UpgradePassiveSkillMountResult(
    UpgradeSkillMountResult.Status status,
    int newLevel,
    WSError? error = null
) : UpgradeSkillMountResult(status, newLevel, error);

/// <summary>The result for the active skill.</summary>
public sealed record UpgradeActiveSkillMountResult(
    UpgradeSkillMountResult.Status status,
    int newLevel,
    WSError? error = null
) : UpgradeSkillMountResult(status, newLevel, error);
