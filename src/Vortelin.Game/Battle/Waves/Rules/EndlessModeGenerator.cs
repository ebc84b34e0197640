namespace Vortelin.Game;

/// <summary>How the weight budget of generated waves grows.</summary>
public sealed class EndlessModeGenerator
{
    public float powerExponent = 0.22f;
    public float densityOffset = -3.5f;
    public float pointMultiplier = 1000;
    public float divider = 1;

    public float WeightLimitAt(int indexWave) =>
        densityOffset + MathF.Pow(pointMultiplier * indexWave, powerExponent) / divider;
}
