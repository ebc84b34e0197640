using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Vortelin.Desktop;

/// <summary>A page of the sprite atlas on the graphics card.</summary>
public sealed class GpuTexture(GraphicsDevice device, int width, int height) : ITexture
{
    public Texture2D Texture { get; } = new(device, width, height);

    public void Write(int x, int y, int width, int height, byte[] pixels) =>
        Texture.SetData(0, new Rectangle(x, y, width, height), pixels, 0, pixels.Length);

    public void Dispose() => Texture.Dispose();
}
