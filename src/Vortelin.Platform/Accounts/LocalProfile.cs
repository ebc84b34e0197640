using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Vortelin.Platform;

/// <summary>The account that both logins sign in to. The same name gives the same id on every machine.</summary>
internal sealed partial record LocalProfile(string Name)
{
    public bool IsUsable => !string.IsNullOrWhiteSpace(Name);

    public string Id => "local-" + string.Concat(Name.Trim().ToLowerInvariant().EnumerateRunes().Select(Spell));

    /// <summary>The id that earlier versions made of the same name, which could be other names' too.</summary>
    public static string EarlierForm(string id) =>
        SpelledOut()
            .Replace(
                id,
                spelled =>
                    int.Parse(spelled.Groups["code"].ValueSpan, NumberStyles.HexNumber) > char.MaxValue ? "--" : "-"
            );

    private static string Spell(Rune letter) =>
        Rune.IsLetterOrDigit(letter) ? $"{letter}"
        : letter.Value == ' ' ? "-"
        : $"_{letter.Value:x}_";

    [GeneratedRegex("_(?<code>[0-9a-f]{1,6})_")]
    private static partial Regex SpelledOut();
}
