namespace Vortelin.Game;

/// <summary>A page of the story book: a picture in four pieces, and its tale.</summary>
public sealed class StoryPage
{
    public const int Pieces = 4;

    public string storyTerm = "";

    /// <summary>The pieces are this path followed by "_1" to "_4", row by row from the top left.</summary>
    public string picture = "";

    public IReadOnlyList<string> pathsOfStoryPieces =>
        field ??= [.. Enumerable.Range(1, Pieces).Select(piece => $"{picture}_{piece}")];
    public string story => Loc.Get(storyTerm);
}
