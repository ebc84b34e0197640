/*
 * Checks the screens that sell offers and packs: special offers, cash shop, chapter packs, monthly
 * card, piggy bank and the notices about ads. A test sets remote values and player data first,
 * opens a screen through the menu or the shop, buys or watches, and then reads the player's data
 * and the screen. The helpers at the end share one order: OpenDailyOffer leaves a single item on
 * the list, BuyFirstItem taps it, and FinishPurchase agrees, waits and closes the popups. Time
 * limits are reached by moving TestClock and running a little, so that the open screen notices.
 */
using Vortelin.Platform;
using static Vortelin.Game.ItemInfo;

namespace Vortelin.Tests;

public sealed class OfferScreenTests : ShopTabTest
{
    /// <summary>As shipped there are no ads to be rid of.</summary>
    private const string WithAds = """{ "ad_show_frequency_v2": 3 }""";

    private const string EggOffer = "com.tallowfern.brivel.dailyoffer3";

    private static List<WSSpecialOfferPack> Offers => Data.specialOfferPackData.specialOffers;

    /// <summary>
    /// Looked up at every use, so after a restart it gives the offer of the loaded data. Single
    /// throws if there is no daily offer or more than one.
    /// </summary>
    private static WSSpecialOfferPack DailyOffer =>
        Offers.Single(offer => offer.type == SpecialOfferPackType.DailyOffer);

    private static SpecialOfferListController OfferList => One<SpecialOfferListController>();

    [Fact]
    public void As_offers_end_the_list_moves_on_to_the_weekly_one_and_then_says_that_none_is_left()
    {
        OpenMenu();
        Show(UIKeys.SpecialOffer);
        Assert.Equal(SpecialOfferPackType.PlayGameOffer, OfferList.Shown?.type);

        DailyOffer.timeLeft = 0;
        // The daily offer was ended by hand; the two hours also carry the first offer past its
        // end, so the list must skip both and land on the weekly one.
        TestClock.Move(TimeSpan.FromHours(2));
        RunSeconds(2);
        Assert.Equal(SpecialOfferPackType.WeeklyOffer, OfferList.Shown?.type);

        Offers.ForEach(offer => offer.timeLeft = 0);
        // The event is sent by hand, so the list has to react without waiting for time to run.
        EventSystemServiceStatic.DispatchAll(EventNames.SpecialOfferEnded);
        Assert.True(OfferList.emptyNote.IsActive);
    }

    [Fact]
    public void A_first_purchase_takes_the_ads_notice_off_the_open_shop()
    {
        // Set before the shop opens; without ads there would be no notice whose going could be
        // checked.
        SetRemoteValues(WithAds);
        OpenShop();
        Assert.True(Panel.removeAdsNotice.ActiveSelf);

        IAPManager.instance.InitiatePurchase(Products.RemoveAds);
        FinishPurchase();
        Assert.False(Panel.removeAdsNotice.ActiveSelf);
    }

    [Fact]
    public void The_ads_notice_explains_itself_and_a_section_can_be_switched_to()
    {
        SetRemoteValues(WithAds);
        OpenShop();
        Panel.OnClickButtonRemoveAdsInfo();
        RunSeconds(0.5f);
        Assert.True(Shows(Loc.Get("UI/RemoveAdsDetails")));
        // Closes the explanation, so that the switch is made on the bare shop.
        PressBack();

        Panel.SwitchToTab(2);
        Assert.Equal(2, Panel.getCurrentTabIndex());
    }

    [Fact]
    public void The_upgrade_pack_uses_the_starter_packs_screen_and_leaves_that_pack_on_sale()
    {
        OpenMenu();
        Hub.ShowGuiUpgradePack();
        RunSeconds(1);
        // Taken before the purchase, so the same object must receive the 220 soul stones. If there
        // is none, the comparison with null fails the test.
        var mount = Data.mountData.GetMountDetail(IMountInfo.MountType.Brivel_08);

        One<GuiStarterPack>().price.OnClickBuyBtn();
        FinishPurchase();

        Assert.Equal((220, false, ""), (mount?.soulStone, Player.StarterPackData.Paid, Hub.TopKey));

        // Once the mount is owned, the same screen must show another hint.
        mount?.ForcedSummon();
        Hub.ShowGuiUpgradePack();
        Assert.Equal("StarterPack/HintOwned", One<GuiStarterPack>().txtHint.Key);
    }

