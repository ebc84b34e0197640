namespace Vortelin.Desktop;

/// <summary>A page of the sprite atlas on the graphics card.</summary>
internal sealed unsafe class GpuTexture : ITexture
{
    private const int Static = 0;
    private const int Linear = 1;
    private const int BytesPerPixel = 4;

    public GpuTexture(nint renderer, uint blendMode, int width, int height)
    {
        Handle = Sdl.SDL_CreateTexture(renderer, Sdl.RgbaPixels, Static, width, height);
        Sdl.SDL_SetTextureBlendMode(Handle, blendMode);
        Sdl.SDL_SetTextureScaleMode(Handle, Linear);
    }

    public nint Handle { get; }

    public void Write(int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
    {
        fixed (byte* start = pixels)
            Sdl.SDL_UpdateTexture(Handle, new Sdl.Bounds(x, y, width, height), start, width * BytesPerPixel);
    }

    public void Dispose() => Sdl.SDL_DestroyTexture(Handle);
}
