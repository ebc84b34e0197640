using SkiaSharp;

namespace Vortelin.Engine;

/// <summary>A picture of the running game, with or without a window.</summary>
public static class Screenshot
{
    public const int DefaultWidth = 576;

    /// <param name="height">0 for the screen alone; a lower picture shows its sides too.</param>
    public static SKBitmap Take(int width = DefaultWidth, int height = 0)
    {
        var list = SoftwareCanvas.NewList();
        SceneDrawing.Build(list, width, height > 0 ? height : Maths.RoundToInt(width / Screen.Aspect));
        return SoftwareCanvas.Render(list);
    }

    /// <summary>Writes a PNG file, and makes its folder if need be.</summary>
    /// <inheritdoc cref="Take"/>
    public static void Save(string path, int width = DefaultWidth, int height = 0)
    {
        using var picture = Take(width, height);
        SoftwareCanvas.SavePng(picture, path);
    }

    /// <summary>What the main camera sees, as the bytes of a PNG file.</summary>
    public static byte[] Png(int width, int height)
    {
        var list = SoftwareCanvas.NewList();
        SceneDrawing.Build(list, width, height);
        return Encode(list, hasBackdrop: true);
    }

    /// <summary>One object on a clear ground, as the bytes of a PNG file. The camera need not be enabled.</summary>
    public static byte[] PngOf(Node subject, Camera camera, int width, int height)
    {
        var list = SoftwareCanvas.NewList();
        SceneDrawing.BuildOnly(list, width, height, camera, subject);
        return Encode(list, hasBackdrop: false);
    }

    private static byte[] Encode(DrawList list, bool hasBackdrop)
    {
        using var picture = SoftwareCanvas.Render(list, hasBackdrop);
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