    [Fact]
    public void An_offer_counts_its_own_purchase_only_and_stays_sold_after_a_restart()
    {
        OpenDailyOffer(EggOffer);
        var countLeft = DailyOffer.countLeft;

        // A purchase that belongs to another product, made while the offer is open, must leave its
        // count alone.
        IAPManager.instance.InitiatePurchase(Products.RemoveAds);
        FinishPurchase();
        Assert.Equal(countLeft, DailyOffer.countLeft);

        BuyFirstItem();
        Assert.Equal((countLeft - 1, true), (DailyOffer.countLeft, OfferList.page.rows[0].soldIcon.IsActive));
        Assert.Equal("Shop/SoldOut", OfferList.page.rows[0].soldText.Key);
        StartGame();
        // Read from the restarted game: of the two purchases only the offer's own is kept in its
        // list.
        Assert.Equal([EggOffer], DailyOffer.boughtPacksId);
    }

    [Fact]
    public void Only_the_premium_eggs_of_an_offer_count_for_the_shop_mission()
    {
        OpenDailyOffer(EggOffer);
        MenuCheats.Advance(maps: 20, level: 12);
        var missions = Data.missionData;
        var mission = missions.currentMissions.Single(mission =>
            mission.GetMissionInfo()?.type == MissionInfomation.MissionValueType.BuyInGachaShop
        );
        // The mission found above now also stands in the starter list. Progress made through
        // either list lands on this one object, and 1 is expected in all.
        missions.currentStarterMissions.Add(mission);

        BuyFirstItem();

        Assert.Equal(1, mission.currentValue);
    }

    [Fact]
    public void A_free_item_is_saved_before_its_popups_with_each_egg_in_its_own_mail()
    {
        var gift = Info.specialOfferInfo.dailyFreeItems[0];
        // Seven diamonds and four eggs of two kinds; three new mails are expected below.
        gift.rewards = [new(ItemID.diamond, 7), new(ItemID.petEggFire, 3), new(ItemID.petEgg2, 1)];
        OpenDailyOffer(gift.packageId);
        var (diamonds, mails) = (Player.diamond, Data.mailBoxData.listMails.Count);
        // With this set, the free item is handed out on the tap without a video to watch.
        Player.CanRemoveAdsReward = true;

        Finger.Tap(OfferList.page.rows[0].shopBuyButton);
        RunSeconds(0.5f);
        // The restart comes while the popups are still open, so rewards saved only on closing them
        // would be lost here.
        StartGame();

        Assert.Equal((diamonds + 7, mails + 3), (Player.diamond, Data.mailBoxData.listMails.Count));
        Assert.False(DailyOffer.HasFreeItem);
    }

    [Fact]
    public void A_video_that_is_broken_off_leaves_the_offers_usable_at_once()
    {
        OpenDailyOffer(Info.specialOfferInfo.dailyFreeItems[0].packageId);
        Finger.Tap(OfferList.page.rows[0].shopBuyButton);
        // Breaks off the video, which must leave the item unclaimed. The next tap follows with no
        // time run in between, so nothing may still block the row.
        PressBack();
        Assert.True(DailyOffer.HasFreeItem);

        Finger.Tap(OfferList.page.rows[0].shopBuyButton);
        WatchVideo();
        Assert.False(DailyOffer.HasFreeItem);
        Assert.Equal("Shop/Claimed", OfferList.page.rows[0].soldText.Key);
    }

