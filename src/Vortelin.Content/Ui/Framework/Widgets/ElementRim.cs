namespace Vortelin.Content;

/// <summary>
/// Lies over a cell's picture and tells its element. While the cell's frame is an element's, this draws the rim and the
/// icon that go with it, and the cell's foot if it has one.
/// </summary>
public sealed class ElementRim(Image frame, bool hasFoot) : Graphic
{
    private const string Sheet = "Ui/PetCells/";

    /// <summary>A shard's crystal has no rim, and a creature without an element has a violet one and no icon.</summary>
    private readonly Dictionary<Sprite, Look> looks = new[] { "fire", "water", "wood" }
        .SelectMany(element =>
            new[]
            {
                KeyValuePair.Create(Frame("pet", element), new Look(Rim(element), Mark(element))),
                KeyValuePair.Create(Frame("shard", element), new Look(null, Mark(element))),
            }
        )
        .Append(KeyValuePair.Create(Frame("pet", "violet"), new Look(Rim("violet"), null)))
        .ToDictionary();

    private readonly Sprite foot = Sprite.Load("Ui/Kit/cellFoot")!;

    protected override void Draw(DrawList list, Rect area, in Matrix3x2 toWorld, in Paint paint)
    {
        if (frame is not { Enabled: true, Sprite: { } sprite } || !looks.TryGetValue(sprite, out var look))
            return;
        if (hasFoot)
            list.Sliced(foot, area with { Height = area.Height * CellMarks.FootShare }, toWorld, paint);
        if (look.Rim is { } rim)
            list.Sliced(rim, area, toWorld, paint);
        if (look.Mark is { } mark)
            list.Sliced(mark, area, toWorld, paint);
    }

    private static Sprite Frame(string shape, string element) => Sprite.Load($"{Sheet}{shape}?palette={element}")!;

    private static Sprite Rim(string element) => Sprite.Load($"{Sheet}rim?palette={element}")!;

    private static Sprite Mark(string element) => Sprite.Load($"{Sheet}{element}Mark")!;

    private sealed record Look(Sprite? Rim, Sprite? Mark);
}
