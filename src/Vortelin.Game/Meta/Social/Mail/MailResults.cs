namespace Vortelin.Game;

/// <summary>How loading the mail box went.</summary>
public record GetMailBoxResult(GetMailBoxResult.Status status, WSError? error = null)
{
    public enum Status
    {
        Unknown,
        Successful,
        ErrorFromServer,
    }
}

/// <summary>How claiming one mail went, and what it gave.</summary>
public record ClaimMailResult(ClaimMailResult.Status status, WSRewardData? reward = null, WSError? error = null)
{
    public enum Status
    {
        Unknown,
        Successful,
        FullPetSot,
        FullEquipmentSlot,
        ErrorFromServer,
    }
}

/// <summary>How claiming all mails went, and what they gave.</summary>
public record ClaimAllMailsResult(
    ClaimAllMailsResult.Status status,
    List<WSRewardData>? rewards = null,
    WSError? error = null
)
{
    public enum Status
    {
        Unknown,
        Successful,
        CanNotClaimAll,
        ErrorFromServer,
    }
}
