/*
 * Checks lists that show thousands of rows with a handful of cells, which are moved and filled
 * again as the list scrolls. Each test puts a list of fixed size on the screen and passes it a
 * fill callback that writes the row's index into the cell's label. AssertRowsAreInPlace then
 * compares that label with the place where the cell stands, so a cell that was moved but not
 * refilled, or the reverse, fails. The tests also cover changes of length and a ranking that is
 * pulled to refresh.
 */
namespace Vortelin.Tests;

public sealed class LongListTests : GameTest
{
    private const int RowCount = 10_000;

    private static readonly Template Row = new("Row", node => node.Add(Kit.Card(Kit.Text()).Height(100)));

    [Fact]
    public void Ten_thousand_rows_scroll_with_a_constant_number_of_cells()
    {
        var (list, fills) = (OnScreen(Widgets.LongList(Row)), 0);
        list.StartShow(
            RowCount,
            (cell, index) =>
            {
                fills++;
                Fill(cell, index, true);
            }
        );
        var (cells, length) = (list.Content.Node.ChildCount, list.Range.Y);
        // Six cells are enough for a list 500 high: four rows of 100 with five gaps of 12 take
        // 460, which leaves room for a strip of one more row at either end.
        Assert.Equal(6, list.listItem.Count);

        // Position 1 is the top. The content is about 1,120,000 high, so the step from 0.9999 to
        // 0.9997 moves some 224, or two rows, while the others jump across thousands.
        foreach (var position in new[] { 0.9999f, 0.9997f, 0.5f, 0.5002f, 0, 1 })
        {
            fills = 0;
            list.VerticalPosition = position;
            RunFrames(2);

            AssertRowsAreInPlace(list);
            // However far the jump, no more fills are allowed than there are cells, so rows that
            // are passed over cost nothing.
            Assert.InRange(fills, 0, list.listItem.Count);
            Assert.Equal((cells, length), (list.Content.Node.ChildCount, list.Range.Y));
        }
    }

    /// <summary>
    /// The rows are laid out by a grid here, not in a line. Both calls must then create no cells
    /// and leave the fill callback alone, instead of failing.
    /// </summary>
    [Fact]
    public void A_list_without_a_line_for_its_rows_stays_empty()
    {
        var list = OnScreen(
            Kit.Scroller(
                content => new OptimizedScrollRect { Content = content, prefabItem = Row },
                Kit.Grid(2, new Vector2(100, 100), 0),
                Axis.Vertical
            )
        );

        list.StartShow(9, (_, _) => Assert.Fail("Filled."));
        list.StartChange(9, (_, _) => Assert.Fail("Filled."));

        Assert.Empty(list.listItem);
    }

    [Fact]
    public void A_change_keeps_the_position_and_a_shorter_list_still_shows_its_rows()
    {
        var list = OnScreen(Widgets.LongList(Row));
        var count = 100;
        list.StartShow(count, (cell, index) => Fill(cell, index, index < count));
        list.Offset = new Vector2(0, 3000);
        RunFrames(2);

        // The argument sets count before the callback can run, so the callback already hides cells
        // from the new count on. With 99 rows the offset of 3000 is still within the list and must
        // be kept.
        list.StartChange(count = 99, (cell, index) => Fill(cell, index, index < count));
        RunFrames(2);
        Assert.Equal(3000, list.Offset.Y, 0.1f);
        Assert.True(list.enableScrolling);
        list.enableScrolling = false;
        Assert.False(list.enableScrolling);

        // Two rows are far shorter than the offset of 3000, so the list has to come back to them,
        // and the surplus cells must be hidden.
        list.StartChange(count = 2, (cell, index) => Fill(cell, index, index < count));
        RunSeconds(1);
        Assert.Equal(["0", "1"], UiProbe.VisibleLabels().Select(label => label.Text));
    }

    [Fact]
    public void A_ranking_recycles_and_is_held_open_from_a_pull_until_its_refresh_has_finished()
    {
        var (list, refreshes) = (OnScreen(Widgets.RankingList(Row, pullsToRefresh: true)), 0);
        list.onChange += (row, index) => Fill(row, index, true);
        list.onRefreshTriggered = () => refreshes++;
        list.StartRoutine(list.BeginUpdateRoutine(RowCount));
        list.scrollRect.VerticalPosition = 0.3f;
        RunFrames(2);
        AssertRowsAreInPlace(list.scrollRect);

        list.scrollRect.VerticalPosition = 1;
        foreach (var pull in new[] { 80, 500, 500 })
        {
            Finger.Drag(Screen.Size / 2, new Vector2(0, -pull));
            RunSeconds(1);
        }

        // Three pulls give one refresh, since none is started while another is under way. Until
        // FinishRefresh is called the list rests 120 beyond its top; afterwards it returns to 0.
        Assert.Equal((1, -120), (refreshes, Maths.RoundToInt(list.scrollRect.Offset.Y)));
        list.FinishRefresh();
        list.BeginUpdate(0);
        RunSeconds(1);
        Assert.Equal((0, 0), (list.listItem.Count, Maths.RoundToInt(list.scrollRect.Offset.Y)));
    }

    private static T OnScreen<T>(T list)
        where T : Component
    {
        // The size decides the count of six cells, and the centred place lets a drag from the
        // middle of the screen land on the list.
        Kit.Canvas(Node.Create("Screen")).With(list.Size(600, 500).At(Anchor.Center));
        return list;
    }

    private static void Fill(Node cell, int index, bool isShown)
    {
        cell.SetActive(isShown);
        // The cell may just have been switched off, so its label has to be sought among inactive
        // nodes too.
        cell.GetInChildren<Label>(includeInactive: true)?.Text = $"{index}";
    }

    /// <summary>The rows cover the view, and each stands where it would in a list that had them all.</summary>
    private static void AssertRowsAreInPlace(ScrollView list)
    {
        // A row's height of 100 and the gap of 12. A row whose top lies 336 below the top of the
        // content must therefore read 3.
        const float stride = 112;
        const float margin = 12;
        var rows = list.Content.Node.Children.Where(row => row.Name == "Row").ToList();
        foreach (var row in rows)
        {
            var depth = list.Content.Area.Top - row.Rect.AreaIn(list.Content).Top;
            Assert.Equal($"{Maths.RoundToInt(depth / stride)}", row.GetInChildren<Label>()?.Text);
        }

        // A gap may lie at either edge of the view, but no more than that. Taking the first and
        // last child as the outermost rows also requires recycled cells to keep their order among
        // the children.
        Assert.True(rows[0].Rect.AreaIn(list.Viewport).Top >= list.Viewport.Area.Top - margin);
        Assert.True(rows[^1].Rect.AreaIn(list.Viewport).Bottom <= list.Viewport.Area.Bottom + margin);
    }
}
