namespace Vortelin.Content;

/// <summary>
/// Draws the upper layers of a background over its ground, moving faster than it. It only watches one ground tile:
/// the layers are those that the tile's drawing names, and they move as the tile moves past the camera.
/// </summary>
public sealed class Parallax : Renderer
{
    private readonly List<(Sprite Sprite, float Speed)> layers = [];
    private Sprite? shownGround;
    private float lastY;
    private double travelled;

    public required SpriteRenderer Ground { get; init; }

    private Vector2 GroundFromCamera => Ground.Position - Camera.Main.Position;

    public override void Draw(DrawList list)
    {
        foreach (var (sprite, speed) in layers)
        {
            var height = sprite.WorldSize.Y;
            var slide = new Vector2(GroundFromCamera.X * speed, (float)(travelled * speed % height));
            var middle = Camera.Main.Position + slide;

            // Five tiles cover the view at any slide, also with the camera zoomed out; those out of sight cost nothing.
            for (var tile = -2; tile <= 2; tile++)
            {
                var toWorld = Matrix3x2.CreateScale(1 / Sprite.PixelsPerUnit);
                toWorld.Translation = middle + new Vector2(0, tile * height);
                list.Sprite(sprite, toWorld, Paint);
            }
        }
    }

    protected override void OnLateUpdate()
    {
        var y = GroundFromCamera.Y;
        if (Ground.Sprite != shownGround)
            LoadLayers();
        else if (shownGround != null)
            travelled += Math.IEEERemainder(y - lastY, shownGround.WorldSize.Y); // A tile that wraps round has not moved.
        lastY = y;
    }

    private void LoadLayers()
    {
        shownGround = Ground.Sprite;
        layers.Clear();
        foreach (var path in shownGround?.Data("layers")?.Split(' ') ?? [])
        {
            if (Sprite.Load(path) is { } layer)
                layers.Add((layer, layer.DataNumber("speed", 1)));
        }
    }
}