    [Theory]
    [InlineData(ResourceType.Gold, "gold")]
    [InlineData(ResourceType.Diamond, "diamond")]
    public void A_video_for_free_gold_or_diamonds_is_reported_and_takes_the_arrow_off_its_section(
        ResourceType type,
        string placement
    )
    {
        OpenShop();
        // One daily free turn is used up for both kinds, so that the mark on the section rests on
        // the video alone.
        Data.FreeDailyData.Minus(FreeDailyType.GoldShop, 1);
        Data.FreeDailyData.Minus(FreeDailyType.DiamondShop, 1);
        // One more is left for today.
        Data.videoAdData.earnedGoldCount = Info.videoAdInfo.MaxEarnGoldPerDay - 1;
        // With one short of the day's limit, the video watched below is the last, and afterwards
        // nothing is left to mark the section for.
        Data.videoAdData.earnedDiamondCount = Info.videoAdInfo.MaxEarnDiamondPerDay - 1;
        // Moves past the wait before the next video, and the two seconds let the open shop notice.
        TestClock.Move(TimeSpan.FromMinutes(15));
        RunSeconds(2);

        Assert.True(IsSectionMarked());
        ScrollAndTap(Scenes.FindAll<FreeResourceRow>().Single(row => row.type == type).shopBuyButton);
        // The start is reported with the tap, the completion only after the video was watched to
        // its end.
        Assert.Equal((1, 0), (CountReported("ad_start"), CountReported("ad_complete")));
        WatchVideo();
        Assert.Equal((1, 1), (CountReported("ad_start"), CountReported("ad_complete")));
        Assert.False(IsSectionMarked());

        // Toggles and controllers are paired by position, so both lists must keep the same order.
        // The section is found by comparing the names of two different enums, which works only
        // while both spell the kind alike.
        bool IsSectionMarked() =>
            Hub.noticeBadgeManager.IsShowingBadgeForPanel(
                Panel.toggles.Zip(Panel.controllers).Single(pair => $"{pair.Second.id}" == $"{type}").First
            );

        int CountReported(string name)
        {
            // Gives the log time to be written before it is read.
            RunSeconds(2);
            return ReadLog("analytics").Count(line => line.Contains($"event {name} placement={placement}"));
        }
    }

    [Fact]
    public void A_stamina_discount_is_what_the_exchange_takes()
    {
        Info.cashShopInfo.wingPacks[0].diamondObscured = 10;
        OpenMenu();
        // The discount has to be in place before the screen opens, as its label shows the old and
        // the new price together.
        Data.listMetaEventData =
        [
            new()
            {
                myType = IEventData.Type.MetaEvent_03,
                timeToInActive = DateTime.MaxValue,
                eventDetail = new WSEventMeta_03_Data { percentDiamondDecrease = 15 },
            },
        ];
        Player.diamond = 10;
        Show(UIKeys.CashShop);

        // Fifteen percent off 10 is 8.5, shown and charged as 9, so 10 - 9 leaves one diamond.
        Finger.Tap("10 9");
        RunSeconds(1);
        Finger.Tap("OK");
        RunSeconds(1);

        Assert.Equal(1, Player.diamond);
    }

    [Fact]
    public void A_period_pack_is_off_sale_until_its_days_are_over()
    {
        OpenMenu();
        Show(UIKeys.CashShop);
        var page = Scenes.FindAll<WeeklyPackController>()[0];

        page.OnClickBuy();
        FinishPurchase();
        // At 5.9 days the pack must still be off sale. The later 1.1 days make seven, and the
        // seconds run in between carry it just past the end.
        TestClock.Move(TimeSpan.FromDays(5.9));
        RunSeconds(2);
        Assert.False(page.btnBuy.Interactable);

        TestClock.Move(TimeSpan.FromDays(1.1));
        RunSeconds(2);
        Assert.True(page.btnBuy.Interactable);
    }

    [Fact]
    public void A_subscription_can_be_ended_and_taken_again_which_adds_to_its_days()
    {
        const string Subscription = "com.tallowfern.brivel.weeklysub1";
        Info.cashShopInfo.weeklyPacks[0].packageId = Subscription;
        OpenMenu();
        // The id is replaced in the shop's data and in the screen's own list, since the two have
        // to name the same pack. Both happen before the screen is shown.
        Hub.GetScreen<CashShopManager>(UIKeys.CashShop).specialPackController.specialPackUIInfo.packs[0].packageId =
            Subscription;
        Show(UIKeys.CashShop);
        One<SpecialPackController>().Turn(1);
        RunSeconds(1);
        var page = Scenes.FindAll<WeeklyPackController>()[0];

        Finger.Tap(page.btnSubcribe);
        FinishPurchase();
        Finger.Tap(page.btnUnsubcribe);
        RunSeconds(0.5f);
        Finger.Tap(page.btnSubcribe);
        FinishPurchase();

        var pack = Data.cashShopData.specialPacks.Single(pack => pack.packageId == Subscription);
        // Two weeks make 14 days, but some seconds have passed since, and Days gives whole days
        // only, hence 13. Ending the subscription must not take away the days already paid for.
        Assert.Equal((true, 13), (pack.isSubscribed, (pack.expireTime - DateTimeHelper.Instance.GetTimeNow()).Days));
    }

