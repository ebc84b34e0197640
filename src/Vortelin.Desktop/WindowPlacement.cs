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

    /// <summary>What was saved if it still fits the display, or else a portrait window that nearly fills its height.</summary>
    public static WindowPlacement Load(string? file, int displayWidth, int displayHeight)
    {
        if (
            Read(file) is { Width: >= SmallestWidth, Height: >= SmallestHeight } saved
            && saved.Width <= displayWidth
            && saved.Height <= displayHeight
        )
            return saved;

        var area = new Letterbox(displayWidth, (int)(displayHeight * ShareOfDisplay)).Area;
        return new WindowPlacement(area.Width, area.Height);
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
