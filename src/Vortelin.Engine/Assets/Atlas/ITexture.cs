namespace Vortelin.Engine;

/// <summary>A texture of whatever draws the draw list: the window's graphics card, or memory for screenshots.</summary>
public interface ITexture : IDisposable
{
    /// <summary>Stores a block of premultiplied RGBA pixels, top row first.</summary>
    void Write(int x, int y, int width, int height, ReadOnlySpan<byte> pixels);
}
