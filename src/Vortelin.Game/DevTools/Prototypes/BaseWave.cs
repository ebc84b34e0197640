using Vortelin.Game;

namespace Tallowfern.Test;

/// <summary>The prototype of a wave.</summary>
public abstract class BaseWave : Component
{
    /// <summary>Raised when the wave and the rest after it are over.</summary>
    public Action? OnEndWave;
    public float _delayAfterWave;
    public List<BasePattern> _listPattern = [];

    public abstract void InitWave(InitWaveInfo waveinfo, BaseWave? previousWave);

    public abstract void BeginWave();

    public abstract void UpdateMapPosition(Vector2 mapPosition);
}

/// <summary>The ranges from which a prototype wave takes its levels.</summary>
public readonly record struct InitWaveInfo(
    MinMaxLevelGenerate _hpLevel,
    MinMaxLevelGenerate _attackLevel,
    MinMaxLevelGenerate _densityLimit
);
