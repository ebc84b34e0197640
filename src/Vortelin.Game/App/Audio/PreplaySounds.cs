namespace Vortelin.Game;

/// <summary>Plays the two commonest battle sounds inaudibly, once a run, so that their first real use costs nothing.</summary>
public sealed class PreplaySounds : Component
{
    private const float Inaudible = 0.01f;

    private static bool didInited;

    static PreplaySounds() => GameLoop.ResetOnShutdown(() => didInited = false);

    protected override void OnCreate()
    {
        if (didInited)
            Node.Destroy();
        else
            StartRoutine(WarmUp());
        didInited = true;
    }

    private static IEnumerator WarmUp()
    {
        var sounds = DataAudioList.Instance.listAudioInGamePlay;
        Sound.Play(sounds.hit, Inaudible);
        yield return null;
        Sound.Play(sounds.monsterDie, Inaudible);
    }
}
