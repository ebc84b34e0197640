namespace Vortelin.Game;

/// <summary>What the home screen shows on its badges and its offer button.</summary>
public class WSHomeScreenResponse : WSBaseDataResponse
{
    public int mailBoxCount;
    public int newMailCount;
    public int eventCount;
    public int unSeenEventCount;
    public string? date;
    public List<WSSpecialOfferPack>? specialOffers;
    public WSDiamondResponse? resourceData;
}

/// <summary>The player's balances; gold is -1 when it isn't reported.</summary>
public class WSDiamondResponse : WSBaseDataResponse
{
    public int diamond;
    public VipData? vipData;
    public int gold = -1;
}

/// <summary>The messages for the announcement banner.</summary>
public class WSAnnouncementResponse : WSBaseDataResponse
{
    public List<WSAnnouncement>? announcement;
}

/// <summary>One message of the announcement banner.</summary>
public class WSAnnouncement
{
    public string? _id;
    public string? message;

    /// <summary>How often to show it in one run; below 1 means every time.</summary>
    public int repeat;
}
