using System.Text;

namespace Vortelin.Platform;

/// <summary>The account that both logins sign in to. The same name gives the same id on every machine.</summary>
internal sealed record LocalProfile(string Name)
{
    public bool IsUsable => !string.IsNullOrWhiteSpace(Name);

    public string Id => "local-" + string.Concat(Name.Trim().ToLowerInvariant().EnumerateRunes().Select(Spell));

    private static string Spell(Rune letter) =>
        Rune.IsLetterOrDigit(letter) ? $"{letter}"
        : letter.Value == ' ' ? "-"
        : $"_{letter.Value:x}_";
}
