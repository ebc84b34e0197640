namespace Vortelin.Game;

/// <summary>The mark of what a video pays for.</summary>
public sealed class VideoIcon : VideoSign
{
    public required Image image;
    public required Sprite? spriteWhenSpared;

    private Sprite? usualSprite;

    protected override void OnCreate() => usualSprite = image.Sprite;

    protected override void Show(bool isSpared) => image.Sprite = isSpared ? spriteWhenSpared : usualSprite;
}
