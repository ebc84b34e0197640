/*
 * Looks up what a palette name stands for: a flat colour to draw with, or an element, with a
 * fallback in either case.
 */
using static Vortelin.Game.ICharacterController;

namespace Vortelin.Content;

/// <summary>The flat colours that go with the drawings' palettes, for particles and lines.</summary>
public static class Paints
{
    /// <summary>The palette of whatever hurts the player.</summary>
    public const string Foe = "rose";

    public static Color ColorOf(string palette) =>
        Color.Hex(
            palette switch
            {
                Foe => "#ff1f9c",
                "fire" => "#ffa03c",
                "red" => "#ff6a4e",
                "water" => "#7fe3ff",
                "ice" => "#d6f3ff",
                "wood" => "#b6ee62",
                "teal" => "#6ff0d2",
                "gold" or "amber" => "#ffe066",
                "violet" or "night" => "#c38bff",
                "bark" or "rock" or "bronze" => "#d09a5e",
                "stone" or "steel" => "#c9cde4",
                _ => Unknown(palette),
            }
        );

    /// <summary>
    /// Reached only from the last arm of the switch, so a name without a colour is logged and still
    /// leaves ColorOf a valid hex string to parse.
    /// </summary>
    private static string Unknown(string palette)
    {
        Log.Missing("palette", palette);
        return "#ffffff";
    }

    /// <summary>
    /// The match is case-sensitive. A palette that names no element gives the enum's zero value
    /// without a log entry, unlike ColorOf.
    /// </summary>
    public static Element ElementOf(string palette) => Enum.TryParse(palette, out Element element) ? element : default;
}
