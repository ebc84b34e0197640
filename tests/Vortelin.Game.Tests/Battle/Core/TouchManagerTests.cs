/*
 * Feeds presses, moves and releases to a touch manager and checks which of them become drags or
 * double taps. The constructor subscribes to both events, so dragged holds the sum of the
 * movements and doubleTaps their number. Drags must be switched on first, while double taps need
 * no such step.
 */
namespace Vortelin.Tests;

public class TouchManagerTests : EngineTest
{
    private readonly TouchManager touches;
    private Vector2 dragged;
    private int doubleTaps;

    public TouchManagerTests()
    {
        touches = Node.Create("Touches").Attach(new TouchManager());
        touches.OnFingerDragEvent += delta => dragged += delta;
        touches.OnDoubleTapEvent += _ => doubleTaps++;
    }

    [Theory]
    [InlineData(17, 1)]
    [InlineData(19, 0)]
    public void A_double_tap_is_two_presses_within_three_tenths_of_a_second(int framesApart, int expected)
    {
        Drag(Vector2.Zero);
        // The first Drag has already run three frames, which count towards the distance between
        // the presses. At 60 frames a second, 17 frames are 0.28 seconds and 19 are 0.32.
        RunFrames(framesApart - 3);
        Drag(Vector2.Zero);

        Assert.Equal(expected, doubleTaps);
    }

    [Fact]
    public void The_touch_that_switches_drags_on_is_one_itself_but_no_double_tap()
    {
        touches.OnFingerDownEvent += _ => touches.ActivateDrag();

        Drag(new(Screen.Width / 2, 0));

        Assert.Equal(2.88f, dragged.X, 3);
        Assert.Equal(0, doubleTaps);
    }

    [Fact]
    public void A_press_during_a_pause_is_no_half_of_a_double_tap()
    {
        Time.Scale = 0;
        Drag(Vector2.Zero);
        Time.Scale = 1;
        // The presses are only three frames apart, so nothing but the pause keeps them from
        // pairing.
        Drag(Vector2.Zero);

        Assert.Equal(0, doubleTaps);
    }

    [Fact]
    public void No_drag_starts_before_it_is_switched_on_or_in_a_pause()
    {
        Drag(new(100));
        touches.ActivateDrag();
        Time.Scale = 0;
        Drag(new(100));

        Assert.Equal(Vector2.Zero, dragged);
    }

    [Fact]
    public void A_drag_that_was_under_way_outlives_the_end_of_dragging()
    {
        List<float> moves = [];
        touches.OnFingerMoveEvent += place => moves.Add(place.X);
        touches.ActivateDrag();
        Input.SendPress(Vector2.Zero);
        RunFrames(2);
        touches.DeactivateDrag();
        Input.SendMove(new(Screen.Width / 2, 0));
        RunFrames(2);
        // Switching off bars new drags only: the finger still down goes on to add its 2.88, half
        // the screen's width in world units.
        Assert.Equal((1, 2.88f), (touches.TouchCount, MathF.Round(dragged.X, 2)));
        Assert.False(touches.IsPointerOverUI());
        Input.SendRelease(new(Screen.Width / 2, 0));
        RunFrames(2);

        Drag(new(100, 0));
        Assert.Equal((0, 2.88f), (touches.TouchCount, MathF.Round(dragged.X, 2)));
        Assert.Equal(2, moves.Count);
    }

    /// <summary>
    /// Both inputs are queued before a frame runs. The press is at zero, so the release point is
    /// also the whole movement.
    /// </summary>
    private static void Drag(Vector2 by)
    {
        Input.SendPress(Vector2.Zero);
        Input.SendRelease(by);
        RunFrames(3);
    }
}
