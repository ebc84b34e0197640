namespace Vortelin.Game;

/// <summary>The partners on offer for the next battle. The menus fill it, and the battle empties it.</summary>
public static class ListPartnerInfo
{
    private static WSFriendLeaderboardResponse? friendLeaderboardInfo;
    private static PartnerInfo? masterVezaInfo;

    static ListPartnerInfo() => GameLoop.ResetOnShutdown(ClearList);

    /// <summary>In the order in which they are shown.</summary>
    public static List<PartnerInfo> partnersInfo { get; private set; } = [];

    public static bool hasInitFullData { get; private set; }

    /// <summary>Lists the player's friends. A provisional board never replaces a full one.</summary>
    public static void Init(WSFriendLeaderboardResponse friendLeaderboardInfo, bool tempoInit)
    {
        if (hasInitFullData && tempoInit)
            return;

        ListPartnerInfo.friendLeaderboardInfo = friendLeaderboardInfo;
        var friends = friendLeaderboardInfo.leaderboard.Where(row => !row.isMe()).Select(row => new PartnerInfo(row));
        partnersInfo = [.. friends.Where(friend => friend.mountDetail != null)];
        masterVezaInfo = null;
        hasInitFullData |= !tempoInit;
    }

    public static void InitMasterVeza(bool canUseInGame)
    {
        if (masterVezaInfo == null)
            partnersInfo.Add(masterVezaInfo = FixedTeams.MasterVeza(canUseInGame));
    }

    /// <summary>Lists a made-up partner beside Master Veza, for a test battle.</summary>
    public static void InitTest(PartnerInfo testPartner)
    {
        partnersInfo.Add(testPartner);
        InitMasterVeza(true);
        SortListPartnerAgain();
    }

    /// <summary>Those who can help come first, the strongest mounts first among them.</summary>
    public static void SortListPartnerAgain() =>
        partnersInfo = [
            .. partnersInfo
                .OrderByDescending(partner => partner.canUseInGame)
                .ThenByDescending(partner => partner.mountDetail?.levelEvolution)
                .ThenByDescending(partner => partner.mountDetail?.level),
        ];

    public static void ClearList()
    {
        partnersInfo = [];
        friendLeaderboardInfo?.leaderboard.Clear();
        friendLeaderboardInfo = null;
        masterVezaInfo = null;
        hasInitFullData = false;
    }
}