    [Fact]
    public void The_remove_ads_popup_sells_its_pack_and_goes_with_the_notice()
    {
        SetRemoteValues(WithAds);
        OpenMenu();
        Show(UIKeys.CashShop);
        // Kept from before the purchase, so that the checks at the end look at the same screen.
        var shop = One<CashShopManager>();
        Finger.Tap("Remove ads");
        RunSeconds(1);

        TapAPrice();
        FinishPurchase();
        RunSeconds(1);

        Assert.Equal((true, Products.RemoveAds), (Data.isPayingUser, Player.idIAPPackageBoughtRecent));
        Assert.False(shop.removeAdsController.Node.IsActive || shop.anyPurchaseWillRemoveAds.IsActive);
    }

    [Fact]
    public void The_chapter_packs_open_by_themselves_after_a_lost_map_and_then_rest()
    {
        // The stage number lies beyond what the test reaches, which keeps that feature from
        // opening and getting in the way of the packs.
        SetRemoteValues("""{ "stage_unlock_fortune_tree": "999" }""");
        MenuCheats.Advance(maps: Info.chapterPackAuToPopupUnlockStage, level: 12);
        OpenMenu();
        new BattlePlan { Map = Data.storyModeData.currentMap, IsFirstVisit = true }.Launch();
        RunUntil(() => BattlePlan.IsReadyForTouch);
        Finger.Tap(new Vector2(384, 300));
        RunSeconds(3);
        (MainMenuScreenController.holdsBackOffers, Data.countSessionOnPerDay, Data.isPayingUser) = (false, 1, true);
        // Ends the battle as lost directly instead of playing it to defeat.
        GamePlayManager.instance.SetUpEndGame(_isWin: false);
        RunUntil(() => Scenes.CurrentName == SceneNames.MainMenu && !SceneLoader.isLoading, 30);

        // Other screens may come first, so they are closed one by one until the packs are on top.
        // The limit turns an endless wait into a failure with a message.
        for (var presses = 0; Hub.TopKey != UIKeys.ChapterPack; presses++)
        {
            Assert.True(presses < 20, "The packs never came.");
            PressBack();
            RunSeconds(1);
        }

        // Showing the packs sets a new count of lost battles to wait for, and any value from 3 to
        // 5 is accepted.
        Assert.InRange(Data.shopData.loseBattleCountToShowChapterPack, 3, 5);
    }

    [Fact]
    public void A_monthly_card_that_runs_out_on_screen_loses_its_timer()
    {
        OpenMenu();
        Player.MonthlyPackData.MonthlyCardData.SetIsPaid(true);
        Show(UIKeys.MonthlyPack);
        var timer = One<GuiMonthlyPack>().guiMonthlyCard.panelExpired;
        // The moves add up. Right after payment a little less than 30 days is left, so 29 full
        // ones; after 28 days it is one, in the singular. The two days that follow pass the end.
        foreach (var (days, text) in ((int, string)[])[(0, "29 full days left"), (28, "1 full day left")])
        {
            TestClock.Move(TimeSpan.FromDays(days));
            RunSeconds(2);
            Assert.Equal(text, timer.txtTime.Text);
        }

        TestClock.Move(TimeSpan.FromDays(2));
        RunSeconds(2);

        Assert.Equal((false, false), (timer.Node.IsActive, Player.MonthlyPackData.MonthlyCardData.Paid));
    }

