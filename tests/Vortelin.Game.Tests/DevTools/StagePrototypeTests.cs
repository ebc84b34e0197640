/*
 * Checks how stage prototypes treat their waves, using waves that only write down which calls they
 * receive. One stage is run through its controller in the scene, and the other kinds are asked
 * directly for their waves.
 */
using Tallowfern.Test;

namespace Vortelin.Tests;

public class StagePrototypeTests : EngineTest
{
    [Fact]
    public void A_stage_readies_all_its_waves_begins_the_first_and_moves_them_all()
    {
        List<RecordingWave> waves = [new(), new()];
        var stage = new Node("Stage").Attach(
            new StageController { _stageInfo = new StageRandomWithDensity { _listWave = [.. waves] } }
        );
        Scenes.Root.Add(stage.Node);

        stage.BeginStage();
        RunFrames();

        // Both waves are readied before the frame moves them, but only the first is begun, so
        // "begin" is missing from the second text.
        Assert.Equal(["ready begin move ", "ready move "], waves.Select(wave => wave.Calls));
    }

    [Fact]
    public void Stages_in_order_and_by_place_leave_their_waves_alone()
    {
        foreach (var info in new BaseStageInfo[] { new StageWithOrder(), new StageWithPositionInMap() })
        {
            info._listWave = [new RecordingWave(), new RecordingWave()];
            // The waves come back in list order, and the empty records show that generating them
            // called none of the recorded methods.
            Assert.Equal(info._listWave, info.GenerateAllWaveInStage());
            Assert.All(info._listWave, wave => Assert.Equal("", ((RecordingWave)wave).Calls));
        }
    }

    private sealed class RecordingWave : BaseWave
    {
        public string Calls { get; private set; } = "";

        public override void InitWave(InitWaveInfo waveinfo, BaseWave? previousWave) => Calls += "ready ";

        public override void BeginWave() => Calls += "begin ";

        public override void UpdateMapPosition(Vector2 mapPosition) => Calls += "move ";
    }
}
