/*
 * Refreshes the hunt's lands and works out what hunting costs and yields. Finishing early and
 * claiming share one path: FindLand checks the land, DrawYield rolls its amounts, and Harvest adds
 * them to the balances and generates a replacement land. The two differ only in the diamonds
 * charged for the time left. The roll happens on each request, so the caller must store the reply
 * it gets instead of asking again.
 */
namespace Vortelin.Game;

// The treasure hunt, answered on the device. The callers check prices, and store the balances, rewards and lands.
public partial class WebserviceHelper
{
    private static TreasureHuntData Hunt => Data.treasureHuntData;

    public void GetTreasureHuntData(Action<bool, WSError?, WSGetTreasureHuntResponse>? onFinished)
    {
        Hunt.RefreshData();
        Answer(onFinished, new() { treasureHuntData = Hunt });
    }

    public void RefreshTreasureHunt(Action<bool, WSError?, WSRefreshTreasureHuntResponse>? onFinished)
    {
        // The lands are renewed before the reply is built, so it carries the new ones.
        Hunt.RefreshNewTreasureLand();
        Answer(onFinished, new() { diamond = Player.diamond - Hunt.refreshPrice.price, treasureHuntData = Hunt });
    }

    public void StartHunting(
        string landId,
        IMountInfo.MountType mountType,
        Action<bool, WSError?, WSStartHuntingResponse>? onFinished
    ) => Answer(onFinished, new() { timeLeft = Hunt.GetTimeTimeMining(landId, mountType) });

    public void UnlockHuntingSlot(int slotIndex, Action<bool, WSError?, WSGeneralCashResponse>? onFinished)
    {
        var (gold, diamond) = BalancesAfter(Hunt.myInfo.landUnlockPrices[slotIndex]);
        Answer(onFinished, new() { gold = gold, diamond = diamond });
    }

    public void FinishHuntingNow(string landId, Action<bool, WSError?, WSFinishHuntingNowResponse>? onFinished)
    {
        if (FindLand(landId) is not { } land)
            return;

        // The hunt may have ended while the player was being asked to confirm.
        var secondsLeft = Math.Max(0, Math.Floor((land.endTime - Now).TotalSeconds));
        // Rounds up, so a started unit costs a whole diamond: at 60 seconds per diamond, 90
        // seconds cost 2. A hunt that is already over costs 0.
        var cost = (int)Math.Ceiling(secondsLeft / Info.timeFor1DiamondInTreasureHunt);
        Answer(onFinished, Harvest<WSFinishHuntingNowResponse>(land, cost));
    }

    public void ClaimHuntingReward(string landId, Action<bool, WSError?, WSClaimHuntingRewardResponse>? onFinished)
    {
        if (FindLand(landId) is { } land)
            Answer(onFinished, Harvest<WSClaimHuntingRewardResponse>(land, cost: 0));
    }

    private static TReply Harvest<TReply>(TreasureLandData land, int cost)
        where TReply : WSClaimHuntingRewardResponse, new()
    {
        var found = DrawYield(land);
        return new()
        {
            gold = Player.gold + found.Gold,
            diamond = Player.diamond - cost + found.Diamonds,
            rewards = found.Rewards,
            newLand = Hunt.GenerateLand(),
        };
    }

    /// <summary>
    /// DrawYield reads the rewards by position, so a land with any other number of them counts as
    /// not found and gets no answer.
    /// </summary>
    private static TreasureLandData? FindLand(string landId) =>
        Hunt.treasureLandDatas.Find(land => land.id == landId) is { rewards.Count: 3 } land ? land : null;

    /// <summary>A land's three rewards are its soulstone, gold and diamonds, in that order.</summary>
    private static (List<WSRewardData> Rewards, int Gold, int Diamonds) DrawYield(TreasureLandData land)
    {
        // Rounding can bring a small draw to 0, for example 0.4.
        var amounts = Array.ConvertAll(
            TreasureLandData.FindsOf(land.miningPower),
            find => (int)MathF.Round(Rng.Range(find.Least, find.Most))
        );
        // Finds of zero are left out of the list, but gold and diamonds are read from the amounts
        // by position. Amounts of 4, 0 and 2 give two rewards, 0 gold and 2 diamonds.
        var rewards = land
            .rewards.Zip(amounts)
            .Where(find => find.Second > 0)
            .Select(find => new WSRewardData(find.First, find.Second));
        return ([.. rewards], amounts[1], amounts[2]);
    }
}
