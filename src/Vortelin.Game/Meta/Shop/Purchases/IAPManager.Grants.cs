/*
 * Grants what a bought product holds, from the store's product id to the last reward popup.
 * TryGrant calls ApplyIAPPackage, where GrantOf picks the method for the id; that method books the
 * purchase in the player's data and returns a PackGrant. CreditPurchase then pays the diamonds,
 * gold and VIP points in it, and CreatePopUpRewards shows the goods from the next frame on. Since
 * building a grant already changes saved state, GrantOf must run just once for a transaction,
 * which the HasGranted check in OnPurchaseCompleted sees to.
 */
using static Vortelin.Game.ItemInfo;

namespace Vortelin.Game;

// Turns a product into what it holds: credited all at once, and then shown one popup after another.
public sealed partial class IAPManager
{
    private static GameInformation Info => GameInformation.instance;

    private void ApplyIAPPackage(StorePurchase purchase)
    {
        var productId = purchase.ProductId;
        SLog.Log($"ApplyIAPPackage: {productId}, {purchase.TransactionId}, {purchase.PurchaseDate}");
        Player.idIAPPackageBoughtRecent = productId;
        try
        {
            // Building the grant comes first, so the pack's method can still change the amounts,
            // as the doubling of diamonds does, before CreditPurchase pays them.
            var grant = GrantOf(productId);
            // The device always confirms, and inside the call, so the save that follows holds the whole grant.
            WebserviceHelper.Instance.BuyDiamondFromGoogle((_, _, _) => CreditPurchase(productId, grant));
        }
        catch (Exception failure)
        {
            Log.Error($"<######> ApplyIAPPackage error: {failure.Message}");
            // TryGrant has to see the failure: it then reports the purchase as failed and leaves
            // the transaction unmarked and unconfirmed, so the store delivers it again. Swallowing
            // the error here would mark it as granted.
            throw;
        }
    }

    private void CreditPurchase(string productId, PackGrant grant)
    {
        Data.isPayingUser = true;
        AdsMediation.Instance.HideBanner();
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.shopDiamond);
        Data.achievementData.AddValueToAchievement(AchievementValueType.IAP, 1);
        RewardClaim.Keep(new(ItemID.diamond, grant.Diamonds));
        RewardClaim.Keep(new(ItemID.gold, grant.Gold));
        // The operator evaluates its right side even when HasMail is already true. A
        // short-circuiting || would skip the call, and with it the VIP points, for a pack that has
        // sent mail of its own.
        grant.HasMail |= UtilitiesForWebserviceOffline.AddVipPointAndCheckHasReward(grant.VipPoints);

