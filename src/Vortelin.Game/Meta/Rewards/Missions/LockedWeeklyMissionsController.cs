namespace Vortelin.Game;

/// <summary>A week of the season whose missions are not open yet: what it is worth, and when it opens.</summary>
public sealed class LockedWeeklyMissionsController : Component
{
    private const int DaysInWeek = 7;

    public required Label textTimeLeft;
    public required Label textTotalRewardsCount;

    private int week;

    private static string AvailableIn => Loc.Get("UI/AvailableIn");

    private TimeSpan timeSpanToUnlock
    {
        get
        {
            var clock = DateTimeHelper.Instance;
            var timeSpanWithWeek = TimeSpan.FromDays((week - clock.GetCurrentWeek() - 1) * DaysInWeek);
            return clock.CalculateNextWeek() - clock.GetTimeNow() + timeSpanWithWeek;
        }
    }

    public void SetData(int seasonWeek)
    {
        week = seasonWeek;
        var worth = GameInformation.instance.seasonMissionInfos.Find(plan => plan.week == week) is { } found
            ? found
                .easyMissionList.Concat(found.mediumMissionList)
                .Concat(found.hardMissionList)
                .Sum(mission => mission.GetTotalWorth((int)ItemInfo.ItemID.SeasonPoint))
            : 0;
        textTotalRewardsCount.Text = $"{worth}";
    }

    public void ShowTimeLeft() =>
        textTimeLeft.Text = $"{AvailableIn} <color=#AAF320>{MissionDisplay.DaysText(timeSpanToUnlock)}</color>";

    public void OnClickButtonLocked() =>
        PopupManager.Instance.CreateToast($"{AvailableIn} {MissionDisplay.DaysText(timeSpanToUnlock)}");
}
