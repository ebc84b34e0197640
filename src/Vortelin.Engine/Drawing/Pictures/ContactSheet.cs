/*
 * Lays sprites out in a grid of captioned cells and writes it as one PNG. Paths are first expanded
 * to sprite paths and loaded, since the number of sprites decides the grid and so the size of the
 * bitmap. Then each cell is painted, with its caption in the strip below.
 */
using SkiaSharp;

namespace Vortelin.Engine;

/// <summary>Many sprites side by side with their names, for reviewing art.</summary>
public static class ContactSheet
{
    private const int SheetWidth = 1400;
    private const int LargestCell = 460;
    private const int SmallestCell = 100;
    private const int CaptionHeight = 20;
    private const int Gap = 6;

    private static readonly SKColor Paper = new(0x2b, 0x1b, 0x47);
    private static readonly SKColor CellColor = new(0x5a, 0x7f, 0xc4);

    /// <summary>
    /// Writes a PNG of the sprites at the paths. A path may also name a sheet or a folder, which stands for all that
    /// it holds, with the same options. What is missing or broken is logged.
    /// </summary>
    public static void Save(string file, IEnumerable<string> paths)
    {
        var sprites = paths.SelectMany(Expand).Select(Sprite.Load).OfType<Sprite>().ToList();
        // Ten sprites give the root of 13, rounded up to 4 columns, then cells of 350 pixels and 3
        // rows. With no sprites the limits still give one column and one row, so the bitmap is
        // never empty.
        var columns = Math.Clamp((int)Math.Ceiling(Math.Sqrt(sprites.Count * 1.3)), 1, SheetWidth / SmallestCell);
        var side = Math.Min(SheetWidth / columns, LargestCell);
        var rows = Math.Max((sprites.Count + columns - 1) / columns, 1);

        using var bitmap = new SKBitmap(columns * side, rows * (side + CaptionHeight));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(Paper);
        foreach (var (index, sprite) in sprites.Index())
        {
            var cell = SKRect.Create(index % columns * side, index / columns * (side + CaptionHeight), side, side);
            cell.Inflate(-Gap / 2f, -Gap / 2f);
            Log.Guard(() => DrawCell(canvas, cell, sprite));
            DrawCaption(canvas, cell, sprite.Path[(sprite.Path.LastIndexOf('/') + 1)..]);
        }
        SoftwareCanvas.SavePng(bitmap, file);
    }

    private static IEnumerable<string> Expand(string path)
    {
        if (Sprite.Find(path) is not null)
            return [path];

        var name = path.Split('?')[0];
        // The closing slash keeps a folder "a/b" from also taking in "a/bc/d".
        var folder = name.TrimEnd('/') + "/";
        var members = Sprite.AllPaths.Where(member => member.StartsWith(folder, StringComparison.Ordinal));
        // Puts the options after the "?" back on each member. With no members the path itself goes
        // on to Sprite.Load instead of silently dropping out.
        return members.Select(member => member + path[name.Length..]).DefaultIfEmpty(path);
    }

    private static void DrawCell(SKCanvas canvas, SKRect cell, Sprite sprite)
    {
        using var paint = new SKPaint { Color = CellColor };
        canvas.DrawRect(cell, paint);
        sprite.PaintInto(canvas, SKRect.Inflate(cell, -Gap, -Gap));
    }

    private static void DrawCaption(SKCanvas canvas, SKRect cell, string caption)
    {
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        using var font = new SKFont(Font.Of(FontWeight.Regular).Typeface, 14);
        // Squeezes a long caption to the cell's width: one that measures 188 in a cell of 94 is
        // drawn at half width. Short ones are not stretched.
        font.ScaleX = Math.Min(1, cell.Width / font.MeasureText(caption));
        canvas.DrawText(caption, cell.MidX, cell.Bottom + font.Size + 2, SKTextAlign.Center, font, paint);
    }
}
