namespace Vortelin.Game;

/// <summary>One entry of a timeline: an action, and the seconds to wait after it.</summary>
public sealed class EventSchedule(Action? scheduledEvent, float timeDelay)
{
    public Action? scheduledEvent = scheduledEvent;
    public float timeDelay = timeDelay;
}

/// <summary>Plays a timeline of actions, such as a monster's attack pattern.</summary>
public sealed class CorvaEventScheduler : Component
{
    public List<EventSchedule> events = [];
    public bool runOnStart;
    public bool repeat;

    /// <summary>The rate of the clock; it acts on the wait that is running.</summary>
    public float speed = 1;

    /// <summary>Multiplies each delay when its wait begins.</summary>
    public float speedScale = 1;

    /// <summary>Raised at the end of a timeline that doesn't repeat.</summary>
    public Action? onFinished;

    private Routine? sequence;

    // An event may reset or restart the timeline before its routine's handle is known.
    private int runNumber;

    public bool isPaused { get; private set; }

    public int currentIndex { get; private set; }

    public void Run()
    {
        Reset();
        if (events.Count == 0)
        {
            Log.Warning("CorvaEventScheduler: No events to run.");
            return;
        }
        var run = runNumber;
        var started = StartRoutine(Play(run));
        if (run == runNumber)
            sequence = started;
    }

    public void Reset()
    {
        (isPaused, currentIndex, speedScale) = (false, 0, 1);
        runNumber++;
        sequence?.Stop();
        sequence = null;
    }

    public void Pause() => isPaused = true;

    public void Resume() => isPaused = false;

    public void SetSpeedScale(float newScale) => speedScale = newScale;

    protected override void OnStart()
    {
        if (runOnStart)
            Run();
    }

    private IEnumerator Play(int run)
    {
        do
        {
            var firstFrame = Time.FrameCount;
            for (; currentIndex < events.Count; currentIndex++)
            {
                while (isPaused)
                    yield return null;
                var entry = events[currentIndex];
                entry.scheduledEvent?.Invoke();
                if (run != runNumber)
                    yield break;

                var waitTime = entry.timeDelay * speedScale;
                for (var elapsed = 0f; elapsed < waitTime; )
                {
                    if (!isPaused)
                        elapsed += Time.Delta * speed;
                    yield return null;
                }
            }
            currentIndex = 0;

            // A round without any wait would otherwise repeat for ever within this frame.
            if (repeat && firstFrame == Time.FrameCount)
                yield return null;
        } while (repeat);
        sequence = null;
        onFinished?.Invoke();
    }
}
