namespace Vortelin.Engine;

/// <summary>A character or inline icon of a text, with the look that the tags around it give it.</summary>
/// <param name="Scale">Its size relative to the text's.</param>
/// <param name="Color">Null for the text's own colour.</param>
internal readonly record struct Letter(char Character, Glyph Glyph, float Scale, Color? Color, Sprite? Icon = null)
{
    /// <summary>The side of an inline icon, in ems.</summary>
    public const float IconSize = 1.2f;

    /// <summary>In ems of the text's size.</summary>
    public float Advance => Scale * (Icon is null ? Glyph.Advance : IconSize);
}
