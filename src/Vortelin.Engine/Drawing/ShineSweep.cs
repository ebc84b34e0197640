namespace Vortelin.Engine;

/// <summary>While enabled, sweeps a highlight across a picture again and again, in real time.</summary>
/// <param name="show">Hands the sweep's position to the picture, as its <see cref="Paint.Shine"/>.</param>
public sealed class ShineSweep(Action<float> show) : Component
{
    private float elapsed;

    public float Duration { get; set; } = 0.8f;

    /// <summary>The seconds between one sweep and the next.</summary>
    public float Pause { get; set; } = 1.2f;

    protected override void OnEnable() => elapsed = 0;

    protected override void OnUpdate()
    {
        elapsed = (elapsed + Time.RealDelta) % (Duration + Pause);
        show(Maths.Clamp01(elapsed / Duration));
    }

    protected override void OnDisable() => show(0);
}
