using SkiaSharp;

namespace Vortelin.Desktop;

/// <summary>The game's picture in the system's lists and bars.</summary>
public static class AppIcon
{
    private const string Path = "App/icon";

    /// <summary>Has a worker draw it, so that the window opens meanwhile.</summary>
    public static Task<SKBitmap> Draw(int side)
    {
        var drawing = Sprite.Load(Path);
        return Task.Run(() =>
        {
            var icon = new SKBitmap(side, side, SKColorType.Rgba8888, SKAlphaType.Unpremul);
            using var canvas = new SKCanvas(icon);
            canvas.Clear();
            drawing?.PaintInto(canvas, icon.Info.Rect);
            return icon;
        });
    }
}
