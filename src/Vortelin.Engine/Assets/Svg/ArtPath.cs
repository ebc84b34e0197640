/*
 * Turns a sprite path into a name with options, and back into text. Parse and ToString share the
 * separators and the default stage, so that a parsed path, written out and parsed again, gives an
 * equal record.
 */
using System.Globalization;

namespace Vortelin.Engine;

/// <summary>A sprite path taken apart: <c>Name#piece?stage=3&amp;palette=fire&amp;accent=gold&amp;view=face</c>.</summary>
internal sealed record ArtPath(string Name)
{
    private const int FirstStage = 1;

    public string? Piece { get; init; }
    public int Stage { get; init; } = FirstStage;
    public string? Palette { get; init; }
    public string? Accent { get; init; }
    public string? View { get; init; }

    /// <summary>Null when the path has an option that means nothing. The piece may stand before or after the options.</summary>
    public static ArtPath? Parse(string text)
    {
        // The separators are treated alike, and each part is known by its form alone:
        // "hero?stage=3#arm" gives the name hero, stage 3 and piece arm. If an option is repeated,
        // the last one counts.
        var parts = text.Split('#', '?', '&');
        var path = new ArtPath(parts[0]);
        foreach (var part in parts.Skip(1))
        {
            // A stage that is not a whole number, or a part with two equals signs, falls through
            // to null.
            path = part.Split('=') switch
            {
                [var piece] => path with { Piece = piece },
                ["stage", var value] when int.TryParse(value, CultureInfo.InvariantCulture, out var stage) => path with
                {
                    Stage = stage,
                },
                ["palette", var palette] => path with { Palette = palette },
                ["accent", var accent] => path with { Accent = accent },
                ["view", var view] => path with { View = view },
                _ => null,
            };
            if (path is null)
                return null;
        }
        return path;
    }

    public override string ToString()
    {
        // Unset options and the default stage become null, which OfType then drops before joining.
        string?[] options =
        [
            Stage == FirstStage ? null : FormattableString.Invariant($"stage={Stage}"),
            Palette is null ? null : $"palette={Palette}",
            Accent is null ? null : $"accent={Accent}",
            View is null ? null : $"view={View}",
        ];
        var query = string.Join('&', options.OfType<string>());
        return Name + (Piece is null ? "" : $"#{Piece}") + (query == "" ? "" : $"?{query}");
    }
}
