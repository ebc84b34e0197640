namespace Vortelin.Game;

/// <summary>Covers its rectangle except for a round hole in the middle, which can open and close.</summary>
public sealed class UICircleFade : UiComponent
{
    /// <summary>A cut-off at which nothing is covered.</summary>
    public const float Open = 1.2f;

    /// <summary>The square around the hole. The rest of the cover hangs from its edges.</summary>
    public required UiRect hole;

    /// <summary>The hole's size: at 0 it is shut, and at 1 it touches the corners.</summary>
    public float cutoff { get; private set; } = Open;

    public void SetCutOff(float value)
    {
        cutoff = value;
        hole.Size = new Vector2(value * Rect.Size.Length());
    }

    public Tween TweenCutOff(float value, float duration) =>
        Tween.To(() => cutoff, SetCutOff, value, duration).For(this);

    protected override void OnEnable() => SetCutOff(cutoff);
}
