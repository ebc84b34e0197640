/*
 * Drives scroll views with a simulated finger and wheel, lets game time run, and checks where the
 * content comes to rest. The views come from List in the base class: rows of 400 by 400 seen
 * through a window of one row, so five rows leave 1600 to scroll. Offset grows from 0 at the start
 * of the list, while VerticalPosition runs the other way, from 1 at the top to 0 at the end.
 * Finger acts at once, and the glide, spring or page turn after it needs RunSeconds.
 */
namespace Vortelin.Tests;

public sealed class ScrollViewTests : UiTest
{
    [Fact]
    public void A_flick_glides_on_while_the_game_is_paused_and_clicks_nothing()
    {
        var view = List(Root, Axis.Vertical, 20);
        view.Content.Node.Children[0].Require<Button>().Clicked += () => Assert.Fail("A drag clicked.");
        float reported = 1;
        view.Scrolled += position => reported = position.Y;
        // With the time scale at zero, the list can glide on only if it moves by real time.
        Time.Scale = 0;

        Finger.Drag(Middle, new Vector2(0, 150));
        var released = view.Offset.Y;
        RunSeconds(5);

        Assert.InRange(released, 140, 170);
        Assert.True(view.Offset.Y > released + 100);
        Assert.Equal(Vector2.Zero, view.Velocity);
        // The last event must carry the resting position, or a scroll bar fed by it would stop
        // short.
        Assert.Equal(view.VerticalPosition, reported, 0.001f);
    }

    [Fact]
    public void A_pull_past_the_top_resists_can_be_held_and_springs_back()
    {
        var view = List(Root, Axis.Vertical, 3);
        // The listener writes the offset from inside the event, which holds the list 50 past its
        // top: a spring that reaches -30 is put back to -50.
        view.Scrolled += _ => view.Offset = view.Offset.SetY(Math.Min(view.Offset.Y, -50));

        Finger.Drag(Middle, new Vector2(0, -200));
        // A pull of 200 moves the content by 60 to 120, which is the resistance.
        Assert.InRange(view.Content.AnchoredPosition.Y, -120, -60);
        RunSeconds(1);
        for (var frame = 0; frame < 5; frame++, RunFrames())
            Assert.Equal(-50, view.Offset.Y, 0.01f);

        // Without the listener nothing holds the offset, so the spring can finish.
        view.ClearListeners();
        RunSeconds(2);
        Assert.Equal(1, view.VerticalPosition);
    }

    [Fact]
    public void The_wheel_scrolls_unless_it_is_locked_while_code_always_can()
    {
        var view = List(Root, Axis.Vertical, 5);
        Input.SendMove(Middle);
        Input.SendWheel(-100);
        RunSeconds(2);
        Assert.Equal(0, view.VerticalPosition, 0.001f);

        view.Vertical = false;
        // Row 1 begins at 400 of the 1600 that can be scrolled, so the position becomes 1 - 400 /
        // 1600 = 0.75. The wheel and the drag that follow must not change it.
        view.ScrollTo(view.Content.Node.Children[1]);
        Input.SendWheel(1);
        Finger.Drag(Middle, new Vector2(0, 150));
        RunSeconds(1);
        Assert.Equal(0.75f, view.VerticalPosition, 0.001f);
    }

    [Fact]
    public void A_press_stops_a_list_and_the_wheel_leaves_one_that_is_held()
    {
        var view = List(Root, Axis.Vertical, 20);
        Finger.Drag(Middle, new Vector2(0, 150));
        RunSeconds(0.1f);
        Finger.Press(Middle);
        var caught = view.Offset.Y;
        RunSeconds(0.5f);
        Assert.Equal(caught, view.Offset.Y, 1f);

        Finger.Move(new Vector2(0, 100));
        // The wheel turns while the finger is still down. Had it counted, the list would end
        // outside the 80 to 110 that a move of 100 allows.
        Input.SendWheel(-3);
        RunSeconds(0.5f);
        Finger.Release();
        RunSeconds(1);
        Assert.InRange(view.Offset.Y, caught + 80, caught + 110);
    }

    [Fact]
    public void A_press_on_a_list_clicks_nothing_until_the_list_has_slowed_down()
    {
        var view = List(Root, Axis.Vertical, 20);
        var clicks = 0;
        foreach (var row in view.Content.Node.Children)
            row.Require<Button>().Clicked += () => clicks++;

        Finger.Drag(Middle, new Vector2(0, 150));
        RunSeconds(0.3f);
        Finger.Tap(Middle);
        // The first tap landed on a moving list, and one 0.1 seconds later is still too early to
        // click.
        RunSeconds(0.1f);
        Finger.Tap(Middle);
        Assert.Equal(0, clicks);
        RunSeconds(0.5f);
        Finger.Tap(Middle);
        Assert.Equal(1, clicks);

        Input.SendWheel(-3);
        RunSeconds(0.1f);
        Finger.Tap(Middle);
        Assert.Equal(1, clicks);

        Finger.Drag(Middle, new Vector2(0, 150));
        // A list need not stand still to be clicked: below a speed of 50 the tap counts.
        RunUntil(() => view.Velocity.Length() < 50);
        Finger.Tap(Middle);
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void A_list_that_shrinks_comes_back_into_view()
    {
        var view = List(Root, Axis.Vertical, 5);
        view.VerticalPosition = 0;
        // The rows are copied to a list first, because destroying them changes the children being
        // walked. The one row left fills the view, so 0 is the only offset that fits.
        foreach (var row in view.Content.Node.Children.Skip(1).ToList())
            row.Destroy();
        RunSeconds(2);

        Assert.Equal(0, view.Offset.Y, 0.01f);
    }

    [Fact]
    public void Pages_take_the_sideways_drags_of_the_lists_on_them_and_may_refuse()
    {
        var view = List(Root, Axis.Horizontal, 3);
        var pages = view.Node.Attach(new PagedView { View = view, CanMoveTo = page => page < 2 });
        var list = List(view.Content.Node.Children[0], Axis.Vertical, 5);
        List<int> turned = [];
        pages.DraggedToPage += turned.Add;

        Swipe(new Vector2(-10, 150));
        Assert.True(list.Offset.Y > 100);
        Swipe(new Vector2(-40, 0));
        Assert.Equal(0, view.Offset.X, 0.01f);

        // The first swipe turns to page 1. The second asks for page 2, which CanMoveTo refuses, so
        // the view settles at 400, one page along, and reports a single turn.
        Swipe(new Vector2(-150, 10));
        Swipe(new Vector2(-150, 10));
        Assert.Equal([1], turned);
        Assert.Equal(400, view.Offset.X, 0.01f);

        static void Swipe(Vector2 offset)
        {
            Finger.Drag(Middle, offset);
            RunSeconds(2);
        }
    }
}
