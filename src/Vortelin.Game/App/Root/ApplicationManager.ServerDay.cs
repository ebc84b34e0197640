using MailType = Vortelin.Game.MailDetail.MailType;

namespace Vortelin.Game;

public sealed partial class ApplicationManager
{
    /// <summary>When the next server day starts, on the game clock; the minimum until the server's time is known.</summary>
    public DateTime newDayServerInLocal;

    /// <summary>Set when the season has expired; the season-pass panel rolls it over and clears this.</summary>
    public bool seasonPassResetTrigger;

    private Routine? newDayCountdown;
    private Routine? seasonCountdown;

    /// <summary>When the daily resets are next due; by the game's own clock while the server's time is unknown.</summary>
    public DateTime ServerDayEnd =>
        newDayServerInLocal > DateTimeHelper.Instance.GetTimeNow()
            ? newDayServerInLocal
            : DateTimeHelper.Instance.CalculateNextDay();

    /// <summary>Takes the server's time, given in the device's zone, applies its day and starts the countdowns.</summary>
    public void SetServerDate(DateTime serverDateInLocal)
    {
        var now = DateTimeHelper.Instance.GetTimeNow();
        var deviceOffset = Clock.Zone.GetUtcOffset(now);
        var serverNow = serverDateInLocal.AddHours(DataManager.Instance.timezoneOffset) - deviceOffset;
        newDayServerInLocal = now + (serverNow.Date.AddDays(1) - serverNow);
        ApplyNewServerDate(serverNow.Date);
        StartCountdownNewDay();
        CheckAndApplyNewDateByServerTime(serverDateInLocal.Date);
        StartCountdownNewSeasonPass();
    }

    /// <summary>Applies the daily resets, once for each date.</summary>
    public void ApplyNewServerDate(DateTime newDate)
    {
        var data = DataManager.Instance;
        if (data.lastLogedInDate == newDate)
            return;
        Preferences.SetInt(PreferenceKeys.SessionsToday, 0);
        Preferences.Flush();
        data.countSessionOnPerDay = 0;
        data.todayGamePlayCount = 0;
        data.endlessModeRewardData.receivedRewardToday = 0;
        data.lastLogedInDate = newDate;
        data.playerData.usedFreeReviveCount = 0;
        data.luckyWheelData.ResetOnNewDay();
        MainMenuScreenController.Current?.RefreshLuckyWheel();
        data.videoAdData.ResetOnNewDay();
        data.FreeDailyData.ResetOnNewDay();
        data.gamePlayAdditionalRewardData.ResetOnNewDay();
        data.achievementData.SetValueToAchievement(AchievementValueType.PlayLeagueIn1Day, 0, forceUpdate: true);
        data.achievementData.AddValueToAchievement(AchievementValueType.LoginContinuous, 1);
        CalculateMonthlyPackData();
    }

    /// <summary>Applies the gifted road's daily reset, once for each date.</summary>
    public void CheckAndApplyNewDateByServerTime(DateTime newDateServerMidnight)
    {
        if (DataManager.Instance.lastLogedInDateByServerTime == newDateServerMidnight)
            return;
        DataManager.Instance.lastLogedInDateByServerTime = newDateServerMidnight;
        ResetRoadGiftDay();
    }

    public void StartCountdownNewDay()
    {
        StopCountdownNewDay();
        newDayCountdown = StartRoutine(CountdownToNewDay());
    }

    public void StopCountdownNewDay()
    {
        newDayCountdown?.Stop();
        newDayCountdown = null;
    }

    /// <summary>True from the start until the stop, even when the countdown has run out.</summary>
    public bool IsCountdownNewDayActive() => newDayCountdown != null;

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

    /// <summary>True from the start until the stop, even when the countdown has run out.</summary>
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

    internal static void ResetRoadGiftDay()
    {
        DataManager.Instance.metaEvent_RoadGift?.ResetOnNewDay();
        EventSystemServiceStatic.DispatchAll(EventNames.RefreshRoadGiftUi);
        DataManager.Instance.TimePlayBattleInDay = 0;
    }

    private static void SettleMonthlyCard(MonthlyCardData card, MonthlyPackConfigData config, MailType mailType)
    {
        if (!card.IsValid())
            return;
        var now = DateTimeHelper.Instance.GetTimeNow();
        var lastDay = card.ExpiredDay < now.Date ? card.ExpiredDay : now.Date;
        var daysDue = Math.Ceiling((lastDay - card.LastReceivedRewardDate).TotalDays);
        for (var day = 0; day < daysDue; day++)
            UtilitiesForWebserviceOffline.CreateMail(config.GetDailyRewards(), mailType);
        DataManager.Instance.playerData.MonthlyPackData.ExpireCardIfDue(card, config, now);
    }

    private IEnumerator CountdownToNewDay()
    {
        while (newDayServerInLocal != DateTime.MinValue)
        {
            if (DateTimeHelper.Instance.GetTimeNow() <= newDayServerInLocal)
            {
                yield return Yielders.Get(1);
                continue;
            }
            ApplyNewServerDate(DataManager.Instance.lastLogedInDate.AddDays(1));
            newDayServerInLocal = newDayServerInLocal.AddDays(1);
            onNewDayArrived?.Invoke();
            StartRoutine(WaitAndRefreshData());
        }
    }

    private IEnumerator CountdownToNewSeasonPass()
    {
        while (!HasSeasonExpired())
            yield return Yielders.Get(1);
        seasonPassResetTrigger = true;
    }

    private static bool HasSeasonExpired() =>
        DataManager.Instance.missionData.dailyMissionIsOn && SeasonPass.IsExpired();
}
