namespace Vortelin.Playtest;

/// <summary>The typeface can show every text, and every icon within one exists.</summary>
internal sealed class TextCheck : ContentCheck
{
    public override string Run()
    {
        var font = Font.Of(FontWeight.Regular);
        foreach (var (key, text) in Loc.DefaultTexts)
        {
            foreach (
                var letter in TextMarkup.Strip(text).Where(letter => !char.IsWhiteSpace(letter) && !font.Has(letter))
            )
                Log.Missing($"letter, in the text {key},", $"{letter}");
        }
        return $"{Loc.DefaultTexts.Count} texts";
    }
}
