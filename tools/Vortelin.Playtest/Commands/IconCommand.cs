/*
 * Draws the app's icon at several sizes and packs the PNG pictures into one .ico file: a header,
 * an entry for each size, then the pictures in the same order. All are encoded before the entries
 * are written, since an entry holds its picture's length and place.
 */
using SkiaSharp;

namespace Vortelin.Playtest;

/// <summary>Writes the icon that Windows shows for the program's file.</summary>
internal sealed class IconCommand : ICommand
{
    private const string File = "src/Vortelin.Desktop/Vortelin.ico";
    private const int HeaderSize = 6;
    private const int EntrySize = 16;

    private static readonly int[] Sides = [16, 24, 32, 48, 256];

    public string Usage => "icon";

    public string Summary => $"Draws {File}, after a change of the game's icon.";

    public void Run(Arguments arguments)
    {
        var pictures = Sides.Select(Picture).ToList();
        using var file = new BinaryWriter(System.IO.File.Create(Repository.PathOf(File)));
        // Shorts, because three of them fill the six bytes of HeaderSize.
        foreach (var number in (short[])[0, 1, (short)pictures.Count])
            file.Write(number);

        // Places count from the start of the file: with five pictures the first lies at 6 + 16 * 5
        // = 86.
        var place = HeaderSize + EntrySize * pictures.Count;
        foreach (var (side, picture) in Sides.Zip(pictures))
        {
            // Width and height, where 0 stands for 256; no palette; one plane of 32 bits.
            file.Write([(byte)side, (byte)side, 0, 0, 1, 0, 32, 0]);
            file.Write(picture.Length);
            file.Write(place);
            place += picture.Length;
        }
        pictures.ForEach(file.Write);
    }

    private static byte[] Picture(int side)
    {
        using var icon = AppIcon.Draw(side).Result;
        using var data = icon.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
