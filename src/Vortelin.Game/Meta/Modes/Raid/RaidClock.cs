namespace Vortelin.Game;

/// <summary>Countdowns by the boss raid's own clock.</summary>
public static class RaidClock
{
    private static BossRaidStorage.BossRaidData Raid => BossRaidStorage.Instance.Data;

    /// <summary>Shows the time left every second, then turns the raid's day or week.</summary>
    public static IEnumerator CountDownToRefresh(Func<DateTime> nextRefresh, Action<string> show, Action onRefreshed)
    {
        var end = nextRefresh();
        do
        {
            show(TimeText.Days(end - Raid.Now));
            yield return Wait.Seconds(1);
        } while (nextRefresh() == end);

        Raid.CheckForRefresh();
        onRefreshed();
    }
}
