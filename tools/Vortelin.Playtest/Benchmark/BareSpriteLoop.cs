/*
 * Replays a finished frame of the window with as little work as possible, to compare against.
 * CopyFrame turns the window's draw list into plain quads once, and Draw can then send them any
 * number of times without touching that list. The window must have drawn before CopyFrame is
 * called, and it has to outlive this object, which uses its device and textures but disposes only
 * its own batch.
 */
using Microsoft.Xna.Framework.Graphics;
using Xna = Microsoft.Xna.Framework;

namespace Vortelin.Playtest;

/// <summary>The yardstick for the window: the quads of one frame, all upright, through a plain sprite batch.</summary>
internal sealed class BareSpriteLoop(DesktopWindow window) : IDisposable
{
    private readonly SpriteBatch batch = new(window.Device);
    private readonly List<Quad> quads = [];

    /// <summary>Takes over what the window drew last.</summary>
    public void CopyFrame()
    {
        quads.Clear();
        foreach (var run in window.List.Batches)
        {
            var texture = ((GpuTexture)run.Texture).Texture;
            var texels = new Vector2(texture.Width, texture.Height);
            for (var quad = run.FirstQuad; quad < run.FirstQuad + run.QuadCount; quad++)
            {
                // Each quad has four vertices in a row. Two opposite corners are enough for an
                // upright rectangle, so any rotation is lost here.
                var (topLeft, bottomRight) = (window.List.Vertices[quad * 4 + 3], window.List.Vertices[quad * 4 + 1]);
                // Texture coordinates are fractions of the texture, so they are scaled to texels;
                // rounding removes the floating-point error before the cast to int, which would
                // cut 15.999 down to 15.
                var (from, size) = (
                    Vector2.Round(topLeft.Uv * texels),
                    Vector2.Round((bottomRight.Uv - topLeft.Uv) * texels)
                );
                var source = new Xna.Rectangle((int)from.X, (int)from.Y, (int)size.X, (int)size.Y);
                // The top left corner's colour serves for the whole quad. The scale is drawn size
                // over source size: 16 texels drawn 32 wide give 2.
                quads.Add(
                    new Quad(
                        texture,
                        topLeft.Position,
                        source,
                        new Xna.Color(topLeft.Color),
                        (bottomRight.Position - topLeft.Position) / size
                    )
                );
            }
        }
    }

    public void Draw()
    {
        window.Device.Clear(Xna.Color.Black);
        batch.Begin();
        foreach (var quad in quads)
            batch.Draw(
                quad.Texture,
                quad.Position,
                quad.Source,
                quad.Color,
                0,
                default,
                quad.Scale,
                SpriteEffects.None,
                0
            );
        batch.End();
        window.Device.Present();
    }

    public void Dispose() => batch.Dispose();

    private readonly record struct Quad(
        Texture2D Texture,
        Vector2 Position,
        Xna.Rectangle Source,
        Xna.Color Color,
        Vector2 Scale
    );
}
