using System.Globalization;

namespace Vortelin.Content;

/// <summary>Reads the numbers that artists write in <c>data-</c> attributes.</summary>
internal static class SpriteData
{
    public static float DataNumber(this Sprite? sprite, string name, float fallback) =>
        Parse(sprite, name, sprite?.Data(name), fallback);

    public static float DataNumber(this SpritePiece piece, string name, float fallback) =>
        Parse(piece.Sprite, name, piece.Data.GetValueOrDefault(name), fallback);

    /// <summary>Names the drawing, and the piece if it is one.</summary>
    public static InvalidDataException Misspelled(Sprite? sprite, string name, string text) =>
        new($"{sprite} has data-{name}=\"{text}\", which means nothing.");

    private static float Parse(Sprite? sprite, string name, string? text, float fallback) =>
        text == null ? fallback
        : float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number
        : throw Misspelled(sprite, name, text);
}
