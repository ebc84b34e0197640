namespace Vortelin.Game;

/// <summary>A monster type of the wave system: the wave patterns that it can bring.</summary>
public sealed class MonsterTypeInfo
{
    /// <summary>Where the types are in the catalog, each under the name of its monster.</summary>
    public const string Folder = "Waves/Types/";

    public List<WavePatternInfo> listWavePatternInfo = [];

    public int numMonsterWavePattern => listWavePatternInfo.Count;

    public static MonsterTypeInfo FromTable(string name) => Catalog.Load<MonsterTypeInfo>(Folder + name) ?? new();

    public ITemplate<WaveController> GetMonsterWavePatternAtIndex(int _index) =>
        listWavePatternInfo[_index].wavePattern;
}

/// <summary>One wave pattern of a monster type.</summary>
public sealed class WavePatternInfo
{
    public required ITemplate<WaveController> wavePattern;
}
