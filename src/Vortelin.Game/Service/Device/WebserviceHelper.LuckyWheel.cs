namespace Vortelin.Game;

// The lucky wheel, answered on the device. Nothing changes here: the caller uses up the spin and stores the reply.
public partial class WebserviceHelper
{
    /// <param name="type">0 for a spin paid with a free roll or diamonds, anything else for one paid by a video.</param>
    public void RollRoulet(int type, Action<bool, WSError?, WSRollRouletResponse>? onFinished)
    {
        var wheel = Data.luckyWheelData;
        var slot = Math.Max(0, WeightedPick.Index(Info.luckyWheelInfo.listSlot, slot => slot.weight));
        var position = wheel.listSlotIndex?.IndexOf(slot) ?? slot;
        var reward = UtilitiesForWebserviceOffline.CreateRewardRollRoulet(position);
        var price = type == 0 && wheel.numberOfFreeRoll < 1 ? Info.luckyWheelInfo.spinCost : 0;
        Answer(
            onFinished,
            new()
            {
                position = position,
                reward = reward,
                gold = Player.gold + (reward?.QuantityOf(ItemInfo.ItemID.gold) ?? 0),
                diamond = Player.diamond - price + (reward?.QuantityOf(ItemInfo.ItemID.diamond) ?? 0),
            }
        );
    }

    public void RefreshLuckyWheel(Action<bool, WSError?, WSRefreshLuckyWheelResponse>? onFinished)
    {
        var (wheel, info) = (Data.luckyWheelData, Info.luckyWheelInfo);
        var isFree = wheel.refreshTime <= Now;
        var slots = info.GetListSlotIndex();
        var stocked = new WSLuckyWheelData
        {
            numberOfFreeRoll = wheel.numberOfFreeRoll,
            numberOfAdsWatched = wheel.numberOfAdsWatched,
            spinLeft = info.maxSpin,
            refreshTime = wheel.refreshTime,
            refreshPrice = wheel.refreshPrice,
            listSlotIndex = slots,
            rewards = UtilitiesForWebserviceOffline.CreateRewardsWhenRefreshLuckyWheel(slots),
        };
        if (isFree)
            stocked.refreshTimeLeft = info.refreshTimeLeft;
        Answer(
            onFinished,
            new() { diamond = Player.diamond - (isFree ? 0 : wheel.refreshPrice), luckyWheelData = stocked }
        );
    }
}
