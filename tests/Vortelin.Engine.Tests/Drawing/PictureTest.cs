/*
 * Gives picture tests a black ground, a folder of art and helpers to load, show and check sprites.
 * The constructor prepares ground and shared art before a derived constructor or test adds its
 * own; AssertPixels then draws the scene through the main camera.
 */
using SkiaSharp;

namespace Vortelin.Tests;

/// <summary>The base of tests that write art files and look at the pixels drawn from them.</summary>
public abstract class PictureTest : EngineTest
{
    protected static readonly Color Red = new(1, 0, 0);
    protected static readonly Color Green = new(0, 1, 0);
    protected static readonly Color Blue = new(0, 0, 1);

    protected PictureTest()
    {
        Ground = Painted.Ground(Color.Black);
        WriteArt("shared", File.ReadAllText(AssetFolder.PathOf("art/shared.svg")));
    }

    protected Painted Ground { get; }

    /// <summary>
    /// A new library is put in place after the file is written, so later loads go through one that
    /// starts with the file present. A folder within the name must already exist.
    /// </summary>
    protected void WriteArt(string name, string svg)
    {
        File.WriteAllText(Path.Combine(DataFolder, name + ".svg"), svg);
        Sprite.Library = new ArtLibrary(DataFolder);
    }

    protected static Sprite Load(string path) => Assert.IsType<Sprite>(Sprite.Load(path));

    protected static SpriteRenderer Show(Sprite sprite, Color? color = null) =>
        Node.Create("Sprite").Attach(new SpriteRenderer { Sprite = sprite, Color = color ?? Color.White });

    /// <summary>Takes a screenshot and compares its colours at points of the world.</summary>
    protected static void AssertPixels(params (float X, float Y, Color Color)[] points)
    {
        // The allowance is per channel, out of 255, and absorbs rounding in blends.
        const int Tolerance = 6;
        using var picture = Screenshot.Take();
        foreach (var (x, y, color) in points)
        {
            var place = Camera.Main.WorldToViewport(new Vector2(x, y));
            // World and viewport count upwards but picture rows count downwards, hence 1 - Y.
            // Points must lie inside the view, as a viewport X of 1 would give a column past the
            // last.
            var seen = picture.GetPixel((int)(place.X * picture.Width), (int)((1 - place.Y) * picture.Height));
            var wanted = (SKColor)new SKColorF(color.R, color.G, color.B);
            int[] errors = [seen.Red - wanted.Red, seen.Green - wanted.Green, seen.Blue - wanted.Blue];
            Assert.True(errors.All(error => Math.Abs(error) <= Tolerance), $"At ({x}, {y}): {seen}, not {wanted}.");
        }
    }
}
