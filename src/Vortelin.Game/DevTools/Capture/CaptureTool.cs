namespace Vortelin.Game;

/// <summary>What the recorders of the screen share: the size of their frames and where these go.</summary>
public abstract class CaptureTool : Component
{
    public int ScreenshotWidth = 512;
    public string ScreenshotDir = "PNGsForGIF";
    public string ScreenshotPrefix = "Capture_";

    protected int ScreenshotHeight => (int)(ScreenshotWidth / Camera.Main.Aspect);

    public static string GetFullPath(string aAssetPath) => Path.Combine(Services.DataFolder, aAssetPath);

    /// <summary>The screen as a PNG, without the developer's own panel and overlays.</summary>
    protected static byte[] Grab(int width, int height)
    {
        var overlay = DevPanel.Current?.Node.Get<CanvasGroup>();
        overlay?.Alpha = 0;
        var picture = Screenshot.Png(width, height);
        overlay?.Alpha = 1;
        return picture;
    }

    protected void Write(string number, byte[] picture)
    {
        var folder = Directory.CreateDirectory(GetFullPath(ScreenshotDir)).FullName;
        File.WriteAllBytes(Path.Combine(folder, $"{ScreenshotPrefix}{number}.png"), picture);
    }
}
