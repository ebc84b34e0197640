namespace Vortelin.Game;

/// <summary>
/// Gives its node's renderer the picture that has the right words on it.
/// Nothing in the game uses it at present.
/// </summary>
public sealed class SpriteLocalize : Component
{
    private const string Vietnamese = "vi";

    public required SpriteRenderer mySprite;
    public Sprite? spriteEnglish;
    public Sprite? spriteVietnamese;

    protected override void OnCreate() =>
        mySprite.Sprite = (Loc.Language == Vietnamese ? spriteVietnamese : spriteEnglish) ?? mySprite.Sprite;
}

/// <summary>
/// Keeps the proportions of a picture that another language replaces.
/// Nothing in the game uses it at present.
/// </summary>
public sealed class SetImageNativeSizeOnLocalized : Component
{
    private const float Delay = 0.1f;

    public required Image image;

    public void OnLocalized() => StartRoutine(Scheduler.Delay(Wait.Seconds(Delay), DelayedOnLocalized));

    protected override void OnEnable() => Loc.LanguageChanged += OnLocalized;

    protected override void OnDisable() => Loc.LanguageChanged -= OnLocalized;

    private void DelayedOnLocalized()
    {
        if (image.Sprite is { } sprite)
            image.Rect.Size = sprite.Size;
    }
}
