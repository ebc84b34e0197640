/*
 * Handles what the player does on the tab: refreshing the lands, opening a slot, starting a hunt
 * and collecting its finds. Spending actions first check that the price can be paid, then ask for
 * confirmation, and only then call the service. Local data changes when the reply arrives, and
 * ShowChanges then redraws the rows, the cash and the tab's badge. Both ways of finishing a hunt
 * end in Collect.
 */
using static Vortelin.Game.TreasureLandData;

namespace Vortelin.Game;

public sealed partial class TreasureHuntPanelController
{
    private static PlayerData Player => Data.playerData;

    public void OnRefreshClick()
    {
        var cost = Hunt.refreshPrice.price;
        // Only New lands are replaced by a refresh, so without one the player would pay for
        // nothing.
        if (!Hunt.treasureLandDatas.Exists(land => land.status == Status.New))
        {
            PopupManager.Warn("No remaining hunting slot to refresh");
        }
        else if (CanPayDiamonds(cost))
        {
            ApplicationManager.instance.LogEvent("treasure_hunt_refresh", new() { ["player_lv"] = Player.level });
            PopupManager.Confirm(Loc.Format("Error/RefreshNow", cost), RefreshTreasureHuntData);
        }
    }

    /// <summary>Offers the missing diamonds when the player can't.</summary>
    private static bool CanPayDiamonds(int cost)
    {
        if (cost > Player.diamond)
            ApplicationManager.instance.PromptForBuyDiamond(cost);
        // A cost equal to the balance can be paid: with 50 diamonds, 50 passes and 51 brings up
        // the offer.
        return cost <= Player.diamond;
    }

    private void RefreshTreasureHuntData() =>
        WebserviceHelper.Instance.RefreshTreasureHunt(
            ServiceReply.BehindOverlay<WSRefreshTreasureHuntResponse>(reply =>
            {
                Player.Diamond = reply.diamond;
                // The whole object is exchanged, so lands held from before are no longer the
                // current ones. ShowChanges must follow to bind the rows to the new lands.
                Data.treasureHuntData = reply.treasureHuntData;
                ShowChanges();
            })
        );

    private void OnStart(TreasureHuntPanelRowController row)
    {
        // The detail screen is created on first use and then kept; Show resets it for each land.
        _treasureHuntDetail ??= detailTemplate.Create();
        _treasureHuntDetail.onBack = ShowChanges;
        _treasureHuntDetail.onStart = _ => ShowChanges();
        _treasureHuntDetail.Show(row.data);
    }

    private void OnUnlock(TreasureHuntPanelRowController row)
    {
        // Slots beyond the end of the price list cost as much as its last entry.
        var price = Hunt.myInfo.GetUnlockPriceForLand(row.index);
        if (Data.inventoryData.CanBuyWithPrice(price))
        {
            string? currency = GameInformation.instance.GetItemInfo(PriceInfo.CurrencyToItemId(price.currency))?.myName;
            PopupManager.Confirm(Loc.Format("Error/UnlockLand", price.price, currency), () => Unlock(row.index));
        }
        else if (price.currency == PriceInfo.Currency.diamond)
        {
            ApplicationManager.instance.PromptForBuyDiamond(price.price);
        }
        else
        {
            ApplicationManager.instance.PromptForBuyGold(price.price);
        }
    }

    private void Unlock(int slot) =>
        WebserviceHelper.Instance.UnlockHuntingSlot(
            slot,
            ServiceReply.BehindOverlay<WSGeneralCashResponse>(reply =>
            {
                (Player.gold, Player.Diamond) = (reply.gold, reply.diamond);
                // Changed only on the reply, so a slot stays locked if the player declines.
                Hunt.treasureLandDatas[slot].isUnlocked = true;
                ApplicationManager.instance.LogEvent(
                    "treasure_hunt_unlock",
                    new() { ["slot_id"] = slot, ["player_lv"] = Player.level }
                );
                ShowChanges();
            })
        );

    private void OnClaimNow(TreasureHuntPanelRowController row)
    {
        // Read once, so that the check, the question and the log carry the same number, although
        // FinishNowPrice keeps falling while the hunt counts down.
        var cost = row.FinishNowPrice;
        if (!CanPayDiamonds(cost))
            return;
        PopupManager.Confirm(
            Loc.Format("Error/FinishNow", cost),
            () =>
            {
                // Logged before the request, while the land is still in its slot: LogLandEvent
                // looks it up with IndexOf, which would give -1 once Collect has replaced it.
                Hunt.LogLandEvent("treasure_hunt_complete", row.data, cost);
                WebserviceHelper.Instance.FinishHuntingNow(
                    row.data.id,
                    ServiceReply.BehindOverlay<WSFinishHuntingNowResponse>(reply =>
                        StartRoutine(Collect(row.index, reply.newLand, reply.rewards, reply.gold, reply.diamond))
                    )
                );
            }
        );
    }

    private void OnClaim(TreasureHuntPanelRowController row)
    {
        // Logged before the claim for the same reason as in OnClaimNow; the price of 0 tells a
        // hunt that was waited out from one that was paid for.
        Hunt.LogLandEvent("treasture_hunt_complete", row.data, price: 0);
        WebserviceHelper.Instance.ClaimHuntingReward(
            row.data.id,
            ServiceReply.BehindOverlay<WSClaimHuntingRewardResponse>(reply =>
                StartRoutine(Collect(row.index, reply.newLand, reply.rewards, reply.gold, reply.diamond))
            )
        );
    }

    /// <summary>Credits the finds as the land is replaced, so that quitting during the popups loses nothing.</summary>
    private IEnumerator Collect(int slot, TreasureLandData newLand, List<WSRewardData> rewards, int gold, int diamond)
    {
        Data.missionData.AddValueToOrderedMission(MissionInfomation.MissionValueType.FinishTreasureHunt, 1);
        // Putting the new land in the slot also frees the mount, since isBrivelHunting looks only
        // at the lands in the list.
        Hunt.treasureLandDatas[slot] = newLand;
        // The balances are assigned after the rewards are received, so that the reply's totals are
        // the ones that stay.
        rewards.ForEach(UtilitiesForWebserviceOffline.ReceiveReward);
        (Player.gold, Player.Diamond) = (gold, diamond);
        ShowChanges();

        yield return PopupManager.Instance.ShowInTurn(rewards);
    }
}
