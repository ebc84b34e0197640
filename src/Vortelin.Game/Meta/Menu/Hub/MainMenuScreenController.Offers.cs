/*
 * Decides which offers join the flow queue after a visit to the menu begins, runs the interstitial
 * ad step, and builds the data for the monthly and starter pack screens. CheckShowUI calls
 * CheckShowRandomUI, CheckChapterPack and CheckSpecialOffer in that order, and each may append an
 * offer through QueueOffer; only the first is bound to one offer a session. The ad step is itself
 * a flow of the queue, which its finish callback ends before starting the next.
 */
using System.Globalization;

namespace Vortelin.Game;

// When an offer or an ad is put before the player, and what the pack screens are given.
public sealed partial class MainMenuScreenController
{
    /// <summary>
    /// Holds the start date of the last piggy bank event that was offered, as written by
    /// PiggyEventStart.
    /// </summary>
    private const string PiggyOfferedKey = "EVENT_PIGGY_START_TIME";

    /// <summary>
    /// Null until the event has started. A start on 5 March 2024 gives 05/03/2024 whatever the
    /// device's language, so the saved text can be compared with it later.
    /// </summary>
    private static string? PiggyEventStart =>
        Data.metaEvent_20_Data is { hasStarted: true } piggy
            ? piggy.timeToActive.ToString("dd/MM/yyy", CultureInfo.InvariantCulture)
            : null;

    /// <summary>
    /// The flag chooses whose paid state and expiry are read, while prices and rewards come from
    /// the config, so the caller must pass the two that belong together.
    /// </summary>
    public GuiMonthlyCardData GetMonthlyCardData(MonthlyPackConfigData config, bool isNormalCard)
    {
        var card = isNormalCard ? Player.MonthlyPackData.MonthlyCardData : Player.MonthlyPackData.SuperMonthlyCardData;
        var benefits = config.Rewards.ConvertAll(entry => new GuiMonthlyCardItemData(
            entry.DescKey,
            entry.Type,
            entry.RewardData,
            entry.Type == MonthlyRewardType.RemoveRewardAds
        ));
        return new(
            config.ProductId,
            config.OriginalPricePercent,
            config.TotalDiamondValue,
            card.Paid,
            card.ExpiredDay,
            benefits
        );
    }

    /// <summary>A forced notice stays up whatever the player does.</summary>
    public void ShowNotificationUpdate(bool isForce)
    {
        SLog.LogError("Has Update");
        // When forced, there is no cancel button and submitting leaves the dialog up, so it is
        // still there when the player returns from the store page.
        PopupManager.Instance.CreatePopupDialog(
            Loc.Get("UI/Notice"),
            Loc.Get(isForce ? "UI/ForceUpdateDesc" : "UI/NotifyUpdateDesc"),
            Loc.Get("UI/UpdateNow"),
            Loc.Get("UI/Remind_RatingUs_Button_Later"),
            () => Services.Device.OpenUrl(Constant.LINK_RATE_APP),
            null,
            isRemoveOnSubmit: !isForce,
            hasCancelBtn: !isForce
        );
    }

    /// <summary>At most one offer in a run, and only in every second session of a day.</summary>
    private void CheckShowRandomUI()
    {
        // Sessions 1 and 3 of a day stop here, while 2 and 4 go on.
        if (Data.isShowedPackOnSessionPerDay || Data.countSessionOnPerDay % 2 != 0)
            return;
        // Set before anything is known to be due, so a run with no offer uses up the session's
        // turn as well.
        Data.isShowedPackOnSessionPerDay = true;

        (string Key, bool IsDue)[] offers =
        [
            (UIKeys.MonthlyPack, CheckShowMonthlyPack()),
            (UIKeys.StarterPack, CheckBestDeal()),
            (UIKeys.PiggyBank, CheckShowPiggyBank()),
        ];
        List<string> due = [.. offers.Where(offer => offer.IsDue).Select(offer => offer.Key)];
        if (due.Count == 0)
            return;
        var pick = due.GetRandom();
        QueueOffer(pick);
        // Saved only when the bank is the one picked; if another offer wins the draw, this period
        // stays due.
        if (pick == UIKeys.PiggyBank && PiggyEventStart is { } start)
            Preferences.SetText(PiggyOfferedKey, start);
    }

    /// <summary>
    /// The isOffer mark makes StartFlow ignore clicks for a moment after the screen opens.
    /// </summary>
    private void QueueOffer(string key) => flowQueue.Enqueue(new(key, new(FlowType.Screen, isOffer: true)));

    private static bool IsKnownFeature(string key) =>
        Data.CheckFeatureAvailable(key) && Data.CheckFeatureUnlockValid(key);