        // Sent after the diamonds, gold and VIP points are credited, so that listeners find the
        // new balances.
        EventSystemServiceStatic.DispatchAll(EventNames.BuyIapSuccess, productId);
        StartRoutine(CreatePopUpRewards(productId, grant));
    }

    private static IEnumerator CreatePopUpRewards(string productId, PackGrant grant)
    {
        // The purchase is recorded and its callers are told before anything is shown.
        yield return null;
        yield return PopupManager.Instance.ShowInTurn(grant.ToShow(), grant.Mailed);

        // Waits for the popups to end, because screens act on it: an open
        // PromptForResourceController closes itself.
        onPurchaseSuccess?.Invoke(productId);
        MainMenuScreenController.Current?.UpdateCashValue();
        if (grant.HasMail)
        {
            MainMenuScreenController.Current?.FakeNewMailIndicator();
            PopupManager.Toast("UI/checkMailBox");
        }
        // OnPurchaseCompleted has already tried to save the grant. This save is for what changed
        // since, while the popups and the listeners ran.
        DataManager.SaveOrDefer();
    }

    /// <summary>
    /// The first arm that matches wins, so an id found in two lists is treated as the earlier one:
    /// fixed products, then the road event, then the shop's packs. The road arms need a running
    /// event object and are passed over when it is null. An id that matches nothing gives an empty
    /// grant, not an error, and CreditPurchase still runs with zero amounts.
    /// </summary>
    private static PackGrant GrantOf(string id)
    {
        var shop = Info.cashShopInfo;
        var cards = Player.MonthlyPackData;
        return id switch
        {
            Products.PiggyBank => BreakPiggyBank(),
            Products.SeasonPass => UnlockSeasonPass(),
            Products.MonthlyCard => UpdateMonthlyPackData(
                cards.MonthlyCardData,
                Info.MonthlyPackConfig.monthlyPackConfigData,
                MailDetail.MailType.MonthlyPack,
                "iap_to_remove_ads"
            ),
            Products.SuperMonthlyCard => UpdateMonthlyPackData(
                cards.SuperMonthlyCardData,
                Info.MonthlyPackConfig.superMonthlyPackConfigData,
                MailDetail.MailType.PremiumMonthlyPack,
                "iap_to_remove_ads_premium"
            ),
            Products.StarterPack => UpdateStarterPackData(),
            Products.UpgradePack => ContentsOf(StarterPackType.UpgradePack_8),
            _ when Products.IsRescueRevive(id) => BookRescueRevive(),
            _ when Data.metaEvent_RoadGift is { } road
                    && road.PackInfo?.levels.Find(level => level.IAPPackId == id) is { } level => UpdateFortuneTreeData(
                road,
                level
            ),
            _ when Data.metaEvent_RoadGift is { } road && road.NodeSoldAs(id) is { } node => UpdateRoadNode(road, node),
            _ when shop.diamondPacks.Find(pack => pack.packageId == id) is { } pack => UpdateDiamondPackData(pack),
            _ when shop.weeklyPacks.Find(pack => pack.packageId == id) is { } pack => UpdateWeeklyPackData(pack),
            _ when Info.specialOfferInfo.GetItem(id) is { } item => UpdateSpecialPackData(item),
            _ when Info.GetchapterPackInfos().Find(pack => pack.FullPackId == id) is { } pack => UpdateChapterPackData(
                pack
            ),
            _ when Constant.IsPiggyBankPackId(id) => UpdatePiggyPackData(),
            _ when Info.GetFortuneTreeTokenPack(id) is { } pack => UpdateFortuneTreeTokenPackData(pack),
            _ => new PackGrant(),
        };
    }

    /// <summary>
    /// Pays out the bank's own balance, which must be read before it is set to zero. The packs that
    /// IsPiggyBankPackId recognises go through UpdatePiggyPackData instead and leave this balance
    /// to OnPurchasePiggyBankSuccess.
    /// </summary>
    private static PackGrant BreakPiggyBank()
    {
        var grant = new PackGrant { Diamonds = (int)Player.piggyBank };
        Player.piggyBank = 0;
        Data.metaEvent_20_Data?.didBuyPiggyBank = true;
        return grant;
    }

    // Booked here and not by the rescue alone, which a revive that is delivered late no longer finds open.
    private static PackGrant BookRescueRevive()
    {
        Data.minigameRescueData.currentGameData?.isDie = false;
        return new PackGrant();
    }

    /// <summary>
    /// The grant is empty because the purchase only sets the paid flag. The event is logged before
    /// CreditPurchase sets isPayingUser, so player_pay_type tells whether the player had paid
    /// before: a first purchase logs false.
    /// </summary>
    private static PackGrant UnlockSeasonPass()
    {
        var pass = Player.seasonPassData;
        pass.paid = true;
        ApplicationManager.instance.LogEvent(
            "battle_pass_purchased",
            new()
            {
                ["battle_pass_season_id"] = pass.GetID(),
                ["player_pay_type"] = Data.isPayingUser,
                ["battle_pass_lv"] = pass.currentStep,
                ["player_lv"] = Player.level,
            }
        );
        return new PackGrant();
    }

    /// <summary>
    /// Splits a card three ways: instant rewards go into the grant, daily rewards into mail, and
    /// trigger rewards onto the player's monthly data. The expiry is worked out from the time of
    /// the grant, not the store's purchase date, so a late delivery does not shorten the card.
    /// </summary>
    private static PackGrant UpdateMonthlyPackData(
        MonthlyCardData card,
        MonthlyPackConfigData config,
        MailDetail.MailType mailType,
        string eventName
    )
    {
        card.SetIsPaid(true);
        card.CalculateExpiredDate(DateTimeHelper.Instance.GetTimeNow());
        LogProgress(eventName);
        Player.MonthlyPackData.AddTriggerReward(config.GetTriggerRewardEntries());

        var grant = PackGrant.File(config.GetInstantRewards());
        UtilitiesForWebserviceOffline.CreateMail(config.GetDailyRewards(), mailType);
        // Only a card with daily rewards raises the mailbox hint after the popups.
        grant.HasMail |= config.GetDailyRewards().Count > 0;
        Player.UpdateMonthlyPackData();
        return grant;
    }

    private static PackGrant UpdateStarterPackData()
    {
        LogProgress("iap_to_starter_pack");
        Player.StarterPackData.SetIsPaid(true);
        return ContentsOf(StarterPackType.StarterPack);
    }

    /// <summary>
    /// A missing config gives an empty grant, since the null carries through the whole chain to the
    /// empty list.
    /// </summary>
    private static PackGrant ContentsOf(StarterPackType type) =>
        PackGrant.File(Info.GetStarterPackConfig(type)?.ItemDatas.Select(item => item.RewardData) ?? []);

    /// <summary>
    /// The order sets the amount: a pack of 100 diamonds is first doubled to 200, and the event
    /// bonus is then worked out on the 200. VIP points are fixed before both steps, so neither
    /// raises them.
    /// </summary>
    private static PackGrant UpdateDiamondPackData(WSDiamondPack pack)
    {
        var grant = WithVipBonus(pack.rewards, marksAsJustBought: true);
        if (Data.metaEvent_DoubleFirstBuyDiamond is { } doubling && doubling.CanBuyX2(pack.packageId))
        {
            doubling.BoughtPack(pack.packageId);
            grant.Diamonds *= 2;
        }
        if (Data.metaEvent_18_Data is { IsInForce: true } bonus)
            grant.Diamonds = bonus.WithBonus(grant.Diamonds);
        return grant;
    }

    /// <summary>
    /// If the player's data has no entry for the pack, the marking is skipped and the rewards are
    /// still granted.
    /// </summary>
    private static PackGrant UpdateWeeklyPackData(WeeklyPackInfo pack)
    {
        Data.cashShopData.specialPacks.Find(own => own.packageId == pack.packageId)?.FinishBoughtSpecialPack();
        return WithVipBonus(
            pack.rewards,
            marksAsJustBought: pack.rewards.Exists(reward => reward.AsItem?.infoId == ItemID.diamond)
        );
    }

    // Booked here and not by the offer's screen, which a purchase that is delivered late no longer finds open.
    private static PackGrant UpdateSpecialPackData(SpecialOfferPackItemInfo item)
    {
        Data.specialOfferPackData.specialOffers.Find(offer =>
                offer.packs.Exists(own => own.packageId == item.packageId)
            )
            ?.MarkBought(item.packageId);
        ShopCounter.CountMission(MissionInfomation.MissionValueType.BuyInGachaShop, item.GetPremiumItemCount());
        return WithVipBonus(item.rewards, marksAsJustBought: true);
    }

    /// <summary>
    /// Raises the pack's VIP points by the running event: 30 points at a bonus of 50 percent become
    /// (50 + 100) * 30 / 100 = 45. The flag is only ever switched on here; passing false leaves an
    /// earlier true in place.
    /// </summary>
    private static PackGrant WithVipBonus(List<WSRewardData> rewards, bool marksAsJustBought)
    {
        var grant = PackGrant.File(rewards);
        grant.VipPoints = VipPointsWithBonus(grant.VipPoints);
        Player.justBoughtIAPPackage |= marksAsJustBought;
        return grant;
    }

    private static PackGrant UpdateChapterPackData(ChapterPackInfo pack)
    {
        Data.shopData.AddBoughtChapterPack(pack.chapter);
        return PackGrant.File(pack._rewards);
    }

    private static PackGrant UpdatePiggyPackData()
    {
        Log.Info("[PiggyBank] didBuyPiggyBank!");
        var grant = new PackGrant { Diamonds = Maths.RoundToInt(Player.CurrentPiggyBankSpent()) };
        // With no event data the comparison with null is false, so the pack pays no VIP points.
        // The same holds from the maximum level up: with a maximum of 3, index 2 still earns
        // points and index 3 does not.
        if (Player.piggyLevelIndex < Data.metaEvent_20_Data?.MaxPiggyLevel)
            grant.VipPoints = MetaEvent_20_Data.GetVippoinPiggyBank(Player.piggyLevelIndex);
        Player.OnPurchasePiggyBankSuccess();
        return grant;
    }

    private static PackGrant UpdateFortuneTreeTokenPackData(WSDiamondPack pack)
    {
        // Logs only the part after the last dot, so an id "a.b.pack_2" ends the event name with
        // pack_2; an id without dots is used whole.
        LogProgress($"iap_to_fortune_tree_{pack.packageId.Split('.')[^1]}");
        return PackGrant.File(pack.rewards);
    }

    private static PackGrant UpdateFortuneTreeData(
        MetaEvent_RoadGiftData road,
        EventSubmarineVolcanoPackLevelInfo level
    )
    {
        LogProgress($"iap_to_fortune_tree_{level.packId}");
        road.PackData.OnBuy(level.IAPPackId);
        return PackGrant.File(level.rewards);
    }

    private static PackGrant UpdateRoadNode(MetaEvent_RoadGiftData road, EventRoadGiftTracker node)
    {
        road.MarkBought(node);
        foreach (var goods in node.Item)
            UtilitiesForWebserviceOffline.CountPurchase(goods, countsForMissions: true);
        var grant = PackGrant.File(node.Item);
        // Points for the node's price come on top of those its goods may hold, without the event
        // bonus of WithVipBonus. A node with no price is valued as an empty PriceInfo.
        grant.VipPoints += RoadGiftItemView.VipPointsOf(node.Price ?? new PriceInfo());
        return grant;
    }

    /// <summary>VIP points as a diamond pack, a period pack or an offer pays them while their bonus event runs.</summary>
    public static int VipPointsWithBonus(int points) =>
        Data.GetAvailableMetaEventWithType(IEventData.Type.MetaEvent_00)
            is { IsInForce: true, eventDetail: WSEventMeta_00_Data bonus }
            ? Maths.CeilToInt((bonus.percentVipPointBonus + 100) * points / 100)
            : points;

    private static void LogProgress(string eventName) =>
        ApplicationManager.instance.LogEvent(
            eventName,
            new() { ["current_story"] = Data.storyModeData.currentMap, ["player_lv"] = Player.level }
        );
}
