namespace Vortelin.Game;

/// <summary>A pattern that a wave leader has yet to summon.</summary>
public sealed class WaveCanSummon(Template _waveController, int _numberOfConcurrentWave)
{
    public readonly Template waveController = _waveController;
    public readonly int numberOfConcurrentWave = _numberOfConcurrentWave;
}
