/*
 * Checks the sizes and places that line and grid layouts give their children. Sizes are read right
 * after a change, without running a frame, so reading them must bring the layout up to date; only
 * the last test runs frames. Rectangles are measured from the middle of the parent and given by
 * their lower left corner.
 */
namespace Vortelin.Tests;

public sealed class LayoutTests : UiTest
{
    [Fact]
    public void A_column_hugs_its_active_children()
    {
        var column = Add(Root, new LineLayout(Axis.Vertical) { Spacing = 10, Padding = 5 }).Rect;
        column.Hugs = true;
        var (first, second, stretched) = (Box(column, 100, 40), Box(column, 200, 40), Box(column, height: 20));
        Box(column, 900, 900).IgnoresLayout = true;
        // Width is 200 and twice the padding; height is 40 + 40 + 20, two gaps of 10 and twice the
        // padding. The box of 900 counts for nothing.
        Assert.Equal(new Vector2(210, 130), column.Size);
        Assert.Equal(200, stretched.Width);

        second.Node.SetActive(false);
        first.Node.MoveToLast();

        Assert.Equal(new Vector2(110, 80), column.Size);
        // As the last of two, the first box sits on the lower padding: -40 + 5.
        AssertNear(new Rect(-50, -35, 100, 40), first.AreaIn(column));
    }

    /// <summary>
    /// The widths add up to 400. Of 700, the spare 300 is shared evenly, 150 each; of 250, the
    /// lacking 150 is taken in proportion to width, 100 from the 200 and 50 from the 100.
    /// </summary>
    [Theory]
    [InlineData(700, 100, 350, 250)]
    [InlineData(250, 100, 100, 50)]
    public void Growing_children_share_what_is_spare_or_lacking(float room, float fixedWidth, float first, float second)
    {
        var row = Add(Root, new LineLayout(Axis.Horizontal), room, 50);
        UiRect[] children = [Box(row, 100), Box(row, 200), Box(row, 100)];
        children[1].Grow = children[2].Grow = 1;

        Assert.Equal([fixedWidth, first, second], children.Select(child => child.Width));
    }

    [Fact]
    public void Wrapped_text_makes_every_layout_around_it_taller()
    {
        var dialog = Add(Root, new LineLayout(Axis.Vertical), width: 300).Rect;
        dialog.Hugs = true;
        var row = Add(Box(dialog), new LineLayout(Axis.Horizontal));
        var icon = Box(row, 100, 10);
        var label = Add(row, new Label { Text = "Hi" });
        var oneLine = dialog.Height;

        label.Text = "A sentence that needs several lines in so narrow a place";

        Assert.True(label.LineCount > 2);
        // Row and box have no padding and the icon is lower than a line, so the height is that of
        // the lines alone.
        Assert.Equal(label.LineCount * oneLine, dialog.Height, 0.01f);
        Assert.Equal(100, icon.Width);
    }

    [Fact]
    public void A_grid_wraps_and_can_centre_its_last_row()
    {
        // Three cells and two gaps fill 320 exactly, so the fourth cell starts a second row. It
        // begins at -160, or at -50 once it is centred.
        var grid = Add(
            Root,
            new GridLayout
            {
                CellSize = new(100, 50),
                Spacing = new(10),
                Alignment = Anchor.Top,
            },
            320
        );
        grid.Rect.Hugs = true;
        var last = Enumerable.Range(0, 4).Select(_ => Box(grid)).ToList()[^1];
        AssertNear(new Rect(-160, -55, 100, 50), last.AreaIn(grid));

        grid.AlignsShortRow = true;
        AssertNear(new Rect(-50, -55, 100, 50), last.AreaIn(grid));
    }

    [Fact]
    public void A_new_child_is_placed_even_if_code_resets_it_but_an_old_one_may_be_animated()
    {
        var row = Add(Root, new LineLayout(Axis.Horizontal) { Alignment = Anchor.Left }, 400, 50);
        var child = Box(row, 100, 50);
        var label = Add(row, new Label { Text = "1" });
        Assert.Equal(50, child.AnchoredPosition.X);
        // No frame has passed since the child was added, so the layout still places it over this
        // reset.
        child.Node.LocalPosition = Vector2.Zero;
        RunFrames();
        Assert.Equal(50, child.AnchoredPosition.X);

        child.AnchoredPosition = new Vector2(7, 0);
        // The longer label makes the row lay out again, but the child's own slot does not move, so
        // its animated position is kept. Only RebuildLayout puts it back.
        label.Text = "1000";
        RunFrames();
        Assert.Equal(7, child.AnchoredPosition.X);

        row.Rect.RebuildLayout();
        Assert.Equal(50, child.AnchoredPosition.X);
    }
}
