using System.Collections.Concurrent;
using System.Diagnostics;

namespace Vortelin.Engine;

/// <summary>Rasterises sprites at the scale they are drawn at, and keeps them on shared textures.</summary>
/// <param name="createTexture">Makes an empty texture of a width and height.</param>
/// <param name="inBackground">
/// Whether slow work goes to worker threads. A sprite then shows at another scale, or not at all, until it is done.
/// </param>
public sealed class SpriteAtlas(Func<int, int, ITexture> createTexture, bool inBackground) : IDisposable
{
    private const int PageSide = 1024;

    /// <summary>
    /// For a page that starts while the scene is on. Making a full one can take longer than all else in a frame where memory
    /// serves as the graphics card.
    /// </summary>
    private const int QuickPageSide = 512;

    /// <summary>Larger rasters have a page to themselves, since they would leave gaps in a shared one.</summary>
    private const int LargestSharedSide = 400;

    private const long LargestBudget = 60_000_000;
    private const int LargestQuickArea = 200 * 200;
    private const int KindCount = 3;
    private static readonly TimeSpan FrameAllowance = TimeSpan.FromMilliseconds(3);

    /// <summary>How many pages' textures are made ahead. A battle rarely starts more.</summary>
    private const int MostSpares = 4;

    private static int scenesPrepared;

    private readonly List<AtlasPage> pages = [];
    private readonly Stack<ITexture> spares = [];
    private readonly ConcurrentQueue<(RasterSet Set, Task<Raster> Work)> finished = new();
    private RasterSet?[] sets = new RasterSet?[1024];
    private TimeSpan spentThisFrame;
    private long frame;
    private long budget;
    private int sceneOfSpares;

    /// <summary>Rasterises at half the drawn size, for a device that is short of graphics memory.</summary>
    public static bool HalvesDetail { get; set; }

    /// <summary>Whether something on the screen is still waiting for its picture.</summary>
    public static bool IsBehind { get; private set; }

    /// <summary>
    /// Beyond this many texels for each pixel of the picture, the pages that have gone unused for longest are given up.
    /// A battle uses about ten.
    /// </summary>
    public float TexelsPerPixel { get; init; } = 16;

    /// <summary>How many rasters the workers still owe.</summary>
    public int Pending { get; private set; }

    /// <summary>
    /// Has the next picture make textures for what the scene is still to show. A new one is cleared first, which can take
    /// longer than all else in a frame, so call this while a loading screen is up.
    /// </summary>
    public static void PrepareForScene() => scenesPrepared++;

    public void Dispose()
    {
        pages.ForEach(page => page.Discard());
        pages.Clear();
        while (spares.TryPop(out var spare))
            spare.Dispose();
        IsBehind = false;
    }

    internal void BeginFrame(long pixels)
    {
        budget = Math.Min((long)(pixels * TexelsPerPixel), LargestBudget);
        frame++;
        spentThisFrame = TimeSpan.Zero;
        while (spentThisFrame < FrameAllowance && finished.TryDequeue(out var result))
        {
            var start = Stopwatch.GetTimestamp();
            Pending--;
            if (result.Work.Exception?.InnerException is { } error)
                ReportBroken(result.Set, error);
            else
                Store(result.Set, result.Work.Result);
            spentThisFrame += Stopwatch.GetElapsedTime(start);
        }
        IsBehind = Pending > 0;
        if (inBackground && sceneOfSpares != scenesPrepared)
            MakeSpares();
    }

    /// <param name="scale">Screen pixels to an art pixel.</param>
    internal AtlasRegion? Find(Sprite sprite, RasterKind kind, float scale)
    {
        if (HalvesDetail)
            scale /= 2;
        var set = SetOf(sprite, kind);
        var region = set.Closest(scale, out var fits);
        if (!fits && !set.IsBusy)
            region = Rasterise(set, scale) ?? region;
        region?.Page.LastUsedFrame = frame;
        return region;
    }

    private RasterSet SetOf(Sprite sprite, RasterKind kind)
    {
        var index = sprite.Id * KindCount + (int)kind;
        if (index >= sets.Length)
            Array.Resize(ref sets, index * 2);
        return sets[index] ??= new RasterSet(sprite, kind);
    }

    private AtlasRegion? Rasterise(RasterSet set, float scale)
    {
        set.IsBusy = true;

        if (inBackground && !IsQuick(set, scale))
        {
            Pending++;
            IsBehind = true;
            Task.Run(() => set.Rasterise(scale))
                .ContinueWith(work => finished.Enqueue((set, work)), TaskScheduler.Default);
            return null;
        }

        var start = Stopwatch.GetTimestamp();
        try
        {
            return Store(set, set.Rasterise(scale));
        }
        catch (Exception error) when (error is InvalidDataException or FormatException)
        {
            ReportBroken(set, error);
            return null;
        }
        finally
        {
            spentThisFrame += Stopwatch.GetElapsedTime(start);
        }
    }

    private bool IsQuick(RasterSet set, float scale)
    {
        var source = set.Sprite.Source;
        scale = Math.Min(scale, source.LargestScale);
        if (source.IsSlow || source.Area.Width * source.Area.Height * scale * scale > LargestQuickArea)
            return false;

        // Glyphs are painted by code, and text must not appear letter by letter.
        return source is PaintedSource || spentThisFrame < FrameAllowance;
    }

    private static void ReportBroken(RasterSet set, Exception error) => Log.Exception(error, $"Sprite {set.Sprite}");

    private AtlasRegion? Store(RasterSet set, Raster made)
    {
        using var raster = made;
        var isLarge = raster.Width > LargestSharedSide || raster.Height > LargestSharedSide;
        var region = isLarge
            ? AddPage(raster.Width, raster.Height).Add(raster)
            : pages.Select(page => page.Add(raster)).FirstOrDefault(added => added is not null)
                ?? AddSharedPage().Add(raster);
        if (region is not null)
        {
            region.Page.LastUsedFrame = frame;
            set.Add(region);
        }
        set.IsBusy = false;
        return region;
    }

    private void MakeSpares()
    {
        sceneOfSpares = scenesPrepared;
        while (spares.Count < MostSpares)
        {
            var texture = MakeRoom(PageSide, PageSide);
            if (texture is null && AreaWith(PageSide * PageSide) > budget)
                break;
            spares.Push(texture ?? createTexture(PageSide, PageSide));
        }
    }

    private long AreaWith(int newcomer) =>
        pages.Sum(page => (long)page.Area) + spares.Count * PageSide * PageSide + newcomer;

    private AtlasPage AddSharedPage()
    {
        var side = inBackground && spares.Count == 0 ? QuickPageSide : PageSide;
        return AddPage(side, side);
    }

    private AtlasPage AddPage(int width, int height)
    {
        if ((width, height) != (PageSide, PageSide) || !spares.TryPop(out var texture))
            texture = MakeRoom(width, height) ?? createTexture(width, height);
        pages.Add(new AtlasPage(texture, width, height));
        return pages[^1];
    }

    /// <summary>Gives up the pages that have gone unused for longest, and hands over the texture of one of that size.</summary>
    private ITexture? MakeRoom(int width, int height)
    {
        ITexture? texture = null;
        while (
            AreaWith(width * height) > budget
            && pages.MinBy(page => page.LastUsedFrame) is { } oldest
            && oldest.LastUsedFrame < frame - 1
        )
        {
            pages.Remove(oldest);
            if (texture is null && oldest.Size == (width, height))
                texture = oldest.TakeTexture();
            else
                oldest.Discard();
        }
        return texture;
    }
}
