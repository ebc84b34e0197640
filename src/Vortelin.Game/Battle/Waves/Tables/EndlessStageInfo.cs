namespace Vortelin.Game;

/// <summary>A generated stage of the endless-style modes.</summary>
public class EndlessStageInfo
{
    public List<ListWaveTypeInfo> listWaveTypeInfo = [];

    /// <summary>Seconds between magic-chest waves.</summary>
    public RandomValue timeToSummonWaveMagicChest = new();
}
