namespace Vortelin.Game;

/// <summary>Words about watching a video.</summary>
public sealed class VideoWords : VideoSign
{
    public required Label label;
    public required string key;

    /// <summary>The key of the form that is true for this player.</summary>
    public static string KeyFor(string key) => KeyFor(key, AdsMediation.SkipsRewardedAds);

    protected override void Show(bool isSpared) => label.Key = KeyFor(key, isSpared);

    private static string KeyFor(string key, bool isSpared) => isSpared ? $"{key}_Spared" : key;
}
