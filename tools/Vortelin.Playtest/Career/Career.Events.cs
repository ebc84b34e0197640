/*
 * Spends what live events hand out for playing: letters and points are traded for rewards, and a
 * road of gifts is walked step by step. The loops read the game's own data before each attempt and
 * go through the menus only while that data says a trade or step is due. They also end when the
 * button they need can't be tapped.
 */
namespace Vortelin.Playtest;

// The live events that give something for playing.
internal sealed partial class Career
{
    private static readonly Target EventsButton = "@Column/Events";
    private static readonly Target OnRoad = "@Road/Exchange";

    private void TradeInEvents()
    {
        // The pattern asks for at least one letter because TrueForAll is true for an empty list.
        while (
            Data.eventInGame_04_Data is { IsInForce: true } hunt
            && hunt.exchangedRewardCount < hunt.maxExchangeReward
            && hunt.myWordQuantity is [_, ..] letters
            && letters.TrueForAll(count => count > 0)
            && TryTrade("Letter Hunt")
        ) { }
        while (
            Data.metaEvent_04_Data is { IsInForce: true } points
            && points.exchangedRewardCount < points.maxExchangeReward
            && points.totalPoint >= points.pointNeedToClaimReward
            && TryTrade("Collector's Points")
        ) { }
    }

    /// <summary>
    /// False tells the calling loop that the events can't be opened, which ends it.
    /// </summary>
    private bool TryTrade(Target row)
    {
        if (!session.TryTap(EventsButton))
            return false;
        Errand(row, "@Trade");
        return true;
    }

    /// <summary>Takes every step that is free or costs tokens or a video.</summary>
    private void WalkGiftedRoad()
    {
        if (
            Data.metaEvent_RoadGift is not { } road
            || !road.Data.Exists(IsNextStep)
            || !session.TryTap("@FortuneTree/Button")
        )
            return;
        // Exists stops at the first step taken, so the screen is reopened and the nodes are looked
        // up afresh before the next.
        do
        {
            ReturnTo(OnRoad);
        } while (Scenes.FindAll<RoadNodeView>().Exists(TryStep));
        GoHome();
    }

    private bool TryStep(RoadNodeView node) => IsNextStep(node.itemData) && TryBuy(node.shopBuyButton);

    /// <summary>
    /// The end of a path counts only if a new road can start and a free refresh is left. Other
    /// nodes go by currency: videos need IsKeen, free and token steps need CanPay, and anything
    /// else is refused.
    /// </summary>
    private bool IsNextStep(EventRoadGiftTracker node) =>
        node is { Status: MetaEvent_RoadGiftData.STATUS.AVAILABLE, Price: { } price }
        && (
            node.IsEndPath
                ? Data.metaEvent_RoadGift is { CanStartNewRoad: true, countFreeRefreshDaily: > 0 }
                : price.currency switch
                {
                    PriceInfo.Currency.ads => IsKeen,
                    PriceInfo.Currency.free or PriceInfo.Currency.fortuneToken => CanPay(price),
                    _ => false,
                }
        );
}
