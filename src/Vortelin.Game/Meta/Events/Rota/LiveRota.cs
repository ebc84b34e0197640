namespace Vortelin.Game;

/// <summary>
/// The shipped schedule of events, banners and gifted roads. It works each remote value out from the date, so it never
/// runs out.
/// </summary>
public sealed class LiveRota
{
    /// <summary>
    /// The Monday from which all days are counted. Moving it renumbers every run and resets players' progress.
    /// </summary>
    public DateTime epoch;
    public List<RotaSlot> slots = [];

    public static LiveRota Load() => Tables.Load<LiveRota>("live-rota");

    /// <summary>
    /// The remote value of a key: empty while its event is off, and null when the key is not on the rota.
    /// </summary>
    public string? GetValue(string key, DateTime localNow) =>
        slots.Find(slot => slot.key == key)?.GetValue(epoch, localNow);
}
