namespace Vortelin.Game;

/// <summary>The levels of an authored map's enemies.</summary>
public sealed class InitMapInfo
{
    public float _hpLevel;
    public MinMaxLevelGenerate _attackLevel = new();
}

/// <summary>A level that changes over the course of a map.</summary>
public sealed class MinMaxLevelGenerate
{
    public float initialValue;
    public Curve curveValue = Curve.Constant(0);

    /// <param name="time">0 at the map's first group, 1 at its last.</param>
    public float GetCurrentLevel(float time) => initialValue + curveValue.Evaluate(time);
}
