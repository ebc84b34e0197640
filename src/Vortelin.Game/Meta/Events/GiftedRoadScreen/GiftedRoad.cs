/*
 * Gives the road's screens shared access to the player's record and the season's tree, and to a
 * few common actions. It holds no state: the properties look up the current data at each call, and
 * the record or the tree may be null. The logging helpers take the reward and price from the
 * caller.
 */
namespace Vortelin.Game;

/// <summary>What the gifted road's screens all ask for.</summary>
internal static class GiftedRoad
{
    public static MetaEvent_RoadGiftData? Record => DataManager.Instance.metaEvent_RoadGift;

    public static FortuneTreeEvent_Data.FortuneTreeData? Tree =>
        GameInformation.instance.FortuneTreeEventData.GetCurrentSeasonTreeData();

    public static string TokenName => Loc.Get(Tree?.TermNameKey);

    /// <summary>Counts down to the end of the season.</summary>
    public static void CountDown(CDTimeView view, Action? onEnded = null)
    {
        // Without a record the view stays as it is and onEnded isn't called.
        if (Record is not { } road)
            return;
        view.Load(road.timeToInActive, onEnded);
        view.Play();
    }

    /// <summary>Says that tokens are short, and opens their shop.</summary>
    public static void OfferTokens(float toastSpeed = 1)
    {
        PopupManager.Instance.CreateToast(Loc.Format("Error/NotEnoughFortuneToken", TokenName), toastSpeed);
        MainMenuScreenController.instance.ShowFortuneTokenPopup();
    }

    /// <param name="listed">The price before any discount.</param>
    public static void LogExchange(string eventId, WSRewardData reward, PriceInfo listed, PriceInfo paid)
    {
        ApplicationManager.instance.LogEvent(
            "event_exchange_item",
            new()
            {
                ["event_id"] = eventId,
                ["reward"] = reward.GetItemTypeStr(),
                ["currency"] = $"{listed.currency}",
                ["price"] = listed.price,
            }
        );
        // The event above carries the listed price, while the diamond log takes what was paid:
        // listed at 100 and paid at 80, they get 100 and 80.
        LogSpentDiamonds(reward, paid);
    }

    public static void LogSpentDiamonds(WSRewardData reward, PriceInfo price)
    {
        // Other currencies log nothing; a reward that isn't an item counts as a quantity of 1.
        if (price.currency == PriceInfo.Currency.diamond)
            ApplicationManager.instance.LogSpendDiamond(
                $"daily_{reward.GetItemTypeStr()}_{reward.AsItem?.quantity ?? 1}",
                price.price
            );
    }
}
