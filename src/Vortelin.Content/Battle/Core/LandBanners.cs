namespace Vortelin.Content;

/// <summary>
/// The land that passes beside the field. Its drawings are those that are strewn over the ground, one to a cell of a grid that
/// never ends, so that a window of any width is filled and nothing has to be kept.
/// </summary>
public sealed class LandBanners : SideScenery
{
    private const float UnitsPerPixel = 1 / Sprite.PixelsPerUnit;

    /// <summary>In art pixels.</summary>
    private static readonly Vector2 Cell = new(330, 360);

    private readonly SideFrame frame = new();
    private readonly List<List<Sprite?>> layers = [];
    private Sprite? shownGround;

    public required SpriteRenderer Ground { get; init; }
    public required BannerController Pace { get; init; }

    /// <summary>Adds banners to a ground tile, whose land they follow.</summary>
    public static BannerController Beside(SpriteRenderer ground)
    {
        var pace = ground.Node.Parent!.AddChild("Banners").Attach(new BannerController());
        pace.Node.Attach(new LandBanners { Ground = ground, Pace = pace });
        return pace;
    }

    public override void Draw(DrawList list, Rect area, int side)
    {
        if (Ground.Sprite != shownGround)
            EnterLand();
        if (shownGround is null)
            return;
        list.Stretched(shownGround, area, Matrix3x2.Identity, Color.White);
        for (var layer = 0; layer < layers.Count; layer++)
            Strew(list, layers[layer], area, seed: 2 * layer + side);
        frame.Draw(list, area, side);
    }

    private void EnterLand()
    {
        shownGround = Ground.Sprite;
        layers.Clear();
        if (shownGround?.Data("land") is not { } land)
            return;
        // What drifts above the field's ground would only be a blur at this pace.
        foreach (var layer in LandLayer.Of(land))
            if (layer.speed < 1)
                layers.Add(layer.drawings.ConvertAll(name => Sprite.Load($"Lands/{land}/{name}")));
    }

    /// <summary>From the top down, since what is nearer hides what is behind it.</summary>
    private void Strew(DrawList list, List<Sprite?> drawings, Rect area, int seed)
    {
        var travelled = Pace.Travelled * Sprite.PixelsPerUnit;
        var lowest = (int)(travelled / Cell.Y);
        var rows = Maths.CeilToInt(area.Height * Sprite.PixelsPerUnit / Cell.Y) + 2;
        var columns = Maths.CeilToInt(area.Width * Sprite.PixelsPerUnit / Cell.X) + 1;
        for (var row = lowest + rows; row >= lowest; row--)
        for (var column = 0; column < columns; column++)
        {
            // Steps at which no two neighbours are alike.
            if (drawings[(5 * row + 3 * column + seed + 2) % drawings.Count] is not { } drawing)
                continue;
            var number = 7 * row + 3 * column + seed;
            var x = (column + 0.3f + 0.4f * Scatter(number, 0.618f)) * Cell.X;
            var y = (row - 1 + 0.5f * (column % 2) + 0.4f * Scatter(number, 0.755f)) * Cell.Y - travelled;
            var size = (0.85f + 0.35f * Scatter(number, 0.57f)) * UnitsPerPixel;
            var toSide = Matrix3x2.CreateScale(Scatter(number, 0.414f) < 0.5f ? -size : size, size);
            toSide.Translation = new Vector2(x, (float)y) * UnitsPerPixel;
            list.Sprite(drawing, toSide, Color.White);
        }
    }

    /// <summary>From 0 to 1: spreads the numbers without any order that would show.</summary>
    private static float Scatter(int number, float step) => Maths.Repeat(number * step, 1);
}
