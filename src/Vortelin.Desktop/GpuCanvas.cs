namespace Vortelin.Desktop;

/// <summary>Draws draw lists in a window, with the graphics system that the computer has.</summary>
internal sealed unsafe class GpuCanvas : IDisposable
{
    private const uint Accelerated = 2;
    private const int QuadsPerCall = 16_000;

    /// <summary>Where a vertex keeps them, in bytes.</summary>
    private const int ColorOffset = 8,
        UvOffset = 12;

    private readonly nint renderer;
    private readonly int[] indices = QuadIndices();

    /// <exception cref="NoWindowException">There is no graphics driver.</exception>
    public GpuCanvas(nint window)
    {
        renderer = Sdl.SDL_CreateRenderer(window, -1, Accelerated);
        var blendMode = Sdl.PremultipliedBlending;
        if (renderer == 0)
            throw new NoWindowException(Display.NoDriver);
        Atlas = new SpriteAtlas(
            (width, height) => new GpuTexture(renderer, blendMode, width, height),
            inBackground: true
        );
    }

    public SpriteAtlas Atlas { get; }

    /// <summary>The window's size in pixels, which on a dense display are smaller than the system's units.</summary>
    public (int Width, int Height) Size
    {
        get
        {
            Sdl.SDL_GetRendererOutputSize(renderer, out var width, out var height);
            return (width, height);
        }
    }

    /// <summary>
    /// Has <see cref="Present"/> wait for the display, for this many refreshes if possible. Gives how many it will be, or
    /// 0 where it can't wait.
    /// </summary>
    public int Synchronise(int refreshes)
    {
        if (Sdl.SDL_GL_GetCurrentContext() == 0)
            return Sdl.SDL_RenderSetVSync(renderer, 1) == 0 ? 1 : 0;
        if (Sdl.SDL_GL_SetSwapInterval(refreshes) == 0)
            return refreshes;
        return Sdl.SDL_GL_SetSwapInterval(1) == 0 ? 1 : 0;
    }

    /// <summary>Draws a list that was built on <see cref="Atlas"/> into an area of its size.</summary>
    public void Draw(DrawList list, PixelBox area)
    {
        var (red, green, blue) = (DrawList.Backdrop.R, DrawList.Backdrop.G, DrawList.Backdrop.B);
        Sdl.SDL_SetRenderDrawColor(renderer, ToByte(red), ToByte(green), ToByte(blue), byte.MaxValue);
        Sdl.SDL_RenderClear(renderer);
        Sdl.SDL_RenderSetViewport(renderer, new Sdl.Bounds(area.Left, area.Top, area.Width, area.Height));
        foreach (var batch in list.Batches)
        {
            var clip = batch.Clip;
            Sdl.SDL_RenderSetClipRect(renderer, new Sdl.Bounds(clip.Left, clip.Top, clip.Width, clip.Height));
            DrawQuads(
                ((GpuTexture)batch.Texture).Handle,
                list.Vertices.AsSpan(batch.FirstQuad * 4, batch.QuadCount * 4)
            );
        }
    }

    /// <summary>Shows what has been drawn.</summary>
    public void Present() => Sdl.SDL_RenderPresent(renderer);

    /// <summary>The pixels that have been drawn since the last <see cref="Present"/>, as RGBA.</summary>
    public byte[] ReadPixels(PixelBox area)
    {
        var pixels = new byte[area.Width * area.Height * 4];
        var box = new Sdl.Bounds(area.Left, area.Top, area.Width, area.Height);
        fixed (byte* start = pixels)
            Sdl.SDL_RenderReadPixels(renderer, box, Sdl.RgbaPixels, start, area.Width * 4);
        return pixels;
    }

    public void Dispose()
    {
        Atlas.Dispose();
        Sdl.SDL_DestroyRenderer(renderer);
    }

    private static byte ToByte(float share) => (byte)Maths.RoundToInt(share * byte.MaxValue);

    private static int[] QuadIndices()
    {
        int[] corners = [0, 1, 2, 0, 2, 3];
        return [.. Enumerable.Range(0, QuadsPerCall).SelectMany(quad => corners.Select(corner => quad * 4 + corner))];
    }

    private void DrawQuads(nint texture, ReadOnlySpan<Vertex> vertices)
    {
        while (vertices.Length > 0)
        {
            var count = Math.Min(vertices.Length, QuadsPerCall * 4);
            fixed (Vertex* vertex = vertices)
            fixed (int* index = indices)
            {
                Sdl.SDL_RenderGeometryRaw(
                    renderer,
                    texture,
                    vertex,
                    sizeof(Vertex),
                    (byte*)vertex + ColorOffset,
                    sizeof(Vertex),
                    (byte*)vertex + UvOffset,
                    sizeof(Vertex),
                    count,
                    index,
                    count / 4 * 6,
                    sizeof(int)
                );
            }
            vertices = vertices[count..];
        }
    }
}