    [Fact]
    public void The_chapter_popup_opens_at_its_chapter_and_closes_with_the_last_pack()
    {
        OpenMenu();
        MenuCheats.Advance(maps: 10, level: 1);
        var bought = new List<int>();
        // The popup opens at chapter 3 although 1 and 2 are unsold, and must go back to them
        // afterwards, so the purchases report 3, 1, 2.
        Show(UIKeys.ChapterPack, new ChapterPackPopupUIData { Chapter = 3, OnBuyPackSuccess = bought.Add });

        // The search also finds cards that are out of view, so the first one a finger can reach is
        // taken.
        Finger.Tap(Scenes.FindAll<ChapterPackItemUI>().First(card => UiProbe.PointToTap(card.chest) != null).chest);
        Assert.IsType<PopupInfoController>(TopPopup);
        PressBack();

        for (var pack = 0; pack < 3; pack++)
        {
            TapAPrice();
            FinishPurchase();
        }

        Assert.Equal([3, 1, 2], bought);
        Assert.Equal("", Hub.TopKey);
    }

    [Fact]
    public void The_chapter_packs_leave_the_map_once_the_last_is_bought()
    {
        MenuCheats.Advance(maps: 21, level: 1);
        var story = Data.storyModeData;
        // Assigned from right to left, so all three end up at the current stage.
        Data.minigameRescueData.lastClearedStageIndex = story.lastCurrentStage = story.currentStage;
        story.ClearSelection();
        OpenMenu();
        Show(UIKeys.Battle);
        RunSeconds(3);
        One<GuiChapterPackItem>().OnClick();
        RunSeconds(1);
        // The number is read once, before the first purchase, so the rounds don't depend on what
        // the call returns after packs have been bought.
        for (var left = Shop.GetCurrentChapterPacks().Count; left > 0; left--)
        {
            TapAPrice();
            FinishPurchase();
        }

        Assert.Equal(UIKeys.Battle, Hub.TopKey);
        Assert.Empty(Scenes.FindAll<GuiChapterPackItem>());
    }

    [Fact]
    public void The_offers_that_open_by_themselves_follow_one_another_and_leave_the_menu_free()
    {
        SetRemoteValues("""{ "stage_unlock_fortune_tree": "999" }""");
        MenuCheats.Advance(maps: 12, level: 12);
        MenuCheats.SkipIntroductions();
        (MainMenuScreenController.holdsBackOffers, Data.countSessionOnPerDay) = (false, 2);
        LoadMenu();

        // Which of the three comes first is left open; what counts is that the special offer
        // follows when it is closed. The waits are the checks here, as there is no assertion.
        RunUntil(() => Hub.TopKey is UIKeys.MonthlyPack or UIKeys.StarterPack or UIKeys.PiggyBank);
        RunSeconds(1);
        PressBack();
        RunUntil(() => Hub.TopKey == UIKeys.SpecialOffer);
        RunSeconds(1);
        PressBack();

        RunUntil(() => Hub.IsFree);
    }

    [Fact]
    public void The_piggy_bank_is_offered_once_while_its_event_runs_and_again_when_it_has_just_filled()
    {
        // Stage numbers out of reach keep the other features and packs from taking the place of
        // the piggy bank.
        SetRemoteValues(
            """{ "stage_unlock_fortune_tree": "999", "enable_starter_pack": "999", "enable_monthly_pack": "999" }"""
        );
        MenuCheats.Advance(maps: Info.piggyBankPopupUnlockStage, level: 12);
        OpenMenu();

        Assert.True(IsOffered());
        Assert.False(IsOffered());
        // Fills the bank beyond its limit, which earns it one more showing.
        Player.UpdatePiggyBalance(99999);
        Assert.True(IsOffered());
        Assert.False(IsOffered());

        // Loads the menu anew and so uses up a showing: the order of the four calls matters, and
        // none can be repeated for a check.
        static bool IsOffered()
        {
            (MainMenuScreenController.holdsBackOffers, Data.countSessionOnPerDay) = (false, 2);
            Data.isShowedPackOnSessionPerDay = false;
            LoadMenu();
            // An offer may be open already or still wait in the queue behind another.
            return Hub.TopKey == UIKeys.PiggyBank || Hub.FlowQueue.Any(flow => flow.Key == UIKeys.PiggyBank);
        }
    }

