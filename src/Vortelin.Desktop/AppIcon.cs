using SkiaSharp;

namespace Vortelin.Desktop;

/// <summary>The game's picture in the system's lists and bars.</summary>
public static class AppIcon
{
    private const string Path = "App/icon";

    public static SKBitmap Draw(int side)
    {
        var icon = new SKBitmap(side, side, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var canvas = new SKCanvas(icon);
        canvas.Clear();
        Sprite.Load(Path)?.PaintInto(canvas, icon.Info.Rect);
        return icon;
    }
}
