namespace Vortelin.Game;

/// <summary>Marks what a video pays for, with another picture for players whose card spares them the video.</summary>
public sealed class VideoIcon : Component
{
    public required Image image;
    public required Sprite? spriteWhenSpared;

    private Sprite? usualSprite;

    protected override void OnCreate() => usualSprite = image.Sprite;

    protected override void OnEnable() => image.Sprite = AdsMediation.SkipsRewardedAds ? spriteWhenSpared : usualSprite;
}
