/*
 * InstallMe readies the slots' warnings in order of time, one a frame, and Run starts a clock that
 * sets each one moving when it is due. A warning that runs out reports its meteor to
 * OnMeteorSpawned, and the wave retreats once as many meteors have finished as it has slots. The
 * clear-all event, or a battle that ends while warnings are still due, makes it retreat early.
 */
namespace Vortelin.Game;

/// <summary>A wave of meteors, each announced by a warning line.</summary>
public sealed class WaveMeteorController : WaveController
{
    private readonly List<WaveMeteorContainer> listWaveMeteorContainer = [];
    private readonly List<MeteorController> listMeteorSpawned = [];

    private static GamePlayManager Battle => GamePlayManager.instance;

    public override Routine InstallMe(int hpLevel, int atkLevel, int index) =>
        StartRoutine(InstallWarnings(hpLevel, atkLevel));

    public override void Run()
    {
        Node.SetActive(true);
        Battle.callbackManager.callbackClearAllObject += Retreat;
        StartRoutine(StartWarnings());
    }

    /// <summary>Ends the wave: pending meteors never come, and those that are falling fly on unheard.</summary>
    public override void Retreat()
    {
        // Run subscribed this; left in place, a later clear-all would call a wave that is already
        // over.
        Battle.callbackManager.callbackClearAllObject -= Retreat;
        foreach (var meteor in listMeteorSpawned)
            meteor.OnFinished = null;
        foreach (var slot in listWaveMeteorContainer)
            slot.CancelWarning();
        listMeteorSpawned.Clear();
        listWaveMeteorContainer.Clear();
        SelfDestroy();
    }

    private IEnumerator InstallWarnings(int hpLevel, int atkLevel)
    {
        finishedMonsters.Clear();
        // StartWarnings looks only at the next slot, so the list has to be sorted: times 2, 0, 1
        // become 0, 1, 2.
        foreach (var (i, slot) in monsters.OfType<WaveMeteorContainer>().OrderBy(slot => slot.time).Index())
        {
            slot.InstallMeteorWarningFirst(hpLevel, atkLevel, i, OnMeteorSpawned);
            listWaveMeteorContainer.Add(slot);
            yield return null;
        }
    }

    private IEnumerator StartWarnings()
    {
        yield return Wait.Seconds(StartDelay);

        var clock = 0f;
        for (var next = 0; !Battle.HasEnded; )
        {
            if (next == listWaveMeteorContainer.Count)
                yield break;
            // The clock stands still until no slot is due, so slots at 0, 0 and 1.5 start two
            // warnings in the first frame.
            if (listWaveMeteorContainer[next].time <= clock)
            {
                listWaveMeteorContainer[next++].meteorWarning?.Move();
                continue;
            }
            yield return null;
            clock += Time.Delta;
        }
        Retreat();
    }

    private void OnMeteorSpawned(MeteorController meteor)
    {
        listMeteorSpawned.Add(meteor);
        meteor.OnFinished = OnMeteorFinished;
    }

    private void OnMeteorFinished(IWaveController meteor)
    {
        // Back in its pool it may serve another wave, so it is no longer this one's to silence.
        listMeteorSpawned.Remove((MeteorController)meteor);
        finishedMonsters.Add(meteor);
        if (finishedMonsters.Count == listWaveMeteorContainer.Count)
            Retreat();
    }
}
