namespace Vortelin.Game;

/// <summary>Words about watching a video, in a form of their own for players whose card spares them the video.</summary>
public sealed class VideoWords : Component
{
    public required Label label;
    public required string key;

    /// <summary>The key of the form that is true for this player.</summary>
    public static string KeyFor(string key) => AdsMediation.SkipsRewardedAds ? $"{key}_Spared" : key;

    protected override void OnEnable() => label.Key = KeyFor(key);
}
