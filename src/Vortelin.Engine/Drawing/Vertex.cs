using System.Runtime.InteropServices;

namespace Vortelin.Engine;

/// <summary>A corner of a quad, laid out as the window hands it to the graphics card.</summary>
/// <param name="Position">In pixels from the top left of the picture.</param>
/// <param name="Color">Premultiplied RGBA, each from 0 to 1. With no alpha it adds light.</param>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct Vertex(Vector2 Position, Vector4 Color, Vector2 Uv);

/// <summary>A corner of a free quad.</summary>
/// <param name="Uv">The point of the sprite: (0, 0) is its bottom left, (1, 1) its top right.</param>
public readonly record struct Corner(Vector2 Position, Vector2 Uv, Color Color);

/// <summary>A rectangle of whole pixels, y down; the right and bottom edges lie outside it.</summary>
public readonly record struct PixelBox(int Left, int Top, int Right, int Bottom)
{
    public int Width => Right - Left;
    public int Height => Bottom - Top;
}

/// <summary>A run of quads that share a texture and a clip rectangle.</summary>
public record struct DrawBatch(ITexture Texture, PixelBox Clip, int FirstQuad, int QuadCount);
