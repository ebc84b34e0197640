namespace Vortelin.Game;

/// <summary>Pops its node when it is pressed.</summary>
public class ButtonAnim : Component, IPressTarget
{
    /// <summary>What is added to the scale where the curve reaches 1.</summary>
    public Vector2 scaleValue = new(0.15f);
    public Curve scaleCurve = Curve.Smooth((0, 0), (0.35f, 1), (1, 0));
    public float duration = 0.25f;

    public void PlayAnim()
    {
        Node.KillTweens();
        Node.TweenScale(Vector2.One + scaleValue, duration).From(Vector2.One).Eased(scaleCurve);
    }

    public virtual void OnPointerDown(PointerEvent pointer) => PlayAnim();

    public virtual void OnPointerClick(PointerEvent pointer) { }
}

/// <summary>Pops a button at its press or its click, unless it is switched off.</summary>
public sealed class ButtonAnimAndCheckInteraction : ButtonAnim
{
    public required Button button;
    public bool triggerOnClickOnly;

    /// <summary>Leaves the pop to <see cref="ButtonAnim.PlayAnim"/>.</summary>
    public bool disablePointerEvents;

    public override void OnPointerDown(PointerEvent pointer) => PlayIf(!triggerOnClickOnly);

    public override void OnPointerClick(PointerEvent pointer) => PlayIf(triggerOnClickOnly);

    private void PlayIf(bool isDue)
    {
        if (isDue && !disablePointerEvents && button is { Interactable: true, Enabled: true })
            PlayAnim();
    }
}
