/*
 * Checks what the interface really paints: order of canvases, masks, outlines and lines. Each test
 * builds a few coloured elements under Root and reads single pixels through PixelAt, which runs a
 * frame first so that changes take effect. Where something is half transparent, a black or blue
 * ground shows through, and the colour tells how opaque it is.
 */
using SkiaSharp;

namespace Vortelin.Tests;

public sealed class CanvasDrawingTests : UiTest
{
    private static readonly Color Red = new(1, 0, 0);
    private static readonly Color Blue = new(0, 0, 1);

    [Fact]
    public void Later_children_are_on_top_unless_a_canvas_sorts_itself()
    {
        var early = Add(Root, new Image { Color = Red });
        Add(Root, new Image { Color = Blue });
        var nested = early.Node.Attach(new Canvas());
        // A nested canvas that has not been given a sorting order leaves the image in its place
        // below the later one.
        Assert.Equal(SKColors.Blue, PixelAt(Middle));

        nested.SortingOrder = 1;
        Assert.Equal(SKColors.Red, PixelAt(Middle));
    }

    [Fact]
    public void A_world_sprite_is_sorted_clipped_and_hidden_with_the_canvas_around_it()
    {
        Painted.Ground(Color.Black);
        Add(Root, new Image { Color = Blue });
        var window = Add(Root, new Mask(), 200, 200);
        var sprite = window.Node.AddChild("Creature").Attach(new SpriteRenderer { Sprite = Sprite.White, Color = Red });
        // The sprite is scaled to 600 units, far beyond the 200 of the mask, so 150 to the side
        // only the mask can hide it.
        sprite.Node.Scale = new Vector2(600) / Sprite.White.WorldSize;
        Assert.Equal(SKColors.Red, PixelAt(Middle));
        Assert.Equal(SKColors.Blue, PixelAt(Middle + new Vector2(150, 0)));

        window.Node.Attach(new CanvasGroup { Alpha = 0.5f });
        Assert.InRange(PixelAt(Middle).Red, 120, 135);

        // The sprite is no interface element, yet it must vanish with the canvas it lies under.
        Root.Enabled = false;
        Assert.Equal(SKColors.Black, PixelAt(Middle));
    }

    [Fact]
    public void What_a_mask_shows_fades_in_from_its_upper_edge_and_out_towards_its_lower_one()
    {
        Painted.Ground(Color.Black);
        Add(Root, new Image { Color = Blue });
        var mask = Add(Root, new Mask { FadeAbove = 200, FadeBelow = 400 }, 400, 1000);
        var image = Add(mask, new Image { Color = Red }, 300, 1400);
        // The fade belongs to the mask, so turning the image upside down or slightly askew must
        // not change it.
        foreach (var angle in new[] { 0, 180, 3 })
        {
            image.Node.LocalRotation = angle;
            // The mask reaches from 500 to -500. At 400, 100 of the 200 units of the upper fade
            // are passed, giving half of 255; at -200, 300 of the lower 400 remain, giving about
            // 191.
            AssertRed(490, 0, 25);
            AssertRed(400, 120, 135);
            AssertRed(250, 255, 255);
            AssertRed(-50, 255, 255);
            AssertRed(-200, 184, 198);
            AssertRed(-400, 58, 70);
            AssertRed(-520, 0, 0);
        }

        static void AssertRed(float y, int least, int most)
        {
            var color = PixelAt(Middle + new Vector2(0, y));
            Assert.InRange(color.Red, least, most);
            // What red loses the blue ground must gain, so the sum stays near 255 and no dark seam
            // appears.
            Assert.InRange(color.Red + color.Blue, 253, 257);
        }
    }

    [Fact]
    public void An_outline_follows_the_shape_of_the_picture_and_fades_with_it()
    {
        Painted.Ground(Color.Black);
        var disc = Sprite.FromDrawing(
            SKRect.Create(-50, -50, 100, 100),
            canvas => canvas.DrawCircle(0, 0, 50, new SKPaint { Color = SKColors.Red })
        );
        var image = Add(Root, new Image { Sprite = disc }, 600, 600);
        var outline = image.Node.Attach(new Outline { Color = Blue });
        // The disc has a radius of 300. The edge point is 16 outside it, within the outline; the
        // corner point is about 354 from the middle, so it is black unless the outline follows the
        // square picture.
        var (edge, corner) = (Middle + new Vector2(316, 0), Middle + new Vector2(250, 250));
        Assert.Equal((SKColors.Red, SKColors.Blue, SKColors.Black), (PixelAt(Middle), PixelAt(edge), PixelAt(corner)));

        image.Alpha = 0.5f;
        Assert.InRange(PixelAt(edge).Blue, 120, 135);

        outline.Enabled = false;
        Assert.Equal(SKColors.Black, PixelAt(edge));
    }

    [Fact]
    public void A_line_joins_its_points()
    {
        Painted.Ground(Color.Black);
        var line = Add(Root, new Polyline { Thickness = 60, Color = Red });
        line.Points = [new(-200, 0), new(200, 0), new(200, 200)];
        Assert.Equal(SKColors.Red, PixelAt(Middle));
        // This point lies on the second, upright stretch.
        Assert.Equal(SKColors.Red, PixelAt(Middle + new Vector2(200, 150)));
        Assert.Equal(SKColors.Black, PixelAt(Middle + new Vector2(0, 150)));
    }

    private static SKColor PixelAt(Vector2 point)
    {
        const int Width = 72;
        // Without a frame the picture would show the state before the test's last change.
        RunFrames();
        using var picture = Screenshot.Take(Width);
        // Screen Y grows upwards and picture rows downwards, so Y is flipped before scaling to the
        // small picture.
        var pixel = point.SetY(Screen.Height - point.Y) * Width / Screen.Width;
        return picture.GetPixel((int)pixel.X, (int)pixel.Y);
    }
}
