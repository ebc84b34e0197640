/*
 * Checks how SVG drawings become sprites: paths with symbols, pieces, stages, views and palettes,
 * aliases, and the reports on mistakes. WriteArt puts a drawing where Load can find it, Show
 * places the sprite in the scene, and AssertPixels compares colours at world positions. A world
 * unit is 100 drawing units, and y points up in the world but down in a drawing.
 */
namespace Vortelin.Tests;

public class SpriteTests : PictureTest
{
    /// <summary>
    /// The wing and the horn are drawn on the left only, and data-mirror adds the right one. The
    /// horn belongs to stages 2 and 3, the tail to stage 3 and later, and the eyes are a piece
    /// nested in the body.
    /// </summary>
    private const string Creature = """
        <svg viewBox="-100 -100 200 200" data-main="#f00/#f00" data-view-face="-20 -20 40 40">
          <g id="wing" data-pivot="-40 -10" data-mirror=""><rect x="-90" y="-20" width="50" height="20" fill="#0f0"/></g>
          <g id="body">
            <rect x="-40" y="-40" width="80" height="80" fill="main"/>
            <rect x="-40" y="-80" width="20" height="20" fill="#00f" data-from="2" data-until="3" data-mirror=""/>
            <g id="eyes" data-pivot="0 5"><circle r="10" fill="#fff"/></g>
          </g>
          <g id="tail" data-from="3"><rect y="50" width="10" height="40"/></g>
        </svg>
        """;

    public SpriteTests() => WriteArt("Imp", Creature);

    [Fact]
    public void A_sheets_symbols_inherit_from_its_root_and_may_be_named_like_a_paint()
    {
        WriteArt(
            "Icons",
            """
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 80 40" data-slice="1 2 3 4" data-pivot="20 40">
              <style>.solid { fill: #00f; stroke: ink; stroke-width: 10 }</style>
              <symbol id="gold"><rect width="80" height="40" class="solid" fill="gold-dark"/></symbol>
            </svg>
            """
        );
        var sprite = Load("Icons/gold");
        Show(sprite);

        // The pivot becomes the origin: 20 from the left edge and 40 from the top, which is the
        // lower edge of a drawing 40 high.
        Assert.Equal(new Rect(-20, 0, 80, 40), sprite.Bounds);
        Assert.Equal(new Border(Left: 4, Bottom: 3, Right: 2, Top: 1), sprite.Border);
        Assert.Equal(["Icons/gold", "Imp"], Sprite.AllPaths);
        // The middle is not the class's blue, so the fill attribute wins over the class. The
        // second pixel is two units above the lower edge, within the five units of the stroke that
        // lie inside.
        AssertPixels((0.2f, 0.2f, Color.Hex("#ffae1a")), (0.2f, 0.02f, Color.Hex("#2b1b47")));
    }

    /// <summary>
    /// Both ends of data-from and data-until are included, so the cases are the two limits and the
    /// stages just outside them.
    /// </summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    [InlineData(3, true)]
    [InlineData(4, false)]
    public void A_stage_shows_only_what_fits_it(int stage, bool hasHorns)
    {
        Show(Load($"Imp?stage={stage}"));
        var horn = hasHorns ? Blue : Color.Black;
        // The horn's middle is at -30, -70 in the drawing, hence -0.3, 0.7 here, and 0.3 for its
        // mirror image. The green pixel is on the mirrored wing.
        AssertPixels((-0.3f, 0.7f, horn), (0.3f, 0.7f, horn), (0.7f, 0.1f, Green), (0.3f, 0, Red));
    }

    [Fact]
    public void A_piece_is_trimmed_keeps_its_place_and_leaves_out_nested_pieces()
    {
        var pieces = Load("Imp?palette=magenta").Pieces;

        Assert.Equal(
            [("wing", null), ("body", null), ("eyes", "body")],
            pieces.Select(piece => (piece.Name, piece.Parent))
        );
        Assert.Equal((new Vector2(-40, 10), new Vector2(40, 10)), (pieces[0].Position, pieces[0].MirrorPosition));
        // The wing begins at -90 and its pivot is at -40, which gives -50. Up to four units of
        // margin are allowed on a side.
        Assert.InRange(pieces[0].Sprite.Bounds.Left, -54, -50);
        Assert.InRange(pieces[0].Sprite.Size.Y, 20, 28);
        // Asking for a piece by its path gives the very same object, with the palette after the
        // piece's name.
        Assert.Same(Load("Imp#body?palette=magenta"), pieces[1].Sprite);
        Assert.Equal("tail", Load("Imp?stage=3").Pieces[^1].Name);

        Show(pieces[1].Sprite);
        // In the whole drawing the eyes would cover the middle and the wing the other point.
        AssertPixels((0, 0, Color.Hex("#ff1f9c")), (-0.7f, 0.1f, Color.Black));
    }

