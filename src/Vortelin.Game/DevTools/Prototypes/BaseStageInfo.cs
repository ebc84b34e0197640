namespace Tallowfern.Test;

/// <summary>The prototype of a stage's designer data.</summary>
public abstract class BaseStageInfo
{
    public InitWaveInfo _initWaveInfo;
    public List<BaseWave> _listWave = [];

    public virtual List<BaseWave> GenerateAllWaveInStage() => [.. _listWave];
}

/// <summary>A stage whose waves are all readied from its level ranges.</summary>
public sealed class StageRandomWithDensity : BaseStageInfo
{
    public override List<BaseWave> GenerateAllWaveInStage()
    {
        _listWave.ForEach(wave => wave.InitWave(_initWaveInfo, null));
        return base.GenerateAllWaveInStage();
    }
}

/// <summary>A stage whose waves come in the order given.</summary>
public sealed class StageWithOrder : BaseStageInfo;

/// <summary>A stage whose waves wait at places of the map.</summary>
public sealed class StageWithPositionInMap : BaseStageInfo;