    [Fact]
    public void The_prompts_video_pays_at_once_for_the_holder_of_a_royal_card()
    {
        // The holder needs no video, so WatchVideo is never called. The earliest possible time
        // makes gold available at once, and starting from zero lets the balance equal the reward.
        OpenMenu();
        (Player.CanRemoveAdsReward, Player.gold, Data.videoAdData.nextEarnGoldTime) = (true, 0, DateTime.MinValue);
        ApplicationManager.instance.PromptForBuyGold(1);
        RunSeconds(1);

        One<PromptForResourceController>().OnWatchClick();
        RunSeconds(1);

        Assert.Equal(Info.videoAdInfo.goldEarnedPerVideo, Player.gold);
    }

    [Fact]
    public void Without_store_or_ads_every_screen_opens_explains_and_closes()
    {
        Settings = new()
        {
            Services = new() { Store = Availability.Unavailable, Ads = Availability.Unavailable },
        };
        RestartGame();
        OpenMenu();
        Player.UpdatePiggyBalance(10);
        RunSeconds(5);

        string[] keys =
        [
            UIKeys.CashShop,
            UIKeys.SpecialOffer,
            UIKeys.PiggyBank,
            UIKeys.MonthlyPack,
            UIKeys.StarterPack,
            UIKeys.ChapterPack,
        ];
        foreach (var key in keys)
        {
            Show(key);
            // The cash shop is turned one page on, so that a pack with a price comes into reach.
            if (key == UIKeys.CashShop)
                One<SpecialPackController>().Turn(1);
            RunSeconds(1);
            TapAPrice();
            RunSeconds(1);
            Assert.Contains(Loc.Get("Error/CantConnectToAppStore"), Texts);
            CloseAllPopups();
            PressBack();
            RunSeconds(1);
            // An empty key means that the menu is back without a screen, which the next round of
            // the loop needs.
            Assert.Equal(("", false), (Hub.TopKey, Data.isPayingUser));
        }
    }

    [Fact]
    public void The_piggy_shows_its_savings_anew_when_the_purchase_popup_closes()
    {
        OpenMenu();
        Show(UIKeys.PiggyBank);
        var savings = One<PiggyBankRowController>().textDiamond;
        PopupManager.Instance.CreatePopupValidateIAP();
        Player.UpdatePiggyBalance(100);
        // While the popup is open, the savings must still show the old amount.
        Assert.StartsWith("0/", savings.Text);

        TopPopup?.Close();

        Assert.StartsWith($"{Player.CurrentPiggyBankSpent():0}/", savings.Text);
        // Guards the line above: with a balance of zero, the text from before would also have
        // matched.
        Assert.NotEqual(0, Player.CurrentPiggyBankSpent());
    }

    private static void OpenDailyOffer(string onlyItem)
    {
        OpenMenu();
        // Only one pack is left, so rows[0] is sure to be the wanted item. It must happen after
        // the menu has loaded the data and before the screen builds its rows.
        DailyOffer.packs = [new() { packageId = onlyItem }];
        Show(UIKeys.SpecialOffer);
        Finger.Tap("Daily");
        RunSeconds(0.5f);
    }

    private static void BuyFirstItem()
    {
        Finger.Tap(OfferList.page.rows[0].shopBuyButton);
        FinishPurchase();
    }

    /// <summary>In marbles, or in dollars while the store can't be reached.</summary>
    private static void TapAPrice() =>
        Finger.Tap(
            Scenes
                .FindAll<Label>()
                .FindAll(label => label.Text.Contains('$') || label.Text.Contains("marble"))
                .Select(label => label.Node.GetInParents<Button>())
                .First(button => button != null && UiProbe.PointToTap(button) != null)!
        );

    /// <summary>
    /// The two seconds let the purchase and its popups arrive. These are closed at the end, as they
    /// would otherwise lie over whatever the test taps next.
    /// </summary>
    private static void FinishPurchase()
    {
        AgreeToBuy();
        RunSeconds(2);
        CloseAllPopups();
    }

    private static void CloseAllPopups()
    {
        // The popups are looked at anew on every round, since closing one may bring the next.
        // Toasts don't count, or the loop would press on because of them.
        for (var presses = 0; PopupManager.Instance.popupsActive.Any(popup => popup is not ToastController); presses++)
        {
            Assert.True(presses < 30, "The popups stay open.");
            PressBack();
            RunSeconds(1);
        }
    }
}
