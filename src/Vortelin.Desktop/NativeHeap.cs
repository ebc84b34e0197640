using System.Runtime.InteropServices;

namespace Vortelin.Desktop;

/// <summary>Has Linux's C library give memory back. Other systems do so by themselves.</summary>
internal static unsafe class NativeHeap
{
    private const int TrimThreshold = -1,
        BlockThreshold = -3,
        MostArenas = -8;

    /// <summary>What is larger has a block of its own, which goes back to the system as soon as it is freed.</summary>
    private const int LargestShared = 128 * 1024;

    /// <summary>
    /// Once a large picture has been freed, the library would keep all others of its size on its shared heaps, one for
    /// each thread, where what outlives them holds the gaps. Those would come to hundreds of megabytes within minutes.
    /// </summary>
    public static void KeepSmall()
    {
        if (
            !OperatingSystem.IsLinux()
            || !NativeLibrary.TryLoad("libc.so.6", out var library)
            || !NativeLibrary.TryGetExport(library, "mallopt", out var address)
        )
            return;
        var set = (delegate* unmanaged<int, int, int>)address;
        set(BlockThreshold, LargestShared);
        set(TrimThreshold, 8 * LargestShared);
        set(MostArenas, 2);
    }
}
