/*
 * Draws sprites, texts, lines, trails and clips, and checks the pixels at chosen points of the
 * world. The tests lean on art of known shape: a plain white square, or a square whose left fifth
 * is red and the rest blue, each one unit wide and centred on its node. Points are picked close to
 * both sides of an expected edge, so a wrong size, order or mirror changes a colour.
 */
using SkiaSharp;

namespace Vortelin.Tests;

public class RendererTests : PictureTest
{
    /// <summary>
    /// The red strip takes x from -0.5 to -0.3 of the shown sprite, and the slice margin of 20
    /// equals its width.
    /// </summary>
    private const string Halves = """
        <svg viewBox="0 0 100 100" data-slice="20">
          <rect width="100" height="100" fill="#00f"/><rect width="20" height="100" fill="#f00"/>
        </svg>
        """;

    public RendererTests() => WriteArt("Halves", Halves);

    /// <summary>
    /// The centre of the sprite is blue. Half of it over green gives 128 in both channels, and
    /// adding gives cyan. A full flash turns it white before alpha counts, so half of it leaves
    /// #80ff80. Full grey turns blue into 28 of 255, and half grey lies midway: 14 in red and
    /// green, 142 in blue.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 0f, 0f, false, "#008080")]
    [InlineData(1f, 0f, 0f, true, "#00ffff")]
    [InlineData(1f, 0.5f, 0f, false, "#8080ff")]
    [InlineData(0.5f, 1f, 0f, false, "#80ff80")]
    [InlineData(1f, 0f, 1f, false, "#1c1c1c")]
    [InlineData(1f, 0f, 0.5f, false, "#0e0e8e")]
    public void Blue_over_green_blends(float alpha, float flash, float grey, bool additive, string expected)
    {
        Show(Sprite.White, Green);
        var paint = new Paint(Color.White.SetAlpha(alpha))
        {
            FlashAmount = flash,
            GreyAmount = grey,
            Additive = additive,
        };
        Node.Create("Blue").Attach(new Painted(Load("Halves"), paint));
        AssertPixels((0, 0, Color.Hex(expected)));
    }

    /// <summary>
    /// The digits go top right, bottom right, bottom left, top left. From the top, 0.4 fills y from
    /// 0.5 down to 0.1 and so covers the samples at 0.3. Clockwise filling begins at the top, so
    /// 0.75 leaves just the top left empty.
    /// </summary>
    [Theory]
    [InlineData(FillMethod.FromLeft, 0.5f, "0011")]
    [InlineData(FillMethod.FromTop, 0.4f, "1001")]
    [InlineData(FillMethod.FromTop, 0f, "0000")]
    [InlineData(FillMethod.Clockwise, 0.25f, "1000")]
    [InlineData(FillMethod.Clockwise, 0.75f, "1110")]
    public void A_fill_shows_its_quarters(FillMethod method, float progress, string clockwiseFromTopRight)
    {
        var renderer = Show(Sprite.White);
        (renderer.FillMethod, renderer.Progress) = (method, progress);
        var shown = clockwiseFromTopRight.Select(digit => digit == '1' ? Color.White : Color.Black).ToArray();
        AssertPixels(
            (0.3f, 0.3f, shown[0]),
            (0.3f, -0.3f, shown[1]),
            (-0.3f, -0.3f, shown[2]),
            (-0.3f, 0.3f, shown[3])
        );
    }

    [Fact]
    public void A_size_slices_and_a_flip_mirrors()
    {
        var renderer = Show(Load("Halves"));
        // The sprite now spans -2 to 2, and the sliced margin stays 0.2 wide, ending at -1.8.
        // Plain stretching would carry red on to -1.2 and fail at -1.75.
        renderer.Size = new Vector2(4, 1);
        AssertPixels((-1.85f, 0, Red), (-1.75f, 0, Blue), (1.95f, 0, Blue), (2.05f, 0, Color.Black));

        renderer.FlipX = true;
        AssertPixels((1.85f, 0, Red), (-1.85f, 0, Blue));
    }

    [Fact]
    public void A_shine_lights_only_its_band_and_only_the_sprite()
    {
        Node.Create("Shining").Attach(new Painted(Sprite.White, new Paint(Blue) { Shine = 0.5f }));
        // The second point is on the sprite but outside the band, and the third is just above the
        // sprite's top edge at 0.5, where no light may spill.
        AssertPixels((0, 0, new Color(0.54f, 0.54f, 1)), (-0.45f, 0, Blue), (0.25f, 0.55f, Color.Black));
    }

    /// <summary>
    /// The first letter is red. Read from right to left it stands on the right, while digits keep
    /// their order and leave it on the left.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_right_to_left_text_is_mirrored_but_for_its_numbers(bool isNumber)
    {
        var letter = isNumber ? '1' : '|';
        var layout = new TextLayout
        {
            Text = $"<color=#f00>{letter}</color><color=#00f>{letter}</color>",
            Style = new() { Size = 6, Weight = FontWeight.Heavy },
            IsRightToLeft = true,
        };
        Node.Create("Text").Attach(new Written(layout));
        // Two equal letters share the width around the centre, so a quarter of it to either side
        // meets the middle of one.
        var middle = layout.PreferredWidth / 4;
        AssertPixels((-middle, 0, isNumber ? Red : Blue), (middle, 0, isNumber ? Blue : Red));
    }

    [Fact]
    public void A_text_is_crossed_out_over_its_whole_length()
    {
        // The spaces put a gap at the centre, where only the strike can be red. The last point is
        // half a width beyond the end of the text and shows that the strike stops.
        var layout = new TextLayout
        {
            Text = "i   i",
            Style = new() { Size = 2, Strike = Red },
        };
        Node.Create("Price").Attach(new Written(layout));
        AssertPixels((0, 0, Red), (0, 1, Color.Black), (layout.PreferredWidth, 0, Color.Black));
    }

