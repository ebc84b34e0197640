namespace Vortelin.Engine;

/// <summary>A named group of a drawing, as a sprite of its own with its place in the whole.</summary>
/// <param name="Parent">The piece that this one is nested in, if any.</param>
/// <param name="Position">The piece's pivot, in art pixels from the whole drawing's pivot, y up.</param>
/// <param name="MirrorPosition">Where a second copy, flipped left to right, belongs, if the piece has one.</param>
/// <param name="Data">The group's <c>data-</c> attributes, without that prefix.</param>
public sealed record SpritePiece(
    string Name,
    Sprite Sprite,
    string? Parent,
    Vector2 Position,
    Vector2? MirrorPosition,
    IReadOnlyDictionary<string, string> Data
);
