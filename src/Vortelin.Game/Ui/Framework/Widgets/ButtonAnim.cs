namespace Vortelin.Game;

/// <summary>Pops its node when it is pressed, unless a control on it is switched off.</summary>
public sealed class ButtonAnim : Component, IPressTarget
{
    /// <summary>What is added to the scale where the curve reaches 1.</summary>
    public Vector2 scaleValue = new(0.15f);
    public Curve scaleCurve = Curve.Smooth((0, 0), (0.35f, 1), (1, 0));
    public float duration = 0.25f;
    public bool triggerOnClickOnly;

    public void PlayAnim()
    {
        Node.KillTweens();
        Node.TweenScale(Vector2.One + scaleValue, duration).From(Vector2.One).Eased(scaleCurve);
    }

    public void OnPointerDown(PointerEvent pointer) => PlayIf(!triggerOnClickOnly);

    public void OnPointerClick(PointerEvent pointer) => PlayIf(triggerOnClickOnly);

    private void PlayIf(bool isDue)
    {
        if (isDue && Node.Get<Control>() is not { Interactable: false })
            PlayAnim();
    }
}
