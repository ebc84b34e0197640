using MailType = Vortelin.Game.MailDetail.MailType;

namespace Vortelin.Game;

public sealed partial class ApplicationManager
{
    /// <summary>Set when a season is due; the season-pass panel tries again to start it.</summary>
    public bool seasonPassResetTrigger;

    private bool isCountingToNewDay;
    private Routine? seasonCountdown;

    /// <summary>When the next day starts, on the game clock.</summary>
    public DateTime newDayServerInLocal => DateTimeHelper.Instance.CalculateNextDay();

    /// <summary>
    /// Brings whatever goes by the day, the week or the month up to date, each once in its period. A sign-in, every visit to
    /// the menu and the clock's midnight come here.
    /// </summary>
    /// <param name="serverDate">The present, on the game clock.</param>
    public void SetServerDate(DateTime serverDate)
    {
        var data = DataManager.Instance;
        var today = data.calendar.At(serverDate).Today;
        data.CheckAndFixDateTimeBug();
        ApplyNewServerDate(today);
        // A new player's first day counts, too.
        data.achievementData.SetValueToAchievement(AchievementValueType.LoginContinuous, 1);
        CheckAndApplyNewDateByServerTime(today);
        CalculateMonthlyPackData();
        data.missionData.StartDay();
        data.shopData.superBonusData.CheckAndRefreshRewardForNewWeek();
        data.dungeonTowerOfTrialsData.CheckTimeRegain();
        StartCountdownNewDay();
        // Last, since the old season still gets the points of yesterday's missions.
        StartCountdownNewSeasonPass();
    }

    /// <summary>Applies the daily resets, once for each date.</summary>
    public void ApplyNewServerDate(DateTime newDate)
    {
        var data = DataManager.Instance;
        var daysAway = (newDate - data.lastLogedInDate.Date).Days;
        if (daysAway == 0)
            return;
        Preferences.SetInt(PreferenceKeys.SessionsToday, 0);
        data.countSessionOnPerDay = 0;
        data.todayGamePlayCount = 0;
        data.endlessModeRewardData.receivedRewardToday = 0;
        data.lastLogedInDate = newDate;
        data.playerData.usedFreeReviveCount = 0;
        data.luckyWheelData.ResetOnNewDay();
        data.videoAdData.ResetOnNewDay();
        data.FreeDailyData.ResetOnNewDay();
        data.gamePlayAdditionalRewardData.ResetOnNewDay();
        data.ListDropTokenDailyTracker.Clear();
        if (data.playerData.HasPerk(ItemInfo.ItemID.FreeDailyShopRefreshPerk))
            data.playerData.ResetFreeDailyRefreshPerk();
        data.achievementData.SetValueToAchievement(AchievementValueType.PlayLeagueIn1Day, 0, forceUpdate: true);
        if (daysAway > 1)
            data.achievementData.SetValueToAchievement(AchievementValueType.LoginContinuous, 0, forceUpdate: true);
        data.achievementData.AddValueToAchievement(AchievementValueType.LoginContinuous, 1);
    }

    /// <summary>Applies the gifted road's daily reset, once for each date.</summary>
    public void CheckAndApplyNewDateByServerTime(DateTime newDateServerMidnight)
    {
        if (DataManager.Instance.lastLogedInDateByServerTime == newDateServerMidnight)
            return;
        DataManager.Instance.lastLogedInDateByServerTime = newDateServerMidnight;
        DataManager.Instance.TimePlayBattleInDay = 0;
        if (DataManager.Instance.metaEvent_RoadGift is { isStillActive: true } road)
            road.ResetOnNewDay();
        EventSystemServiceStatic.DispatchAll(EventNames.RefreshRoadGiftUi);
    }

    public void StartCountdownNewDay() => isCountingToNewDay = true;

    /// <summary>Nothing in the game uses it at present.</summary>
    public void StopCountdownNewDay() => isCountingToNewDay = false;

    public bool IsCountdownNewDayActive() => isCountingToNewDay;

    public void StartCountdownNewSeasonPass()
    {
        StopCountdownNewSeasonPass();
        seasonCountdown = StartRoutine(CountdownToNewSeasonPass());
    }

    public void StopCountdownNewSeasonPass()
    {
        seasonCountdown?.Stop();
        seasonCountdown = null;
    }

    public bool IsCountdownNewSeasonPassActive() => seasonCountdown != null;

    /// <summary>Mails the monthly cards' daily rewards that are due, and ends the cards that have run out.</summary>
    public void CalculateMonthlyPackData()
    {
        var player = DataManager.Instance.playerData;
        var packs = player.MonthlyPackData;
        var config = GameInformation.instance.MonthlyPackConfig;
        SettleMonthlyCard(packs.MonthlyCardData, config.monthlyPackConfigData, MailType.MonthlyPack);
        SettleMonthlyCard(packs.SuperMonthlyCardData, config.superMonthlyPackConfigData, MailType.PremiumMonthlyPack);
        player.UpdateMonthlyPackData();
    }

    /// <summary>Fetches the new day's missions and shop.</summary>
    public IEnumerator WaitAndRefreshData()
    {
        WebserviceHelper.Instance.RefreshOnNewDay(
            (succeeded, _, reply) =>
            {
                var missions = DataManager.Instance.missionData;
                if (succeeded && missions.dailyMissionIsOn && reply.dailyMissions != null)
                    missions.dailyMissions = reply.dailyMissions;
            }
        );
        WebserviceHelper.Instance.GetShopData(
            (succeeded, _, reply) =>
            {
                if (succeeded)
                    DataManager.Instance.shopData = reply.shopData;
            }
        );
        yield return null;
    }

    private static void SettleMonthlyCard(MonthlyCardData card, MonthlyPackConfigData config, MailType mailType)
    {
        if (!card.IsValid())
            return;
        var now = DateTimeHelper.Instance.GetTimeNow();
        // The part of a day with which a card ends brings a whole day's rewards.
        var end = card.ExpiredDay < now.Date ? card.ExpiredDay : now.Date;
        var daysDue = Math.Ceiling((end - card.LastReceivedRewardDate).TotalDays);
        for (var day = 0; day < daysDue; day++)
            UtilitiesForWebserviceOffline.CreateMail(config.GetDailyRewards(), mailType);
        DataManager.Instance.playerData.MonthlyPackData.ExpireCardIfDue(card, config, now);
    }

    private void DateTimeChangeToNewDay()
    {
        if (!isCountingToNewDay || !DataManager.isInited)
            return;
        SetServerDate(DateTimeHelper.Instance.GetTimeNow());
        onNewDayArrived?.Invoke();
        StartRoutine(WaitAndRefreshData());
    }

    private IEnumerator CountdownToNewSeasonPass()
    {
        while (true)
        {
            if (SeasonPass.IsDue && !seasonPassResetTrigger)
            {
                seasonPassResetTrigger = true;
                ResetSeasonPass();
            }
            yield return Yielders.GetRealTime(1);
        }
    }
}
