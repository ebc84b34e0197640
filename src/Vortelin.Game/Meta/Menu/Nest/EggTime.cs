namespace Vortelin.Game;

/// <summary>How hatching time is written, and what skipping it costs.</summary>
public static class EggTime
{
    /// <summary>As in "8h", "1h:30m" or "45m".</summary>
    public static string Duration(int seconds) =>
        (seconds / 3600, seconds % 3600 / 60) switch
        {
            (0, var minutes) => $"{minutes}m",
            (var hours, 0) => $"{hours}h",
            var (hours, minutes) => $"{hours}h:{minutes}m",
        };

    public static int PriceToOpen(EggSlotData slot) =>
        Price(slot.status == EggStatus.NewEgg ? slot.HatchTime : (int)Math.Max(0, slot.timeLeft));

    /// <summary>In diamonds, less the discount of a running speed-up event.</summary>
    public static int Price(int seconds)
    {
        var speedUp = DataManager.Instance.GetAvailableMetaEventWithType(IEventData.Type.MetaEvent_13);
        var discount = speedUp is { hasStarted: true, eventDetail: WSEventMeta_13_Data detail }
            ? detail.percentDiscount
            : 0;
        return Maths.CeilToInt((1 - discount / 100) * ((float)seconds / GameInformation.instance.timeFor1Diamond));
    }

    /// <summary>Reports the seconds left once a second, until the egg's time is past.</summary>
    public static IEnumerator Tick(EggSlotData slot, Action<int> show, Action onFinished)
    {
        while (slot.timeLeft >= 0)
        {
            show((int)Math.Ceiling(slot.timeLeft));
            yield return Wait.Seconds(1);
        }
        onFinished();
    }
}
