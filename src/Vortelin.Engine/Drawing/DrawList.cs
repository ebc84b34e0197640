using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Vortelin.Engine;

/// <summary>
/// One frame as textured quads, back to front. Renderers add to it; the window or a screenshot draws it.
/// Every <c>toWorld</c> matrix takes the call's own coordinates (y up) to world units.
/// </summary>
public sealed partial class DrawList(SpriteAtlas atlas)
{
    /// <summary>What lies behind the first quad, and fills the window round the picture.</summary>
    public static readonly Color Backdrop = Color.Hex("#1a1030");

    private readonly List<DrawBatch> batches = [];
    private readonly Stack<(PixelBox Clip, int FirstBatch)> outerClips = new();
    private Vertex[] vertices = new Vertex[4096];
    private int vertexCount;
    private AtlasPage? batchPage;
    private int batchStart;
    private PixelBox clip;
    private Matrix3x2 worldToPixels;
    private float pixelsPerArtPixel;

    public int Width { get; private set; }
    public int Height { get; private set; }

    /// <summary>Multiplies the alpha of everything added. Whoever changes it puts it back.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>Four to a quad, in order round its edge.</summary>
    public ArraySegment<Vertex> Vertices => new(vertices, 0, vertexCount);

    public ReadOnlySpan<DrawBatch> Batches => CollectionsMarshal.AsSpan(batches);

    /// <summary>Starts a picture of so many pixels.</summary>
    /// <param name="worldToViewport">Takes world units to the screen: (0, 0) bottom left, (1, 1) top right.</param>
    /// <param name="screenArea">Where the screen lies in the picture; null if that shows nothing else.</param>
    public void Begin(int width, int height, in Matrix3x2 worldToViewport, PixelBox? screenArea = null)
    {
        (Width, Height, Opacity) = (width, height, 1);
        screen = screenArea ?? new PixelBox(0, 0, width, height);
        worldToPixels = worldToViewport * new Matrix3x2(screen.Width, 0, 0, -screen.Height, screen.Left, screen.Bottom);
        pixelsPerArtPixel = MathF.Sqrt(MathF.Abs(worldToPixels.GetDeterminant())) / Engine.Sprite.PixelsPerUnit;
        clip = screen;
        outerClips.Clear();
        batches.Clear();
        batchPage = null;
        vertexCount = batchStart = 0;
        atlas.BeginFrame((long)width * height);
    }

    public void End() => EndBatch();

    /// <summary>Lets a renderer add itself. What it throws is logged, and spoils nothing that is drawn after it.</summary>
    public void Add(Renderer renderer)
    {
        var (opacity, clipDepth) = (Opacity, outerClips.Count);
        try
        {
            renderer.Draw(this);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"Drawing {renderer}");
            (Opacity, cutCount) = (opacity, 0);
            while (outerClips.Count > clipDepth)
                PopClip();
        }
    }

    /// <summary>Until <see cref="PopClip"/>, shows only what lies within the upright box round this rectangle.</summary>
    public void PushClip(Rect rect, in Matrix3x2 toWorld)
    {
        var box = rect.Transformed(toWorld * worldToPixels);
        var (min, max) = (Vector2.Round(box.Min), Vector2.Round(box.Max));
        var left = (int)Math.Clamp(min.X, clip.Left, clip.Right);
        var top = (int)Math.Clamp(min.Y, clip.Top, clip.Bottom);

        EndBatch();
        outerClips.Push((clip, batches.Count));
        clip = new PixelBox(
            left,
            top,
            (int)Math.Clamp(max.X, left, clip.Right),
            (int)Math.Clamp(max.Y, top, clip.Bottom)
        );
    }

    public void PopClip()
    {
        EndBatch();
        clip = outerClips.Pop().Clip;
    }

    /// <summary>Whether any of the rectangle could show within the present clip.</summary>
    public bool IsVisible(Rect rect, in Matrix3x2 toWorld) => Shows(rect, toWorld * worldToPixels);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private bool Shows(Rect rect, in Matrix3x2 toPixels) =>
        rect.Transformed(toPixels).Overlaps(new Rect(clip.Left, clip.Top, clip.Width, clip.Height));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private Span<Vertex> AddQuad(AtlasPage page)
    {
        if (page != batchPage)
        {
            EndBatch();
            batchPage = page;
        }
        return AddQuad();
    }

    private Span<Vertex> AddQuad()
    {
        if (vertexCount == vertices.Length)
            Array.Resize(ref vertices, vertexCount * 2);
        vertexCount += 4;
        return vertices.AsSpan(vertexCount - 4, 4);
    }

    private void EndBatch()
    {
        if (batchPage is not null && vertexCount > batchStart && clip is { Width: > 0, Height: > 0 })
            batches.Add(new DrawBatch(batchPage.Texture, clip, batchStart / 4, (vertexCount - batchStart) / 4));
        batchStart = vertexCount;
    }
}
