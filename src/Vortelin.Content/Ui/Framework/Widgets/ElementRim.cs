namespace Vortelin.Content;

/// <summary>
/// Lies over a cell's picture and tells its element. While the cell's frame is an element's, this draws the rim and the
/// icon that go with it.
/// </summary>
public sealed class ElementRim(Image frame) : Graphic
{
    /// <summary>A creature without an element has a violet frame, and no icon.</summary>
    private readonly Dictionary<Sprite, Sprite> rims = new[] { "fire", "water", "wood" }
        .SelectMany(element => new[] { ("pet", "Rim"), ("shard", "Mark") }, Pair)
        .Append(Pair("violet", ("pet", "Rim")))
        .ToDictionary();

    protected override void Draw(DrawList list, Rect area, in Matrix3x2 toWorld, in Paint paint)
    {
        if (frame is { Enabled: true, Sprite: { } sprite } && rims.TryGetValue(sprite, out var rim))
            list.Sliced(rim, area, toWorld, paint);
    }

    private static KeyValuePair<Sprite, Sprite> Pair(string element, (string Frame, string Rim) look) =>
        new(
            Sprite.Load($"Ui/PetCells/{look.Frame}?palette={element}")!,
            Sprite.Load($"Ui/PetCells/{element}{look.Rim}")!
        );
}
