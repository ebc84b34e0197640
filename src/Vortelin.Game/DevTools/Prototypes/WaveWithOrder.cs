/*
 * BeginWave starts a routine that spawns each pattern with the stored levels and then raises
 * OnEndWave, which can start the next wave. Levels stay 1 and 1 unless InitWave has run first.
 */
namespace Tallowfern.Test;

/// <summary>A prototype wave that plays its patterns one after the other, wherever the map stands.</summary>
public sealed class WaveWithOrder : BaseWave
{
    private (int Hp, int Attack) levels = (1, 1);

    public override void InitWave(InitWaveInfo waveinfo, BaseWave? previousWave) =>
        levels = ((int)waveinfo._hpLevel.initialValue, (int)waveinfo._attackLevel.initialValue);

    public override void BeginWave() => StartRoutine(PlayPatterns());

    public override void UpdateMapPosition(Vector2 mapPosition) { }

    private IEnumerator PlayPatterns()
    {
        foreach (var pattern in _listPattern)
        {
            pattern.Spawn(levels.Hp, levels.Attack);
            yield return Wait.Seconds(pattern._delayAfterPattern);
        }
        // This adds to the last pattern's own delay: 2 and then 3 seconds end the wave 5 seconds
        // after the last spawn.
        yield return Wait.Seconds(_delayAfterWave);
        OnEndWave?.Invoke();
    }
}
