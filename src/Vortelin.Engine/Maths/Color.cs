/*
 * Holds a colour as four floats and builds it from bytes, hex text or a blend. Hex text goes
 * through TryParseHex, which packs the digits into one number and hands its bytes to FromBytes;
 * Hex only turns a failed parse into an exception. The tinted constants take that path while the
 * type initialises, so a malformed literal there would break every use of the type.
 */
using System.Globalization;

namespace Vortelin.Engine;

/// <summary>A colour with channels from 0 to 1, not premultiplied.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Grey = new(0.5f, 0.5f, 0.5f);
    public static readonly Color Clear = new(0, 0, 0, 0);

    // Tuned to read well on the game's dark panels rather than pure.
    public static readonly Color Red = Hex("#ff5a5a");
    public static readonly Color Green = Hex("#7ee04f");
    public static readonly Color Blue = Hex("#4aa8ff");
    public static readonly Color Yellow = Hex("#ffe04a");
    public static readonly Color Orange = Hex("#ffa03c");
    public static readonly Color Cyan = Hex("#7fe3ff");
    public static readonly Color Magenta = Hex("#ff4fb8");

    /// <summary>
    /// Tints channel by channel, alpha included; white leaves the other colour as it is. Nothing is
    /// clamped.
    /// </summary>
    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static Color FromBytes(byte r, byte g, byte b, byte a = 255) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    /// <summary>Reads "#rgb", "#rrggbb" or "#rrggbbaa".</summary>
    public static Color Hex(string text) =>
        TryParseHex(text, out var color) ? color : throw new FormatException($"\"{text}\" is not a colour.");

    public static bool TryParseHex(ReadOnlySpan<char> text, out Color color)
    {
        color = default;
        // Strips any number of leading '#', so the sign is optional.
        text = text.TrimStart('#');
        // Doubles each digit of the short form: "f80" becomes "ff8800".
        if (text.Length == 3)
            text = new string([text[0], text[0], text[1], text[1], text[2], text[2]]);
        if (text.Length is not (6 or 8))
            return false;
        if (!uint.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint bits))
            return false;
        // Six digits carry no alpha, so the channels move up a byte and opaque fills the lowest:
        // 0xFF5A5A becomes 0xFF5A5AFF.
        if (text.Length == 6)
            bits = bits << 8 | 0xFF;
        color = FromBytes((byte)(bits >> 24), (byte)(bits >> 16), (byte)(bits >> 8), (byte)bits);
        return true;
    }

    /// <summary>Blends, with t held within 0 to 1.</summary>
    public static Color Lerp(Color from, Color to, float t) =>
        new(
            Maths.Lerp(from.R, to.R, t),
            Maths.Lerp(from.G, to.G, t),
            Maths.Lerp(from.B, to.B, t),
            Maths.Lerp(from.A, to.A, t)
        );

    public Color SetAlpha(float alpha) => this with { A = alpha };
}
