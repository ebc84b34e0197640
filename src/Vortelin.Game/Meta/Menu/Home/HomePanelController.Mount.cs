/*
 * Draws the block under the mount and handles its buttons. RefreshDataHome redraws it, and
 * ControlFor picks the one control that fits the mount's level, soul stones and the player's gold.
 * The upgrade button leads to the Feed routine, or to the gold prompt when gold is short. Both ads
 * take one path: a dialog, WatchAd, a request to the service, then PayForAd, which runs the grant
 * that was passed along.
 */
namespace Vortelin.Game;

// The block under the mount: its level, and feeding it with gold that may come from an ad.
public sealed partial class HomePanelController
{
    private const int FirstMapWithGoldAds = 5;
    private const int AdGoldPerStoryLevel = 100;
    private const int AdGoldPerWatch = 50;
    private const int MostAdSoulStones = 5;

    public required Label txtLvBrivel;
    public required ProgressBar barLevel;
    public required RollingNumber txtPriceUpgrade;
    public required RollingNumber txtPriceUpgrade2;
    public required Node txtMax;
    public required Button buttonUpgrade;
    public required Button buttonEvol;
    public required Button buttonEvolMax;
    public required AdsButton btnWatchADS;
    public required AdsButton btnSoulsADS;
    public required Image iconSoulsADS;
    public required Image iconSoulsEvole;
    public required Label txtPriceSoul;
    public required Label txtPriceSoulMiss;
    public required Image imageGun;
    public required Node particleLevelUp;

    /// <summary>
    /// Counts ads of both kinds, earned or not, for as long as this panel lives; it isn't saved. It
    /// raises the gold in GrantAdGold.
    /// </summary>
    private int tempWatchCount;

    private static MountDetail? Mount => Data.mountData.currentMountDetail;

    /// <summary>Whether the feeding button has its place, and would feed.</summary>
    public bool CanFeed =>
        Mount is { } mount
        && Player.gold >= mount.expLimit
        && ControlFor(mount, isCapped: mount.level == mount.levelMax) == buttonUpgrade;

    public void RefreshDataHome()
    {
        eggBtn.Node.SetActive(Data.storyModeData.currentMap >= Info.eggDropUnlock);
        RefreshModeButtons();
        // Without a mount the block stays as it was, but the badges are still worked out.
        if (Mount is { } mount)
            ShowMountBlock(mount);
        CalculateNotificationBadge();
    }

    public void OnClickButtonUpgrade()
    {
        // With no mount the comparison with null is false, so Feed is started and ends at once.
        if (Player.gold < Mount?.expLimit)
            OnClickBuyCoin();
        else
            StartRoutine(Feed(isFakeService: false));
    }

    /// <summary>The tutorial's feeding, which the service doesn't hear of.</summary>
    public void OnClickButtonFeedFake() => StartRoutine(Feed(isFakeService: true));

    public void OnClickBuyCoin()
    {
        // Passes the whole cost, not the shortfall: with 300 gold and a cost of 500 the prompt
        // gets 500.
        if (Mount is { } mount && Player.gold < mount.expLimit)
            ApplicationManager.instance.PromptForBuyGold(mount.expLimit);
    }

    public void OnBuySoulClick()
    {
        if (Mount is { } mount)
            PopupManager.OfferSoulStoneShop(mount, () => Hub.GoToScreen(ScreenID.ShopSoulstone));
    }

    public void ShowConfirmWatchAds() => ConfirmAd(OnWatchClick);

    public void ShowConfirmWatchSoulAds() => ConfirmAd(OnWatchSoulClick);

    public void OnWatchClick() => WatchAd("resource_prompt_gold", GrantAdGold);

    public void OnWatchSoulClick() => WatchAd("resource_prompt_soulstone", GrantAdSoulStones);

    private void ShowMountBlock(MountDetail mount)
    {
        txtLvBrivel.Text = $"{Loc.Get("ShipPatrol/Level_2")} {mount.level}/{mount.levelMax}";
        // The cast keeps the fraction: level 3 of 10 gives 0.3, where whole-number division would
        // give 0.
        barLevel.Fraction = (float)mount.level / mount.levelMax;
        txtPriceUpgrade.RollTo(mount.expLimit - mount.exp);
        txtPriceUpgrade2.RollTo(mount.expLimit - mount.exp);
        // Levels count from 1 and the list from 0, so level 1 takes the first entry; the list
        // needs an entry for every level the mount can reach.
        imageGun.Sprite = mount.myInfo.gunInfo.bulletsInfo[mount.level - 1].bulletSprite;
        iconSoulsADS.Sprite = iconSoulsEvole.Sprite = mount.mySoulStoneInfo?.icon;
        txtPriceSoul.Text = StringUtils.FormatNumberCurrency(mount.numSoulStoneNeedToEvolve);
        txtPriceSoulMiss.Text = $"{mount.soulStone:N0}/{txtPriceSoul.Text}";
        monsterFarmController.StarsRefreshMount();

        var isCapped = mount.level == mount.levelMax;
        txtMax.SetActive(isCapped);
        // Each control is compared with this one, so exactly one of the five shows.
        var control = ControlFor(mount, isCapped);
        buttonEvol.Node.SetActive(control == buttonEvol);
        buttonEvolMax.Node.SetActive(control == buttonEvolMax);
        buttonUpgrade.Node.SetActive(control == buttonUpgrade);
        btnSoulsADS.SetActiveButton(control == btnSoulsADS);
        btnWatchADS.SetActiveButton(control == btnWatchADS);
    }

