using System.Text.Json;

namespace Vortelin.Desktop;

/// <summary>How the window lies on the display, kept from one start to the next.</summary>
/// <param name="Width">The width when the window is neither maximised nor full screen, as is the height.</param>
internal sealed record WindowPlacement(int Width, int Height, bool IsFullScreen = false, bool IsMaximised = false)
{
    public const int SmallestWidth = 225;
    public const int SmallestHeight = 400;

    /// <summary>Leaves room for the title bar.</summary>
    private const float ShareOfDisplay = 0.92f;

    /// <summary>What was saved, if anything.</summary>
    public static WindowPlacement? Load(string? file) =>
        Read(file) is { Width: >= SmallestWidth, Height: >= SmallestHeight } saved ? saved : null;

    /// <summary>What was saved. A window too large for the display becomes a portrait one that nearly fills its height.</summary>
    public static WindowPlacement Fit(WindowPlacement? saved, int displayWidth, int displayHeight)
    {
        if (saved != null && saved.Width <= displayWidth && saved.Height <= displayHeight)
            return saved;
        var area = new Letterbox(displayWidth, (int)(displayHeight * ShareOfDisplay)).Area;
        return (saved ?? new WindowPlacement(0, 0)) with { Width = area.Width, Height = area.Height };
    }

    public void Save(string file)
    {
        try
        {
            File.WriteAllText(file, JsonSerializer.Serialize(this));
        }
        catch (Exception error) when (error.IsFileFailure)
        {
            Log.Warning($"The window's size was not saved: {error.Message}");
        }
    }

    private static WindowPlacement? Read(string? file)
    {
        try
        {
            return File.Exists(file) ? JsonSerializer.Deserialize<WindowPlacement>(File.ReadAllText(file)) : null;
        }
        catch (Exception error) when (error is JsonException || error.IsFileFailure)
        {
            return null;
        }
    }
}
