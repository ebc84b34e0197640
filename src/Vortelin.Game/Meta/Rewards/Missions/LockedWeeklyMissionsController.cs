/*
 * Shows the season points that a locked week offers and counts down to its opening. SetData must
 * come first, because the countdown is worked out from the week it stores.
 */
namespace Vortelin.Game;

/// <summary>A week of the season whose missions are not open yet: what it is worth, and when it opens.</summary>
public sealed class LockedWeeklyMissionsController : Component
{
    private const int DaysInWeek = 7;

    public required Label textTimeLeft;
    public required Label textTotalRewardsCount;

    /// <summary>
    /// Counted from 1, hence the week - 1 when the mission lists are indexed.
    /// </summary>
    private int week;

    private static string AvailableIn => Loc.Get("UI/AvailableIn");

    private TimeSpan timeSpanToUnlock
    {
        get
        {
            var clock = DateTimeHelper.Instance;
            // Whole weeks beyond the coming change of week. In week 2, a panel for week 4 adds (4
            // - 2 - 1) * 7 = 7 days to the time left in this week, and one for week 3 adds none.
            var timeSpanWithWeek = TimeSpan.FromDays((week - clock.GetCurrentWeek() - 1) * DaysInWeek);
            return clock.CalculateNextWeek() - clock.GetTimeNow() + timeSpanWithWeek;
        }
    }

    public void SetData(int seasonWeek)
    {
        week = seasonWeek;
        // A week without a mission list counts as empty and is worth 0.
        var missions = DataManager.Instance.missionData.currentWeeklyMissions.ElementAtOrDefault(week - 1) ?? [];
        var worth = missions.Sum(mission => mission.GetMissionInfo()?.GetTotalWorth((int)ItemInfo.ItemID.SeasonPoint));
        textTotalRewardsCount.Text = $"{worth:N0}";
    }

    public void ShowTimeLeft() =>
        textTimeLeft.Text = $"{AvailableIn} <color=#AAF320>{TimeText.Days(timeSpanToUnlock)}</color>";

    public void OnClickButtonLocked() =>
        PopupManager.Instance.CreateToast($"{AvailableIn} {TimeText.Days(timeSpanToUnlock)}");
}
