namespace Vortelin.Game;

/// <summary>A page of the story book, counted from 1: a picture in four pieces, and its tale.</summary>
public sealed class StoryPage(int number)
{
    public const int Pieces = 4;

    public string storyTerm => $"Story/Page_{number}";

    /// <summary>Row by row from the top left.</summary>
    public IReadOnlyList<string> pathsOfStoryPieces { get; } =
    [.. Enumerable.Range(1, Pieces).Select(piece => $"Sprites/Story/Page_{number}_{piece}")];
}
