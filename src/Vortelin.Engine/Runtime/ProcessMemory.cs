using System.Runtime.InteropServices;

namespace Vortelin.Engine;

/// <summary>Keeps what the process holds close to what the game needs, which matters to a player with other programs open.</summary>
public static class ProcessMemory
{
    private const int TrimThreshold = -1,
        BlockThreshold = -3,
        MostHeaps = -8;

    /// <summary>Half a minute at the usual rate.</summary>
    private const int FramesBetweenCollections = 1800;

    /// <summary>What is larger gets a block of its own, which goes back to the system as soon as it is freed.</summary>
    private const int LargestShared = 128 * 1024;

    /// <summary>More than a graphics driver takes for a frame. Otherwise that would go back and forth with each.</summary>
    private const int KeptForFrames = 8 * 1024 * 1024;

    /// <summary>
    /// Once a large picture has been freed, Linux's C library would put all others of its size on shared heaps, one for each
    /// thread, where a small thing that outlives them keeps the gap. Other systems have no such habit.
    /// </summary>
    internal static void LimitHeaps() =>
        CallLinux(() =>
        {
            _ = mallopt(BlockThreshold, LargestShared);
            _ = mallopt(TrimThreshold, KeptForFrames);
            _ = mallopt(MostHeaps, 2);
        });

    /// <summary>
    /// Gives back what the last scene has left, and moves the new one's objects to the oldest generation. Otherwise a
    /// collection in the middle of a battle does that, and takes longer than a frame. This takes several.
    /// </summary>
    public static void TidyUp()
    {
        GC.Collect(generation: 1);
        if (!GameLoop.Host.GivesMemoryBack)
            GC.Collect(generation: 1);
        else
            GiveBack();
    }

    /// <summary>
    /// Collects a little now and then. The runtime would wait until minutes of a battle have piled up, and then take longer
    /// than a frame.
    /// </summary>
    internal static void KeepPausesShort()
    {
        if (Time.FrameCount % FramesBetweenCollections == 0)
            GC.Collect(generation: 1);
    }

    /// <summary>Once a scene has been destroyed: otherwise it would still be held while the next one is built.</summary>
    internal static void ForgetScene()
    {
        if (GameLoop.Host.GivesMemoryBack)
            GiveBack();
    }

    private static void GiveBack()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        CallLinux(() => _ = malloc_trim(0));
    }

    private static void CallLinux(Action call)
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            call();
        }
        catch (EntryPointNotFoundException)
        {
            // Some Linux systems have another C library.
        }
    }

    [DllImport("libc")]
    private static extern int mallopt(int parameter, int value);

    [DllImport("libc")]
    private static extern int malloc_trim(nuint kept);
}
