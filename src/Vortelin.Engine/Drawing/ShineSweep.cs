namespace Vortelin.Engine;

/// <summary>While enabled, sweeps a highlight across a picture again and again, in real time.</summary>
/// <param name="show">Hands the sweep's position to the picture, as its <see cref="Paint.Shine"/>.</param>
public sealed class ShineSweep(Action<float> show) : Component
{
    private const float SweepSeconds = 0.8f;
    private const float PauseSeconds = 1.2f;

    private float elapsed;

    protected override void OnEnable() => elapsed = 0;

    protected override void OnUpdate()
    {
        elapsed = (elapsed + Time.RealDelta) % (SweepSeconds + PauseSeconds);
        show(Maths.Clamp01(elapsed / SweepSeconds));
    }

    protected override void OnDisable() => show(0);
}
