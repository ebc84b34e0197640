namespace Vortelin.Game;

/// <summary>The service that ties milestones and revenue to where a player came from.</summary>
public interface IAttribution
{
    /// <summary>Reports a milestone by its name, such as "ad_complete_10".</summary>
    void TrackEvent(string milestone);

    void TrackAdRevenue(string source, double usd, AdInfo ad);
}