    [Fact]
    public void Pictures_and_sheets_of_art_can_be_kept()
    {
        var (view, sheet) = (Path.Combine(DataFolder, "shots", "view.png"), Path.Combine(DataFolder, "sheet.png"));
        Show(Sprite.White, Red);
        // The folder "shots" does not exist yet, so saving has to create it.
        Screenshot.Save(view, width: 90);
        ContactSheet.Save(sheet, ["Halves"]);

        using var picture = SKBitmap.Decode(view);
        Assert.Equal((90, SKColors.Red), (picture.Width, picture.GetPixel(45, picture.Height / 2)));
        using var halves = SKBitmap.Decode(sheet);
        // Both samples use the width for their row too, so they do not depend on the sheet's
        // height. A twentieth across falls in the red strip, a quarter across in the blue.
        Assert.Equal(SKColors.Blue, halves.GetPixel(halves.Width / 4, halves.Width / 4));
        Assert.Equal(SKColors.Red, halves.GetPixel(halves.Width / 20, halves.Width / 4));

        // WriteArt does not create folders, so this one is made first. Naming the folder must draw
        // the art inside it, and as that is the same drawing, the two sheets match byte for byte.
        Directory.CreateDirectory(Path.Combine(DataFolder, "Set"));
        WriteArt("Set/Halves", Halves);
        ContactSheet.Save(view, ["Set"]);
        Assert.Equal(File.ReadAllBytes(sheet), File.ReadAllBytes(view));
    }

    [Fact]
    public void A_line_repeats_its_sprite_and_tapers()
    {
        var line = Node.Create("Line")
            .Attach(
                new LineRenderer
                {
                    Sprite = Load("Halves"),
                    TileLength = 1,
                    StartWidth = 1,
                }
            );
        // The doubled first point makes a piece of length zero, which must neither fail nor shift
        // the tiles. Red returns at the start of each unit, as at 2.1. At x 0.3 the line must
        // still be over 0.6 wide at height 0.6 and narrower than that at 2.6.
        line.SetPoints(new(0, 0), new(0, 0), new(0, 3));
        AssertPixels((0, 0.1f, Red), (0, 0.6f, Blue), (0, 2.1f, Red), (0.3f, 0.6f, Blue), (0.3f, 2.6f, Color.Black));
    }

    [Fact]
    public void A_trail_runs_out_and_does_not_survive_its_pool()
    {
        var trail = Node.Create("Trail").Attach(new TrailRenderer { EndColor = Color.White, StartWidth = 0.5f });
        // The node ends at y 3, having passed 2 ten frames ago and 1 twenty frames ago; the
        // trail's life lies between the two.
        for (var frame = 0; frame < 30; frame++)
        {
            trail.Node.Move(new Vector2(0, 0.1f));
            RunFrames();
        }
        AssertPixels((0, 2, Color.White), (0, 1, Color.Black));

        // This is what a pool does to an object between two uses. The old trail must be gone, and
        // the jump to the origin must not draw a streak.
        trail.Node.SetActive(false);
        trail.Node.SetActive(true);
        trail.Position = Vector2.Zero;
        RunFrames();
        AssertPixels((0, 2, Color.Black));

        trail.Position = new(0, 3);
        // The trail of the jump to y 3 has to fade as well, within a time longer than the twenty
        // frames seen above.
        RunSeconds(0.4f);
        AssertPixels((0, 2, Color.Black));
    }

    [Fact]
    public void Clips_nest_and_a_failing_renderer_leaves_none_behind()
    {
        Node.Create("Clipped").Attach(new ClippedThenFailing());
        Show(Sprite.White, Green).Position = new Vector2(-2, 0);

        // The two clips share only the square from 0 to 1, so the second and third points lie in
        // one clip each. The green sprite lies outside both and would vanish if the clips outlived
        // the exception.
        AssertPixels((0.5f, 0.5f, Red), (1.5f, 0.5f, Color.Black), (-0.5f, 0.5f, Color.Black), (-2, 0, Green));
        Assert.Single(TakeDefects());
    }

    [Fact]
    public void The_camera_moves_and_zooms_the_picture_and_what_counts_as_visible()
    {
        var camera = Node.Create("Camera").Attach(new Camera { Size = 2 });
        var sprite = Show(Sprite.White, Red);
        sprite.Position = new Vector2(10, 0);
        var notices = 0;
        sprite.Node.Attach(new VisibilityWatcher { Target = sprite }).BecameVisible += () => notices++;
        RunFrames(2);
        Assert.Equal(0, notices);

        camera.Position = new Vector2(10, 1);
        RunFrames(2);
        Assert.Equal(1, notices);
        // A size of 2 is half the height of the view, so its top edge is at 1 + 2 = 3.
        Assert.Equal(new Vector2(10, 3), camera.ScreenToWorld(new Vector2(Screen.Width / 2, Screen.Height)));
        AssertPixels((10.45f, 0, Red), (10.55f, 0, DrawList.Backdrop));
    }

    private sealed class ClippedThenFailing : Renderer
    {
        public override void Draw(DrawList list)
        {
            list.PushClip(new Rect(0, 0, 2, 2), Matrix3x2.Identity);
            list.PushClip(new Rect(-1, -1, 2, 2), Matrix3x2.Identity);
            list.Box(new Rect(-3, -3, 6, 6), Matrix3x2.Identity, Red);
            throw new InvalidOperationException();
        }
    }

    private sealed class Written(TextLayout layout) : Renderer
    {
        public override void Draw(DrawList list) => layout.Draw(list, Matrix3x2.Identity, default, Paint);
    }
}
