using System.Collections.Concurrent;

namespace Vortelin.Engine;

/// <summary>Interprets drawings on a spare thread as they are loaded, so that they are quick to draw when they first show.</summary>
internal static class SpriteWarmUp
{
    private static readonly BlockingCollection<SpriteSource> Waiting = [];

    static SpriteWarmUp() =>
        new Thread(Work)
        {
            Name = "Sprite warm-up",
            IsBackground = true,
            Priority = ThreadPriority.BelowNormal,
        }.Start();

    public static void Add(SpriteSource source) => Waiting.Add(source);

    private static void Work()
    {
        foreach (var source in Waiting.GetConsumingEnumerable())
            Log.Guard(source.Prepare);
    }
}
