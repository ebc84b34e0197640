using SDL;
using static SDL.SDL3;

namespace Vortelin.Desktop;

/// <summary>Draws draw lists in a window, with the graphics system that the computer has.</summary>
internal sealed unsafe class GpuCanvas : IDisposable
{
    private const int QuadsPerCall = 16_000;

    private readonly SDL_Renderer* renderer;
    private readonly int[] indices = QuadIndices();

    /// <exception cref="NoWindowException">There is no graphics driver.</exception>
    public GpuCanvas(SDL_Window* window)
    {
        renderer = SDL_CreateRenderer(window, (Utf8String)null);
        if (renderer == null || SDL_GetRendererName(renderer) == "software")
            throw new NoWindowException(Display.NoDriver);
        Atlas = new SpriteAtlas((width, height) => new GpuTexture(renderer, width, height), inBackground: true);
    }

    public SpriteAtlas Atlas { get; }

    /// <summary>The window's size in pixels, which on a dense display are smaller than the system's units.</summary>
    public (int Width, int Height) Size
    {
        get
        {
            int width,
                height;
            SDL_GetRenderOutputSize(renderer, &width, &height);
            return (width, height);
        }
    }

    /// <summary>
    /// Has <see cref="Present"/> wait for the display, for this many refreshes if possible. Gives how many it will be, or
    /// 0 where it can't wait.
    /// </summary>
    public int Synchronise(int refreshes)
    {
        if (SDL_SetRenderVSync(renderer, refreshes))
            return refreshes;
        return SDL_SetRenderVSync(renderer, 1) ? 1 : 0;
    }

    /// <summary>Draws a list that was built on <see cref="Atlas"/> into an area of its size.</summary>
    public void Draw(DrawList list, PixelBox area)
    {
        var backdrop = DrawList.Backdrop;
        SDL_SetRenderDrawColorFloat(renderer, backdrop.R, backdrop.G, backdrop.B, 1);
        SDL_RenderClear(renderer);
        var viewport = ToRect(area);
        SDL_SetRenderViewport(renderer, &viewport);
        foreach (var batch in list.Batches)
        {
            var clip = ToRect(batch.Clip);
            SDL_SetRenderClipRect(renderer, &clip);
            DrawQuads(
                ((GpuTexture)batch.Texture).Handle,
                list.Vertices.AsSpan(batch.FirstQuad * 4, batch.QuadCount * 4)
            );
        }
    }

    /// <summary>Shows what has been drawn.</summary>
    public void Present() => SDL_RenderPresent(renderer);

    /// <summary>The pixels of what was drawn since the last <see cref="Present"/>, as RGBA.</summary>
    public byte[] ReadPixels()
    {
        var drawn = SDL_RenderReadPixels(renderer, null);
        var picture = SDL_ConvertSurface(drawn, SDL_PIXELFORMAT_RGBA32);
        var pixels = new ReadOnlySpan<byte>((void*)picture->pixels, picture->pitch * picture->h).ToArray();
        SDL_DestroySurface(picture);
        SDL_DestroySurface(drawn);
        return pixels;
    }

    public void Dispose()
    {
        Atlas.Dispose();
        SDL_DestroyRenderer(renderer);
    }

    private static SDL_Rect ToRect(PixelBox box) =>
        new()
        {
            x = box.Left,
            y = box.Top,
            w = box.Width,
            h = box.Height,
        };

    private static int[] QuadIndices()
    {
        int[] corners = [0, 1, 2, 0, 2, 3];
        return [.. Enumerable.Range(0, QuadsPerCall).SelectMany(quad => corners.Select(corner => quad * 4 + corner))];
    }

    private void DrawQuads(SDL_Texture* texture, ReadOnlySpan<Vertex> vertices)
    {
        while (vertices.Length > 0)
        {
            var count = Math.Min(vertices.Length, QuadsPerCall * 4);
            fixed (Vertex* vertex = vertices)
            fixed (int* index = indices)
                SDL_RenderGeometry(renderer, texture, (SDL_Vertex*)vertex, count, index, count / 4 * 6);
            vertices = vertices[count..];
        }
    }
}
