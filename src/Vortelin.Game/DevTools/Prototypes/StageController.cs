namespace Tallowfern.Test;

/// <summary>Runs the prototype of a data-driven stage. The game's own stages don't use it.</summary>
public sealed class StageController : Component
{
    public required BaseStageInfo _stageInfo;

    private List<BaseWave> _listAllWave = [];

    public void BeginStage()
    {
        _listAllWave = _stageInfo.GenerateAllWaveInStage();
        foreach (var (wave, nextWave) in _listAllWave.Zip(_listAllWave.Skip(1)))
            wave.OnEndWave = nextWave.BeginWave;
        _listAllWave.FirstOrDefault()?.BeginWave();
    }

    protected override void OnUpdate() => _listAllWave.ForEach(wave => wave.UpdateMapPosition(Vector2.One));
}
