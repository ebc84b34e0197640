namespace Vortelin.Game;

/// <summary>The patterns picked for one monster wave, in the order of picking.</summary>
public sealed class WaveMonsterInfo
{
    public List<ITemplate<WaveController>> listWaveMonster = [];

    /// <summary>Counted from 1.</summary>
    public int indexWave;
}
