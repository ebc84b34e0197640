namespace Vortelin.Game;

/// <summary>Masks banned words, phrases and web addresses in what a player typed, and leaves the rest as it is.</summary>
public sealed class WordCensor(WordFilterInfo wordFilterInfo)
{
    private const char Mask = '*';

    public HashSet<string> CensoredWords { get; } = new(wordFilterInfo.listWordBaned, StringComparer.OrdinalIgnoreCase);

    public List<string> CensoredWebs { get; } = [.. wordFilterInfo.listWebBaned];

    public bool IsClean(string text) => !FindBanned(text).Any();

    /// <summary>Answers whether the text was clean, and the masked text. An empty text gets no answer.</summary>
    public void CensorText(string? text, Action<bool, string>? onFinished)
    {
        if (string.IsNullOrEmpty(text))
            return;

        var banned = FindBanned(text).ToList();
        var letters = text.ToCharArray();
        foreach (var stretch in banned)
            letters.AsSpan(stretch).Fill(Mask);
        onFinished?.Invoke(banned.Count == 0, new string(letters));
    }

    private static List<Range> WordsOf(string text)
    {
        var words = new List<Range>();
        foreach (var word in text.AsSpan().Split(' '))
            words.Add(word);
        return words;
    }

    private IEnumerable<Range> FindBanned(string text)
    {
        var words = WordsOf(text);
        foreach (var (index, word) in words.Index())
        {
            if (CensoredWebs.Exists(fragment => text[word].Contains(fragment, StringComparison.OrdinalIgnoreCase)))
                yield return word;

            foreach (var last in words.Skip(index).Where(last => CensoredWords.Contains(text[word.Start..last.End])))
                yield return word.Start..last.End;
        }
    }
}
