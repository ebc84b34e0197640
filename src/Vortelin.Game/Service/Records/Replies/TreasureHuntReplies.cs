namespace Vortelin.Game;

/// <summary>The saved treasure hunt, brought up to date.</summary>
public class WSGetTreasureHuntResponse : WSBaseDataResponse
{
    public required TreasureHuntData treasureHuntData;
}

/// <summary>The hunt with new lands, and the diamonds left after paying for them.</summary>
public class WSRefreshTreasureHuntResponse : WSBaseDataResponse
{
    public int diamond;
    public required TreasureHuntData treasureHuntData;
}

/// <summary>The seconds that a hunt will take.</summary>
public class WSStartHuntingResponse : WSBaseDataResponse
{
    public int timeLeft;
}

/// <summary>A land's yield and its successor. The balances already count the gold and diamonds found.</summary>
public class WSClaimHuntingRewardResponse : WSBaseDataResponse
{
    public int diamond;
    public int gold;
    public List<WSRewardData> rewards = [];
    public TreasureLandData newLand = new();
}

/// <summary>The yield of a hunt ended early; the diamonds also count the price of that.</summary>
public class WSFinishHuntingNowResponse : WSClaimHuntingRewardResponse;
