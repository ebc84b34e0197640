using System.Text.RegularExpressions;

namespace Vortelin.Playtest;

/// <summary>Every word of the letter hunt can be spelled with the letters that are found.</summary>
internal sealed partial class RotaCheck : ContentCheck
{
    public override string Run()
    {
        var rota = File.ReadAllText(AssetFolder.PathOf("data/live-rota.json"));
        var words = Word().Matches(rota).Select(match => match.Groups[1].Value).ToList();
        foreach (var word in words.Where(word => !word.All(char.IsAsciiLetter)))
            Report($"Nobody can spell \"{word}\" of live-rota.json, as only the letters A to Z are found.");
        return $"{words.Count} words to spell";
    }

    [GeneratedRegex("\"wordEvent\"\\s*:\\s*\"([^\"]*)\"")]
    private static partial Regex Word();
}
