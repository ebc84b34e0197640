/*
 * Runs the nest from the home screen: the look of its button, the panels it opens, and the
 * requests that start a hatching or open an egg. A hatching changes the data only when the service
 * has replied. An opening starts the egg opener first, then sends its request, and ends in
 * FinishOpening or, on an error, in AbortOpening. Both successful paths call RefreshEggData and
 * tell the open dialog through clickEgg.
 */
namespace Vortelin.Game;

// The nest's button, and hatching and opening its eggs.
public sealed partial class HomePanelController
{
    public required Button eggBtn;
    public required Image eggImg;
    public required Sprite? eggDefaultSprite;

    /// <summary>The bouncing hint that there is something to do in the nest.</summary>
    public required Node imgEggArrow;
    public required Node fxEggObj;

    /// <summary>Closes the open egg's dialog.</summary>
    private Action<bool>? clickEgg;

    private static EggStoreData Nest => Data.inventoryData.eggStoreData;

    private static bool DoesNestWait => Nest.canHatchEgg || Nest.numberOfHatchedEgg > 0;

    public void RegisterClickEgg(Action<bool> action) => clickEgg = action;

    public void UnRegisterClickEgg() => clickEgg = null;

    public void OnEggBtn()
    {
        // Brought up to date before the panel is handed the nest.
        Nest.ReCalculateHatchTime();
        Hub.TriggerShowUI(UIKeys.EggPanel, new EggPanelUIData { Data = Nest });
    }

    public void OnEggClick(EggController egg) =>
        Hub.TriggerShowUI(UIKeys.EggDetail, new EggDetailUIData { slotData = egg.data });

    public void OnEggFinishCountdown()
    {
        Nest.ReCalculateHatchTime();
        RefreshEggData();
    }

    /// <summary>
    /// Covers the button's picture too, since CalculateNotificationBadge calls UpdateEggImgBtn.
    /// </summary>
    public void RefreshEggData()
    {
        Hub.GuiEggPanel?.RefreshData(Nest);
        CalculateNotificationBadge();
    }

    /// <summary>Shows the finest egg that is hatching or ready.</summary>
    public void UpdateEggImgBtn()
    {
        // The finest is the one with the highest egg value. With no such slot the result is null
        // and the default sprite is shown, as it is for an egg without an icon.
        var finest = Nest
            .slots.Where(slot => slot.status is EggStatus.Hatching or EggStatus.Hatched)
            .MaxBy(slot => slot.egg);
        eggImg.Sprite = (finest == null ? null : Info.GetItemInfo(finest.egg)?.icon) ?? eggDefaultSprite;
        imgEggArrow.SetActive(DoesNestWait);
        // Narrower than the arrow, which also shows when an egg could be put to hatch.
        fxEggObj.SetActive(Nest.numberOfHatchedEgg > 0);
    }

    public void OnEggHatchClick(EggSlotData slot) =>
        WebserviceHelper.Instance.HatchEgg(ServiceReply.BehindOverlay(() => StartHatching(slot)));

    /// <summary>
    /// The opening is passed to UseDailyEggHatch as a callback and takes the free path, so it is
    /// logged with a price of 0.
    /// </summary>
    public void OnEggInstantHatchClick(EggSlotData slot) =>
        Player.UseDailyEggHatch(() =>
        {
            OnEggOpenClick(slot);
            ApplicationManager.instance.LogEvent(
                "instant_hatch",
                new() { ["player_lv"] = Player.level, ["egg_type"] = slot.egg }
            );
        });

    public void OnEggOpenClick(EggSlotData slot)
    {
        // The opener comes up before the request goes out and covers the wait; both outcomes must
        // hide it again.
        BeginOpening(slot, price: 0);
        WebserviceHelper.Instance.OpenEgg(
            Nest.slots.IndexOf(slot),
            ServiceReply.Split<WSOpenHatchedEggResponse>(reply => FinishOpening(slot, reply.rewards), AbortOpening)
        );
    }

    public void OnEggOpenNowClick(EggSlotData slot)
    {
        // Read once, so that the check, the log and the later charge agree on one number.
        var price = EggTime.PriceToOpen(slot);
        if (Player.diamond < price)
        {
            ApplicationManager.instance.PromptForBuyDiamond(price);
            return;
        }
        BeginOpening(slot, price);
        WebserviceHelper.Instance.OpenEggNow(
            Nest.slots.IndexOf(slot),
            ServiceReply.Split<WSOpenHatchedEggNowResponse>(OnOpened, AbortOpening)
        );

        void OnOpened(WSOpenHatchedEggNowResponse reply)
        {
            // Charged only on success, and before FinishOpening, which may put the service's
            // balance in its place. With 100 diamonds and a price of 30 this leaves 70; if the
            // reply says 75, the player ends with 75.
            Player.Diamond -= price;
            FinishOpening(slot, reply.rewards, reply.diamond);
        }
    }

    private void StartHatching(EggSlotData slot)
    {
        ApplicationManager.instance.LogEvent("egg_hatching_start", new() { ["egg_type"] = slot.egg });
        Data.missionData.AddValueToOrderedMission(MissionInfomation.MissionValueType.HatchEgg, 1);
        // These two kinds count towards an achievement of their own as well as the general one
        // below.
        if (slot.egg == ItemInfo.ItemID.SuperMagicalEgg)
            Data.achievementData.AddValueToAchievement(AchievementValueType.Hatch24HoursEgg, 1);
        else if (slot.egg == ItemInfo.ItemID.MagicalEgg)
            Data.achievementData.AddValueToAchievement(AchievementValueType.Hatch12HoursEgg, 1);
        Data.achievementData.AddValueToAchievement(AchievementValueType.HatchEgg, 1);
        Nest.HatchEgg(Nest.slots.IndexOf(slot));
        RefreshEggData();
        clickEgg?.Invoke(true);
    }

    private static void BeginOpening(EggSlotData slot, int price)
    {
        ApplicationManager.instance.LogEvent(
            "egg_hatching_complete",
            new() { ["egg_type"] = slot.egg, ["price"] = price }
        );
        Hub.eggOpener.Show(Info.GetItemInfo(slot.egg)?.icon, hideTheNest: false);
    }

    /// <summary>
    /// The slot isn't touched, so the egg can be opened again later.
    /// </summary>
    private static void AbortOpening(WSError? error)
    {
        Hub.eggOpener.Hide(null, haveFinishAnimation: false);
        ServiceReply.ShowError(error);
    }

    /// <summary>Everything is credited as the slot empties, so that quitting during the show loses nothing.</summary>
    private void FinishOpening(EggSlotData slot, List<WSRewardData> rewards, int diamondBalance = -1)
    {
        slot.ResetData();
        rewards.ForEach(UtilitiesForWebserviceOffline.ReceiveReward);
        // -1 means that no balance was given, as in the free opening. Set after the rewards, so
        // the service's number replaces the local sum instead of being added to.
        if (diamondBalance != -1)
            Player.Diamond = diamondBalance;
        Data.missionData.AddValueToOrderedMission(MissionInfomation.MissionValueType.OpenEgg, 1);
        DataManager.Save();

        clickEgg?.Invoke(true);
        RefreshEggData();
        // The popups only show what is already credited and saved, and start once the opener calls
        // back.
        Hub.eggOpener.Hide(() => Hub.StartRoutine(ShowEggRewards(rewards)), haveFinishAnimation: true);
    }

    private static IEnumerator ShowEggRewards(List<WSRewardData> rewards)
    {
        yield return PopupManager.Instance.ShowInTurn(rewards);
        Hub.UpdateCashValue();
    }
}
