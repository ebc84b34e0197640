using System.Globalization;

namespace Vortelin.Content;

/// <summary>Reads the numbers that artists write in <c>data-</c> attributes.</summary>
internal static class SpriteData
{
    public static float DataNumber(this Sprite? sprite, string name, float fallback) =>
        Parse(sprite?.Data(name), fallback);

    public static float DataNumber(this SpritePiece piece, string name, float fallback) =>
        Parse(piece.Data.GetValueOrDefault(name), fallback);

    private static float Parse(string? text, float fallback) =>
        text == null ? fallback : float.Parse(text, CultureInfo.InvariantCulture);
}
