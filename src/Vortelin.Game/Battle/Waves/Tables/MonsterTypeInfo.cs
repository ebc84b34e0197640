namespace Vortelin.Game;

/// <summary>A monster type of the wave system: the wave patterns that it can bring.</summary>
public sealed class MonsterTypeInfo
{
    public List<WavePatternInfo> listWavePatternInfo = [];

    public int numMonsterWavePattern => listWavePatternInfo.Count;

    public ITemplate<WaveController> GetMonsterWavePatternAtIndex(int _index) =>
        listWavePatternInfo[_index].wavePattern;
}

/// <summary>One wave pattern of a monster type.</summary>
public sealed class WavePatternInfo
{
    public required ITemplate<WaveController> wavePattern;
}
