/*
 * Passes milestones on as bare lines and ad revenue as lines that open with "revenue", all to the
 * one log.
 */
namespace Vortelin.Platform;

/// <summary>Writes attribution milestones to a local log.</summary>
internal sealed class LocalAttribution(CappedLog log) : IAttribution
{
    public void TrackEvent(string milestone) => log.Write(milestone);

    public void TrackAdRevenue(string source, double usd, AdInfo ad) =>
        log.Write($"revenue {usd} USD {source} {ad.NetworkName} {ad.AdUnitId} {ad.Placement}");
}
