/*
 * Checks what a picture wider than the screen shows to the left and right of it. Tests set up
 * scenery, sprites or a canvas, and ColorsAcross turns one row of the picture into six letters,
 * from left to right, to compare with a pattern.
 */
using SkiaSharp;

namespace Vortelin.Tests;

public class SideTests : PictureTest
{
    [Theory]
    [InlineData(320, "RRGGRR")]
    [InlineData(104, "GGGGGG")]
    public void A_wide_picture_shows_the_scenery_beside_the_screen_and_nothing_else(int width, string colors)
    {
        Add(Red);
        // The sprite is far wider than the screen and must still be cut at its edges, where the
        // scenery takes over.
        Show(Sprite.White, Green).Size = new Vector2(30, 4);
        Assert.Equal(colors, ColorsAcross(width));
    }

    [Fact]
    public void The_latest_scenery_shows_and_then_gives_way_to_the_one_before()
    {
        Add(Red);
        var latest = Add(Blue);
        Assert.Equal("BB--BB", ColorsAcross(320));

        latest.Enabled = false;
        Assert.Equal("RR--RR", ColorsAcross(320));
    }

    /// <summary>
    /// Only a shade that hides everything opens the sides to what is drawn after it. At 0.9 the
    /// sides show blue at about 230 over a trace of red, and the green bar stays within the screen.
    /// </summary>
    [Theory]
    [InlineData(0.9f, "BBGGBB")]
    [InlineData(1, "GGGGGG")]
    public void A_colour_over_the_whole_screen_covers_the_sides_too_and_then_gives_room_there(
        float alpha,
        string colors
    )
    {
        Add(Red);
        var canvas = Node.Create("Canvas").Attach(new Canvas()).Node;
        canvas.AddChild("Shade").Attach(new Image { Color = Blue.SetAlpha(alpha) }).Rect.Size = Screen.Size;
        canvas.AddChild("Light").Attach(new Image { Color = Green }).Rect.Size = new Vector2(4 * Screen.Width, 100);
        Assert.Equal(colors, ColorsAcross(320));
    }

    [Fact]
    public void A_picture_that_goes_on_is_mirrored_each_time()
    {
        WriteArt(
            "Half",
            """<svg viewBox="0 0 2 2"><path d="M0 0H1V2H0Z" fill="#f00"/><path d="M1 0H2V2H1Z" fill="#0f0"/></svg>"""
        );
        var image = new Image { Sprite = Load("Half"), GoesOnBeside = true };
        Node.Create("Canvas").Attach(new Canvas()).Node.AddChild("Picture").Attach(image).Rect.Size = Screen.Size;
        // Red is the left half and green the right. Each neighbour is flipped, so equal colours
        // meet at both screen edges and the other colour lies at the picture's far ends.
        Assert.Equal("GRRGGR", ColorsAcross(260));
    }

    private static Side Add(Color color) => Node.Create("Side").Attach(new Side(color));

    /// <summary>At the picture's edges, at either side of the screen's edges, and twice in its middle.</summary>
    private static string ColorsAcross(int width)
    {
        const int Height = 160;
        using var picture = Screenshot.Take(width, Height);
        var screen = new Letterbox(width, Height).Area;
        // The pixels lie two away from the screen's edges to keep clear of a blended border.
        // Clamping is needed when the screen fills the picture and the outer ones would fall off
        // it.
        int[] places = [0, screen.Left - 2, screen.Left + 2, screen.Right - 2, screen.Right + 2, width - 1];
        return string.Concat(places.Select(x => Name(picture.GetPixel(Math.Clamp(x, 0, width - 1), Height / 2))));
    }

    /// <summary>
    /// The first channel above 200 wins, so mixed colours count as the earlier one, and the black
    /// ground gives a dash.
    /// </summary>
    private static char Name(SKColor color) =>
        color switch
        {
            { Red: > 200 } => 'R',
            { Green: > 200 } => 'G',
            { Blue: > 200 } => 'B',
            _ => '-',
        };

    private sealed class Side(Color color) : SideScenery
    {
        public override void Draw(DrawList list, Rect area, int side) =>
            list.Box(area.Expanded(1), Matrix3x2.Identity, color);
    }
}
