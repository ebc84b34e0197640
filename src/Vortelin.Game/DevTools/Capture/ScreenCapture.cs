/*
 * Collects screen pictures in memory while the hotkey is down, or one at a time from the options.
 * OnUpdate starts and stops a single sequence routine, which asks for a frame on every second
 * update. Nothing reaches the disk until the write option runs, and writing leaves the list as it
 * was.
 */
namespace Vortelin.Game;

/// <summary>Records the screen while a key is held, and keeps the frames until they are written or removed.</summary>
public sealed class ScreenCapture : CaptureTool, IHasOptions
{
    private const string Category = "Capture";

    /// <summary>The frames in order, each a PNG.</summary>
    public readonly List<byte[]> listTexture = [];

    public Key hotkey = Key.Space;

    private Routine? behaviorTakeSequenceScreenshot;

    public bool recording => Input.IsHeld(hotkey);

    [Option(Category)]
    public int FramesKept => listTexture.Count;

    [Option(Category)]
    public void TakeOneFrame() => StartTakeSingleScreenshot(ScreenshotWidth, ScreenshotHeight);

    /// <summary>
    /// The grab waits for the end of the frame, so the picture joins the list later than this call
    /// returns.
    /// </summary>
    public Routine StartTakeSingleScreenshot(int width, int height) =>
        StartRoutine(Scheduler.Delay(Wait.EndOfFrame, () => listTexture.Add(Grab(width, height))));

    [Option(Category)]
    public void StartWriteAllFilestoDisk()
    {
        foreach (var (index, frame) in listTexture.Index())
            Write($"{index}", frame);
        Log.Info("All images saved successfully to " + GetFullPath(ScreenshotDir));
    }

    [Option(Category)]
    public void StartRemoveDuplicate()
    {
        // Going backwards, a removal shifts only frames already compared. Only neighbours are
        // compared: A A B A becomes A B A.
        for (var i = listTexture.Count - 1; i > 0; i--)
        {
            if (listTexture[i].AsSpan().SequenceEqual(listTexture[i - 1]))
                listTexture.RemoveAt(i);
        }
        Log.Info("Remove Duplicate Images Successfully");
    }

    [Option(Category)]
    public void StartRemoveall() => listTexture.Clear();

    protected override void OnUpdate()
    {
        if (recording)
        {
            // The field keeps a held key from starting a second routine on the next update;
            // clearing it on release lets the next press start anew.
            behaviorTakeSequenceScreenshot ??= StartRoutine(TakeSequence());
            return;
        }
        behaviorTakeSequenceScreenshot?.Stop();
        behaviorTakeSequenceScreenshot = null;
    }

    /// <summary>Takes every other frame.</summary>
    private IEnumerator TakeSequence()
    {
        while (true)
        {
            TakeOneFrame();
            yield return null;
            yield return null;
        }
    }
}
