/*
 * Moves the stage down and, as each child wave in turn drops below y 0, installs it, detaches it
 * and runs it. Install collects the waves and has to come before Run. startedCount is also the
 * index of the next wave, while finishedCount decides when the stage is over, since waves can
 * overlap.
 */
namespace Vortelin.Game;

/// <summary>A hand-made stage: waves stacked above the screen, each started as it scrolls past the middle line.</summary>
public sealed class StoryStageController : Component
{
    private const float StartDelay = 0.1f;

    public float scrollSpeed = 2;
    public Action<WaveController>? waveWillActive;
    public Action<WaveController>? waveDidFinished;

    private List<WaveController> spawnedWaves = [];
    private int startedCount;
    private int finishedCount;
    private int startWaveIndexOfStage;
    private float totalTeamPower;
    private bool isPaused;

    /// <summary>A running wave that holds the next ones back.</summary>
    private WaveController? pausedWave;

    public Action? OnFinished { get; set; }

    public int numberOfWave => spawnedWaves.Count;

    /// <summary>
    /// A missing mount counts as dead, which ends the scrolling.
    /// </summary>
    private static IMountController.State MountState =>
        GamePlayManager.instance.Mount?.currentState ?? IMountController.State.die;

    public void Install(int startWaveIndexOfStage, float totalTeamPower)
    {
        this.startWaveIndexOfStage = startWaveIndexOfStage;
        this.totalTeamPower = totalTeamPower;
        // Child order is starting order: a wave that is already below the line still waits for
        // those before it.
        spawnedWaves = [.. Node.Children.Select(child => child.Get<WaveController>()).OfType<WaveController>()];
        startedCount = finishedCount = 0;
        if (numberOfWave == 0)
            Log.Warning("Can't find any waves");
    }

    public void Run()
    {
        Node.SetActive(true);
        if (numberOfWave == 0)
            Finish();
        else
            StartRoutine(Scroll());
    }

    /// <summary>
    /// Holds the scrolling only; waves that have started run on.
    /// </summary>
    public void Pause() => isPaused = true;

    public void Resume() => isPaused = false;

    private IEnumerator Scroll()
    {
        yield return Wait.Seconds(StartDelay);

        // Death ends this loop for good, while waiting to revive only suspends it.
        while (startedCount < numberOfWave && MountState != IMountController.State.die)
        {
            if (!isPaused && MountState != IMountController.State.waitToRevive)
            {
                // At speed 2, a wave 12 above the line reaches it after 6 seconds of scrolling.
                Node.Move(new(0, -scrollSpeed * Time.Delta));
                if (spawnedWaves[startedCount].Position.Y < 0)
                {
                    // The stage stands still here until the holding wave has finished.
                    yield return Wait.While(() => pausedWave != null);
                    StartNextWave();
                }
            }
            yield return null;
        }
    }

    private void StartNextWave()
    {
        var rules = GamePlayManager.instance.currentGamePlayInfo;
        // Read before startedCount goes up: a stage that starts at 10 gives its first wave number
        // 10.
        var number = startWaveIndexOfStage + startedCount;
        var wave = spawnedWaves[startedCount++];
        wave.Install(
            rules.GetWaveHpLevelInWaveManager(number, totalTeamPower),
            rules.GetWaveAttackLevelInWaveManager(number),
            0
        );
        // Left under the scrolling node, the running wave would be carried down with it.
        wave.Node.SetParent(Node.Parent);
        wave.OnFinished = _ => OnWaveFinished(wave);
        waveWillActive?.Invoke(wave);
        // Set before Run, so that a wave which finishes at once still releases the hold.
        if (wave.waitUntilFinish)
            pausedWave = wave;
        wave.Run();
    }

    private void OnWaveFinished(WaveController wave)
    {
        if (pausedWave == wave)
            pausedWave = null;
        waveDidFinished?.Invoke(wave);
        if (++finishedCount == numberOfWave)
            Finish();
    }

    private void Finish()
    {
        StopAllRoutines();
        // Cleared before the call, so the callback runs once and can set a new one.
        var onFinished = OnFinished;
        OnFinished = null;
        onFinished?.Invoke();
    }
}