    [Fact]
    public void Pieces_may_share_an_id_only_at_different_stages()
    {
        WriteArt(
            "Twins",
            """
            <svg viewBox="0 0 20 20">
              <g id="leg"><rect width="5" height="5"/></g>
              <g id="leg" data-from="2"><rect x="10" width="5" height="5"/></g>
            </svg>
            """
        );

        // Without a stage only the first leg is there. At stage 2 both are, and their name is no
        // longer unique.
        Assert.Single(Load("Twins").Pieces);
        Assert.Throws<InvalidDataException>(() => Load("Twins?stage=2").Pieces);
    }

    [Fact]
    public void A_drawing_can_embed_another_with_its_own_paints()
    {
        WriteArt(
            "Frame",
            """
            <svg viewBox="0 0 200 200" data-main="#00f/#00f">
              <rect width="200" height="200" fill="main"/><use href="Imp" x="100" y="100" width="100"/>
            </svg>
            """
        );
        Show(Load("Frame"));
        // The creature is drawn at half size around 0.5, -0.5. Its body is red by its own "main",
        // while the same name means blue in the frame.
        AssertPixels((0, 0, Blue), (0.65f, -0.5f, Red), (0.5f, -0.5f, Color.White));
    }

    [Fact]
    public void Aliases_lead_to_variants()
    {
        Sprite.Alias("Old", "Imp");
        Sprite.AliasFamily("Avatars/", name => name == "imp" ? "Imp?view=face" : null);

        Assert.Same(Load("Imp"), Load("Old"));
        Assert.Equal(new Vector2(40), Load("Avatars/imp").Size);
        // The mirrored wings reach from -90 to 90 and the body from -40 to 40. Two units of margin
        // on each side turn 180 by 80 into 184 by 84.
        Assert.Equal(new Vector2(184, 84), Load("Imp?view=drawn").Size);
        Assert.Null(Sprite.Find("Avatars/elf"));
    }

    /// <summary>
    /// In turn: wrong case, a piece that is not there at the default stage, an unknown view, a
    /// misspelt option and a path that leaves the folder.
    /// </summary>
    [Theory]
    [InlineData("imp")]
    [InlineData("Imp#tail")]
    [InlineData("Imp?view=feet")]
    [InlineData("Imp?stgae=2")]
    [InlineData("../Imp")]
    public void A_missing_sprite_is_null_and_reported(string path)
    {
        Assert.Null(Sprite.Load(path));
        Assert.Equal(LogLevel.Missing, Assert.Single(TakeDefects()).Level);
    }

    [Theory]
    [InlineData("""<circle r="5" fill="fier"/>""", "fier")]
    [InlineData("""<circle r="5" class="inc"/>""", "inc")]
    [InlineData("""<use href="#nose"/>""", "nose")]
    [InlineData("""<use href="Bad"/>""", "uses itself")]
    [InlineData("<g>", "Bad.svg")]
    public void A_mistake_in_a_drawing_is_reported(string content, string expected)
    {
        WriteArt("Bad", $"""<svg viewBox="0 0 10 10">{content}</svg>""");
        // Find may already give null, as for content that is no valid XML. Either way exactly one
        // report has to name the culprit.
        Sprite.Find("Bad")?.Check();
        Assert.Contains(expected, Assert.Single(TakeDefects()).ToString());
    }

    [Fact]
    public void Bytes_are_decoded_or_refused()
    {
        using var bitmap = new SkiaSharp.SKBitmap(30, 20);
        bitmap.Erase(SkiaSharp.SKColors.Lime);
        using var png = bitmap.Encode(SkiaSharp.SKEncodedImageFormat.Png, 100);

        Assert.Null(Sprite.FromBytes([1, 2, 3]));
        Show(Assert.IsType<Sprite>(Sprite.FromBytes(png.ToArray())));
        // Thirty pixels are 0.3 units around the middle, so the right edge is at 0.15, between the
        // two points.
        AssertPixels((0.13f, 0, Green), (0.17f, 0, Color.Black));
    }
}
