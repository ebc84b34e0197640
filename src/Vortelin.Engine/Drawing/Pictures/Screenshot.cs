using SkiaSharp;

namespace Vortelin.Engine;

/// <summary>A picture of the running game, with or without a window.</summary>
public static class Screenshot
{
    public const int DefaultWidth = 576;

    public static SKBitmap Take(int width = DefaultWidth)
    {
        var list = SoftwareCanvas.NewList();
        SceneDrawing.Build(list, width, Maths.RoundToInt(width / Screen.Aspect));
        return SoftwareCanvas.Render(list);
    }

    /// <summary>Writes a PNG file, and makes its folder if need be.</summary>
    public static void Save(string path, int width = DefaultWidth)
    {
        using var picture = Take(width);
        SoftwareCanvas.SavePng(picture, path);
    }
}
