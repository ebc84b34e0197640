namespace Vortelin.Game;

/// <summary>Runs one wave at the lowest levels, once the battle around it has begun.</summary>
public sealed class TestWaveController : Component
{
    public required ITemplate waveTemplate;

    protected override void OnStart() =>
        StartRoutine(Scheduler.Delay(Wait.Until(() => GamePlayManager.instance.IsPlaying), RunWave));

    private void RunWave()
    {
        var wave = Pools.Waves.SpawnNode(waveTemplate).Require<IWaveController>();
        wave.Install(hpLevel: 1, atkLevel: 1, index: 0);
        wave.OnFinished = _ => Log.Info("WaveController Finished");
        wave.Run();
    }
}
