/*
 * Wraps one SDL texture from its creation to Dispose, and fills it piece by piece through Write.
 */
using SDL;
using static SDL.SDL3;

namespace Vortelin.Desktop;

/// <summary>A page of the sprite atlas on the graphics card.</summary>
internal sealed unsafe class GpuTexture : ITexture
{
    private const int BytesPerPixel = 4;

    public GpuTexture(SDL_Renderer* renderer, int width, int height)
    {
        Handle = SDL_CreateTexture(
            renderer,
            SDL_PIXELFORMAT_RGBA32,
            SDL_TextureAccess.SDL_TEXTUREACCESS_STATIC,
            width,
            height
        );
        // The colours count as multiplied by their alpha already; ordinary blending would multiply
        // them again and darken soft edges.
        SDL_SetTextureBlendMode(Handle, SDL_BlendMode.SDL_BLENDMODE_BLEND_PREMULTIPLIED);
    }

    public SDL_Texture* Handle { get; }

    public void Write(int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
    {
        var area = new SDL_Rect
        {
            x = x,
            y = y,
            w = width,
            h = height,
        };
        // The rows must follow each other without gaps: an area 10 pixels wide has a stride of 40
        // bytes.
        fixed (byte* start = pixels)
            SDL_UpdateTexture(Handle, &area, (nint)start, width * BytesPerPixel);
    }

    public void Dispose() => SDL_DestroyTexture(Handle);
}
