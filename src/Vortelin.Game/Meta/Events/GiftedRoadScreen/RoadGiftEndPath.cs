/*
 * Sells the step from the end of one road to the start of the next. Load sets the price and
 * chooses between an available button and a countdown to the next day, according to the refreshes
 * left. A purchase advances the season in the record, saves it and has the road's screens redraw.
 */
using STATUS = Vortelin.Game.MetaEvent_RoadGiftData.STATUS;

namespace Vortelin.Game;

/// <summary>The end of the road. Buying it starts a new road, a few times a day.</summary>
public sealed class RoadGiftEndPath : RoadNodeView
{
    public required CDTimeView cdTimeView;

    public enum STATE
    {
        NONE = 0,
        AVAILABLE = 1,
        WAITING_REFRESH = 2,
    }

    public void Load(EventRoadGiftTracker tracker, MetaEvent_RoadGiftData road)
    {
        // A free refresh overrides the tracker's price, and a null price also becomes free.
        var price = road.countFreeRefreshDaily > 0 ? null : tracker.Price;
        Load(new ShopItemData { priceInfo = price ?? new(PriceInfo.Currency.free, 1) }, onBuySuccess: null);
        SetData(tracker);
        SetState(road.countMaxRefreshDaily > 0 ? STATE.AVAILABLE : STATE.WAITING_REFRESH);
    }

    public void SetState(STATE state)
    {
        var isWaiting = state == STATE.WAITING_REFRESH;
        shopBuyButton.SetInteracable(!isWaiting);
        cdTimeView.Node.SetActive(isWaiting);
        if (!isWaiting)
            return;
        SetLit(false);
        // When the countdown ends, the record is asked to reset itself for the new day.
        cdTimeView.Load(DateTimeHelper.Instance.CalculateNextDay(), () => GiftedRoad.Record?.CheckAndResetNewDay());
        cdTimeView.Play();
    }

    public override void OnClickBuy(PriceInfo priceInfo)
    {
        // A missing record matches this pattern too, so it gives the toast and not a purchase.
        if (itemData.Status == STATUS.AVAILABLE && GiftedRoad.Record is not { CanStartNewRoad: true })
            PopupManager.Toast("Road/NoMoreRoads");
        else
            base.OnClickBuy(priceInfo);
    }

    public override void HandleBuySucess(ShopItemData item)
    {
        // The new road is in place and saved before the event makes the screens read it.
        GiftedRoad.Record?.IncreaseSeason();
        DataManager.Save();
        EventSystemServiceStatic.DispatchAll(EventNames.RefreshRoadGiftUi);
    }

    /// <summary>Unlike a shop's cells, this feeds the piggy bank.</summary>
    protected override void Take(PriceInfo price) =>
        DataManager.Instance.playerData.UpdateBalance(price.currency, -price.price);
}
