namespace Vortelin.Game;

/// <summary>Countdowns by the boss raid's own clock.</summary>
public static class RaidClock
{
    private static BossRaidStorage.BossRaidData Raid => BossRaidStorage.Instance.Data;

    /// <summary>Shows the time left every second, then turns the raid's day or week. It always waits at least once.</summary>
    public static IEnumerator CountDownToRefresh(DateTime end, Action<string> show, Action onRefreshed)
    {
        do
        {
            show(TimeText.Days(end > Raid.Now ? end - Raid.Now : TimeSpan.Zero));
            yield return Wait.Seconds(1);
        } while (end >= Raid.Now);

        Raid.CheckForRefresh();
        onRefreshed();
    }
}