    /// <summary>
    /// The order decides. Enough soul stones offer the evolution even below the top level; a mount
    /// at its top level can't be fed, so it gets the soul stone ad, or buttonEvolMax when no
    /// evolution is left. Only then does gold matter.
    /// </summary>
    private Component ControlFor(MountDetail mount, bool isCapped)
    {
        var canEvolveFurther = mount.levelEvolution < MountData.levelEvolutionMax;
        if (canEvolveFurther && mount.soulStone >= mount.numSoulStoneNeedToEvolve)
            return buttonEvol;
        if (isCapped)
            return canEvolveFurther ? btnSoulsADS : buttonEvolMax;
        // On map 5 with a cost of 100, 80 gold brings the ad and 100 gold the upgrade button. On
        // map 4 it is the upgrade button either way, and a click without enough gold opens the
        // gold prompt.
        return Data.storyModeData.currentMap >= FirstMapWithGoldAds && Player.gold < mount.expLimit
            ? btnWatchADS
            : buttonUpgrade;
    }

    private IEnumerator Feed(bool isFakeService)
    {
        // Checked here too, because the tutorial's feeding comes straight in without the button's
        // check.
        if (Mount is not { } mount || Player.gold < mount.expLimit)
            yield break;
        // Stays up until the finally block below, for the request as well as the celebration.
        ScreenOverlayCanvasManager.Instance.SetLayerVisible(true);
        try
        {
            FeedMountResult? result = null;
            var hasFailed = false;
            mount.Feed(mount.expLimit, answer => result = answer, isFakeService, () => hasFailed = true);
            // Either callback ends the wait. An answer with another status than Successful ends
            // the feeding quietly, without a celebration.
            while (result == null && !hasFailed)
                yield return null;
            if (result?.status == FeedMountResult.Status.Successful)
                yield return CelebrateLevel(mount);
        }
        finally
        {
            // In a finally block so that a failure or an exception doesn't leave the layer up; the
            // manager itself may be gone by then.
            ScreenOverlayCanvasManager.Current?.SetLayerVisible(false);
        }
    }

    private IEnumerator CelebrateLevel(MountDetail mount)
    {
        GrowthEffects.PlayMunch(mount);
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.sfxMountLevelUp);
        // Switched off first, so that an effect still active from the last level starts anew.
        particleLevelUp.SetActive(false);
        particleLevelUp.SetActive(true);
        monsterFarmController.panelMountHolder.monster.Flash();
        yield return Wait.Seconds(0.1f);
        Hub.UpdateCashValue();
        ApplicationManager.instance.LogEvent(
            "brivel_level_up",
            new()
            {
                ["level"] = mount.level,
                ["brivel_type"] = mount.mountType,
                ["player_lv"] = Player.level,
            }
        );
    }

    private static void ConfirmAd(Action watch) =>
        PopupManager.Instance.CreatePopupDialog(
            "Ads",
            Loc.Get(VideoWords.KeyFor("UI/Notiffy")),
            Loc.Get(VideoWords.KeyFor("UI/Watch")),
            Loc.Get("UI/Close"),
            watch,
            null
        );

    private void WatchAd(string placement, Action grant) =>
        MenuAd.Show(
            this,
            placement,
            isEarned =>
            {
                RewardAdHelper.TrackEvent();
                // Raised before the grant runs, so the first ad already counts as 1 in the gold
                // formula.
                tempWatchCount++;
                // The grant waits for the service's reply; an ad that wasn't earned sends no
                // request.
                if (isEarned)
                    WebserviceHelper.Instance.WatchVideoForResource(ServiceReply.BehindOverlay(() => PayForAd(grant)));
            }
        );

    /// <summary>
    /// Shared by both ads, so gold and soul stones use up the same count and set the same waiting
    /// time.
    /// </summary>
    private static void PayForAd(Action grant)
    {
        grant();
        Data.videoAdData.earnedGoldCount++;
        Data.videoAdData.nextEarnGoldTime = Now.AddSeconds(Info.videoAdInfo.DelayEarnGold);
        Hub.UpdateCashValue();
    }

    private void GrantAdGold()
    {
        // Grows with the story and with each ad. If the base were 200, story level 3 and the
        // second ad would give 200 + 300 + 100 = 600.
        var amount =
            Info.videoAdInfo.goldEarnedPerVideo
            + Data.storyModeData.GetCurrentLevel() * AdGoldPerStoryLevel
            + tempWatchCount * AdGoldPerWatch;
        var gold = new WSRewardData(ItemInfo.ItemID.gold, amount);
        RewardClaim.Keep(gold);
        PopupManager.Instance.CreatePopupReward(gold);
    }

    private static void GrantAdSoulStones()
    {
        // The mount is read when the reply arrives, not when the ad began, so the stones are for
        // the mount that is current then.
        if (Mount is not { } mount)
            return;
        var stones = new WSRewardData(
            ItemInfo.ItemIdFromMountType(mount.mountType),
            Rng.Range(1, MostAdSoulStones + 1)
        );
        RewardClaim.Keep(stones);
        PopupManager.Instance.CreatePopupReward(stones, Loc.Get(VideoWords.KeyFor("UI/Reward for watching ads")));
    }
}