    private static bool CheckShowMonthlyPack() =>
        !Data.IsFirstInit && !Player.CanRemoveAdsReward && IsKnownFeature(FeatureKeys.MonthlyPack);

    private static bool CheckBestDeal() => IsKnownFeature(FeatureKeys.StarterPack);

    /// <summary>Once for each period of the event, and when the bank has just become full.</summary>
    private static bool CheckShowPiggyBank()
    {
        if (Data.storyModeData.currentMap < Info.piggyBankPopupUnlockStage)
            return false;
        // A new period is enough by itself, even with a bank that is not full, and leaves the flag
        // below untouched.
        if (PiggyEventStart is { } start && start != Preferences.GetText(PiggyOfferedKey))
            return true;
        if (!Player.IsPiggyBankActive() || !Player.IsPiggyBankFull() || !WILL_SHOW_PIGGY_UI)
            return false;
        // Cleared so that a full bank counts once, until the flag is set again.
        WILL_SHOW_PIGGY_UI = false;
        return true;
    }

    private void CheckChapterPack()
    {
        if (
            justLose
            && Data.storyModeData.currentMap >= Info.chapterPackAuToPopupUnlockStage
            && Data.shopData.loseBattleCountToShowChapterPack < 1
            && Data.shopData.GetCurrentChapterPacks().Count > 0
        )
            QueueOffer(UIKeys.ChapterPack);
    }

    private void CheckSpecialOffer()
    {
        if (!Data.IsSpecialOfferEnabled() || homePanel.homeScreenResponse.specialOffers is not { } offers)
            return;
        // Both types share one screen, so it is queued once even if both can pop up.
        if (CanPopUp(SpecialOfferPackType.Starter) || CanPopUp(SpecialOfferPackType.PlayGameOffer))
            QueueOffer(UIKeys.SpecialOffer);

        // Only the last offer of a type counts; an earlier one that can pop up is ignored.
        bool CanPopUp(SpecialOfferPackType type) => offers.FindLast(offer => offer.type == type) is { CanPopup: true };
    }

    private void CheckShowAdsInterstitial()
    {
        var rescue = Data.minigameRescueData;
        Action finish = HandleResponseAdInterstitial;
        Action<Action?> removeAds = HandleResponseAdInterstitialWithRemoveAds;
        if (WasStoryWon != null || WasTowerWon != null || rescue.HasFinishedGame)
        {
            // The first result that is not null wins: a lost story battle gives false here and
            // does not fall through to the tower.
            var isWin = WasStoryWon ?? WasTowerWon ?? rescue.isLastGameWin;
            InterstitialAdHelper.CheckAndShowAdsStoryMode(Data.storyModeData.currentMap, isWin, finish, removeAds);
        }
        else
        {
            InterstitialAdHelper.CheckAndShowAds(finish, removeAds);
        }
        Data.didShowReviveVideoAd = false;
    }

    private void HandleResponseAdInterstitial()
    {
        // The ad's flow must leave the queue first, or CheckProcessNext would find it at the head
        // and start it again.
        CheckFlowQueue(UIKeys.AdsInterstitial);
        CheckProcessNext();
    }

    /// <summary>
    /// Opens the pack directly, not through the queue, and passes the ad helper's callback on as
    /// the screen's OnFinish.
    /// </summary>
    private void HandleResponseAdInterstitialWithRemoveAds(Action? onHideAds) =>
        TriggerShowUI(UIKeys.MonthlyPack, new GuiMonthlyPackData { OnFinish = onHideAds });

    /// <summary>
    /// Returns null, after logging an error, when the type has no config, so callers must handle
    /// that.
    /// </summary>
    private GuiStarterPackData? GetStarterPackData(StarterPackType type)
    {
        if (Info.GetStarterPackConfig(type) is not { } config)
        {
            Log.Error($"<######> Pack type: {type} is null");
            return null;
        }
        return new GuiStarterPackData
        {
            ProductId = config.ProductId,
            KeyName = config.KeyName,
            BrivelSprite = config.BrivelSprite,
            Brivel = Data.mountData.GetMountDetail(config.Brivel),
            OriginalPricePercent = config.OriginalPricePercent,
            ItemDatas = config.ItemDatas.ConvertAll(item => new GuiStarterPackItemData(item.Rarity, item.RewardData)),
            OnPurchaseSuccess = () =>
            {
                // The battle screen may not exist at the time of purchase, in which case only the
                // home panel's button is refreshed.
                FindScreen<BattleController>(UIKeys.Battle)?.storyModeController?.CheckAndShowEventBtn();
                homePanel.CheckActiveStarterPackButton();
            },
        };
    }
}
