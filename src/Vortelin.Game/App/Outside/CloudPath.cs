namespace Vortelin.Game;

/// <summary>Guards the names of cloud files, which are built from account ids that come from outside.</summary>
public static class CloudPath
{
    /// <summary>Whether the text names exactly one folder or file, and so cannot reach another player's.</summary>
    public static bool IsSegment(string? text) =>
        !string.IsNullOrWhiteSpace(text)
        && text != "."
        && !text.Contains("..")
        && !text.Any(letter => letter is '/' or '\\' || char.IsControl(letter));
}
