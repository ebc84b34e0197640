using Microsoft.Xna.Framework.Graphics;
using Xna = Microsoft.Xna.Framework;

namespace Vortelin.Desktop;

/// <summary>Draws a draw list with the graphics card.</summary>
internal sealed class GpuCanvas : IDisposable
{
    /// <summary>As many as 16-bit indices can address.</summary>
    private const int QuadsPerCall = 16_000;

    private static readonly VertexDeclaration Layout = new(
        new VertexElement(0, VertexElementFormat.Vector2, VertexElementUsage.Position, 0),
        new VertexElement(8, VertexElementFormat.Color, VertexElementUsage.Color, 0),
        new VertexElement(12, VertexElementFormat.Vector2, VertexElementUsage.TextureCoordinate, 0)
    );

    private readonly GraphicsDevice device;
    private readonly SpriteEffect effect;
    private readonly RasterizerState clipping = new() { CullMode = CullMode.None, ScissorTestEnable = true };
    private readonly short[] indices = QuadIndices();

    public GpuCanvas(GraphicsDevice device)
    {
        this.device = device;
        effect = new SpriteEffect(device);
        Atlas = new SpriteAtlas((width, height) => new GpuTexture(device, width, height), inBackground: true);
    }

    public SpriteAtlas Atlas { get; }

    /// <summary>Draws a list that was built on <see cref="Atlas"/> into an area of its size.</summary>
    public void Draw(DrawList list, PixelBox area)
    {
        device.Viewport = new Viewport(area.Left, area.Top, area.Width, area.Height);
        device.Clear(new Xna.Color(DrawList.Backdrop.R, DrawList.Backdrop.G, DrawList.Backdrop.B));
        device.BlendState = BlendState.AlphaBlend;
        device.DepthStencilState = DepthStencilState.None;
        device.RasterizerState = clipping;
        device.SamplerStates[0] = SamplerState.LinearClamp;
        effect.CurrentTechnique.Passes[0].Apply();

        foreach (var batch in list.Batches)
        {
            var clip = batch.Clip;
            device.ScissorRectangle = new Xna.Rectangle(
                area.Left + clip.Left,
                area.Top + clip.Top,
                clip.Width,
                clip.Height
            );
            device.Textures[0] = ((GpuTexture)batch.Texture).Texture;
            DrawQuads(list.Vertices.Slice(batch.FirstQuad * 4, batch.QuadCount * 4));
        }
    }

    public void Dispose()
    {
        Atlas.Dispose();
        effect.Dispose();
        clipping.Dispose();
    }

    private static short[] QuadIndices()
    {
        int[] corners = [0, 1, 2, 0, 2, 3];
        return
        [
            .. Enumerable
                .Range(0, QuadsPerCall)
                .SelectMany(quad => corners.Select(corner => (short)(quad * 4 + corner))),
        ];
    }

    private void DrawQuads(ArraySegment<Vertex> vertices)
    {
        for (var done = 0; done < vertices.Count; done += QuadsPerCall * 4)
        {
            var count = Math.Min(vertices.Count - done, QuadsPerCall * 4);
            device.DrawUserIndexedPrimitives(
                PrimitiveType.TriangleList,
                vertices.Array,
                vertices.Offset + done,
                count,
                indices,
                0,
                count / 2,
                Layout
            );
        }
    }
}
