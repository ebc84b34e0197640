/*
 * Checks which element hears a pointer press and when that becomes a click. Each test starts from
 * one button of 200 by 100 in the middle of the screen, whose clicks and refusals go into the
 * heard list. Tests then cover, move, disable or destroy it and send presses through Finger. An
 * empty list means that the press went elsewhere or was ignored.
 */
namespace Vortelin.Tests;

public sealed class PointerTests : UiTest
{
    private readonly List<string> heard = [];
    private readonly Button button;

    public PointerTests()
    {
        button = Add(Box(Root), new Button(), 200, 100);
        button.Clicked += () => heard.Add("clicked");
        button.Refused += () => heard.Add("refused");
    }

    [Fact]
    public void A_press_on_a_child_reaches_the_button_and_clicks_only_when_released_on_it()
    {
        // The image lies on top and is what the pointer hits, so the press has to travel up to its
        // parent.
        Add(button, new Image());
        button.Node.Attach(new Listener(heard));

        Finger.Tap(Middle);
        Finger.Drag(Middle, new Vector2(0, 300));

        // The release is told before the click. In the drag the pointer leaves first, so the
        // release brings no click.
        Assert.Equal(["down", "up", "clicked", "down", "exit", "up"], heard);
    }

    /// <summary>
    /// A disabled button still takes the press and refuses it. Where the outcome is null, the press
    /// does not reach the button at all.
    /// </summary>
    [Theory]
    [InlineData("disabled", "refused")]
    [InlineData("disabled group", "refused")]
    [InlineData("group lets through", null)]
    [InlineData("canvas takes no input", null)]
    [InlineData("unseen image on top", null)]
    [InlineData("higher canvas", null)]
    [InlineData("masked", null)]
    [InlineData("scaled to nothing", null)]
    [InlineData("label on top", "clicked")]
    [InlineData("lifted over an image", "clicked")]
    public void What_a_tap_does(string situation, string? outcome)
    {
        var holder = button.Node.Parent ?? Root;
        // The cases are actions so that only the chosen one is carried out. The last one covers
        // the button with an image and then gives Root's first child, which holds the button, a
        // higher canvas.
        Action arrange = situation switch
        {
            "disabled" => () => button.Interactable = false,
            "disabled group" => () => holder.Attach(new CanvasGroup { Interactable = false }),
            "group lets through" => () => holder.Attach(new CanvasGroup { BlocksPointer = false }),
            "canvas takes no input" => () => Root.TakesInput = false,
            "unseen image on top" => () => Add(Root, new Image { Alpha = 0 }),
            "higher canvas" => () => Add(Node.Create("Popup").Attach(new Canvas { SortingOrder = 1 }), new Image()),
            "masked" => () => holder.Attach(new Mask()).Rect.Width = 10,
            "scaled to nothing" => () => holder.Scale = new Vector2(1, 0),
            "label on top" => () => Add(Root, new Label { Text = "Hello" }),
            _ => () => Add(Root, new Image()).Node.Parent?.Children[0].Attach(new Canvas { SortingOrder = 5 }),
        };
        arrange();

        // 50 to the side is still on the button but outside the mask, which is only 10 wide.
        Finger.Tap(Middle + new Vector2(50, 0));

        // SingleOrDefault throws if more than one event was heard.
        Assert.Equal(outcome, heard.SingleOrDefault());
    }

    [Fact]
    public void A_press_beside_the_screen_reaches_what_covers_all_of_it_and_nothing_that_has_slid_out_there()
    {
        var aside = new Vector2(Screen.Width, 0);
        button.Rect.AnchoredPosition = aside;

        // The button now lies exactly under this point, but beyond the screen, and must not be
        // hit.
        Finger.Tap(Middle + aside);

        Assert.Empty(heard);
        button.Rect.AnchoredPosition = Vector2.Zero;
        // A button as large as the screen does hear a press beside it.
        button.Rect.Size = Screen.Size;
        Finger.Tap(Middle + aside);
        Assert.Equal(["clicked"], heard);
    }

    [Fact]
    public void Any_press_is_announced_and_tells_interface_from_field()
    {
        UiPointer.Pressed += press => heard.Add(press.Hit != null ? "ui" : "field");

        Finger.Tap(new Vector2(10, 10));
        Finger.Tap(Middle);

        // The press is announced before the click it leads to.
        Assert.Equal(["field", "ui", "clicked"], heard);
    }

    [Fact]
    public void A_button_destroyed_while_held_is_forgotten()
    {
        Finger.Press(Middle);
        // The button goes away between press and release, so neither the move nor the release may
        // call it.
        button.Node.Destroy();
        Finger.Move(new Vector2(30, 0));
        Finger.Release();

        Assert.Empty(heard);
    }

    /// <summary>
    /// The first tap hides the cover and bares the button. A second one soon after at the same
    /// place is dropped; after half a second, or 50 units away and still on the button, it counts.
    /// </summary>
    [Theory]
    [InlineData(0.1f, 0, 0)]
    [InlineData(0.5f, 0, 1)]
    [InlineData(0.1f, 50, 1)]
    public void A_double_clicks_second_press_is_not_for_what_its_first_has_uncovered(
        float pause,
        float distance,
        int expectedClicks
    )
    {
        var cover = Add(Root, new Button(), 200, 100);
        cover.Clicked += () => cover.Node.SetActive(false);

        Finger.Tap(cover);
        RunSeconds(pause);
        Finger.Tap(Middle + new Vector2(distance, 0));

        Assert.Equal(expectedClicks, heard.Count);
    }

    /// <summary>
    /// The guard against double clicks must not swallow quick taps when the same button is hit each
    /// time.
    /// </summary>
    [Fact]
    public void Clicks_on_the_same_button_are_all_heard_however_quick()
    {
        for (var clicks = 0; clicks < 5; clicks++)
            Finger.Tap(button);
        Assert.Equal(5, heard.Count);
    }

    [Fact]
    public void Nothing_hears_a_press_while_something_opens()
    {
        UiPointer.IgnoreClicksFor(0.4f);
        // A shorter call does not cut the longer one short: at 0.3 seconds clicks are still
        // ignored.
        UiPointer.IgnoreClicksFor(0.2f);
        RunSeconds(0.3f);
        Assert.Null(UiPointer.HearerAt(Middle));
        Finger.Tap(Middle);
        Assert.Empty(heard);

        RunSeconds(0.1f);
        Assert.Equal(button.Node, UiPointer.HearerAt(Middle));
        Finger.Tap(Middle);
        Assert.Single(heard);
    }

    [Fact]
    public void The_probe_lists_what_is_not_wholly_covered()
    {
        Add(button, new Label { Text = "<b>Play</b>" });
        var cover = Add(Root, new Image(), 60, 200);
        // The label is found by its text without tags. The cover hides only the middle 60 units,
        // so the tap must pick a point beside it.
        Finger.Tap("Play");
        Assert.Equal(["clicked"], heard);

        // Now the cover is larger than the button in both directions, so nothing is left to tap.
        cover.Rect.Width = 300;
        Assert.Empty(UiProbe.Tappables());
    }

    /// <summary>
    /// Writes into the test's own list, so pointer events and button clicks appear in one order.
    /// </summary>
    private sealed class Listener(List<string> heard) : Component, IPressTarget
    {
        public void OnPointerDown(PointerEvent pointer) => heard.Add("down");

        public void OnPointerExit(PointerEvent pointer) => heard.Add("exit");

        public void OnPointerUp(PointerEvent pointer) => heard.Add("up");
    }
}
