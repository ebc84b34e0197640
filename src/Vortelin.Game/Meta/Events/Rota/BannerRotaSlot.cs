namespace Vortelin.Game;

/// <summary>A gacha banner on the rota.</summary>
public sealed class BannerRotaSlot : RotaSlot
{
    /// <summary>The banners, taken in turn; the rota adds the id and the dates.</summary>
    public required List<FirebaseBannerValue> turns;

    protected override string Describe(Run run)
    {
        var banner = JsonOfTurn(turns, run);
        banner["bannerId"] = IdOf(run);
        banner["timeStart"] = ToText(run.Start);
        banner["expiredDays"] = days;
        return banner.ToJsonString();
    }
}
