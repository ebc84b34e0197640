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
        Add(button, new Image());
        button.Node.Attach(new Listener(heard));

        Finger.Tap(Middle);
        Finger.Drag(Middle, new Vector2(0, 300));

        Assert.Equal(["down", "up", "clicked", "down", "exit", "up"], heard);
    }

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

        Finger.Tap(Middle + new Vector2(50, 0));

        Assert.Equal(outcome, heard.SingleOrDefault());
    }

    [Fact]
    public void A_press_beside_the_picture_reaches_nothing_that_has_slid_out_there()
    {
        var aside = new Vector2(Screen.Width, 0);
        button.Rect.AnchoredPosition = aside;

        Finger.Tap(Middle + aside);

        Assert.Empty(heard);
    }

    [Theory]
    [InlineData(false, 60, 1)]
    [InlineData(true, 20, 1)]
    [InlineData(true, 60, 0)]
    public void Who_still_steers_when_an_offer_comes_up_under_the_pointer_buys_nothing(
        bool costs,
        float distance,
        int expectedClicks
    )
    {
        button.Costs = costs;
        Finger.Press(Middle);
        Finger.Move(new Vector2(distance, 0));
        Finger.Move(new Vector2(-distance / 2, 0));
        Finger.Release();
        Assert.Equal(expectedClicks, heard.Count);
    }

    [Fact]
    public void Any_press_is_announced_and_tells_interface_from_field()
    {
        UiPointer.Pressed += press => heard.Add(press.Hit != null ? "ui" : "field");

        Finger.Tap(new Vector2(10, 10));
        Finger.Tap(Middle);

        Assert.Equal(["field", "ui", "clicked"], heard);
    }

    [Fact]
    public void A_button_destroyed_while_held_is_forgotten()
    {
        Finger.Press(Middle);
        button.Node.Destroy();
        Finger.Move(new Vector2(30, 0));
        Finger.Release();

        Assert.Empty(heard);
    }

    [Fact]
    public void A_double_click_reaches_nothing_that_its_first_press_has_uncovered()
    {
        var cover = Add(Root, new Button(), 200, 100);
        cover.Clicked += () => cover.Node.SetActive(false);

        Finger.DoubleClick(cover);
        Assert.Empty(heard);

        cover.Node.SetActive(true);
        RunSeconds(0.5f);
        Finger.Tap(cover);
        GameLoop.Step(2);
        Finger.Tap(Input.PointerPosition);
        Assert.Empty(heard);

        Finger.Tap(Middle + new Vector2(50, 0));
        RunSeconds(0.5f);
        Finger.DoubleClick(button);
        Assert.Equal(["clicked", "clicked", "clicked"], heard);
    }

    [Theory]
    [InlineData(0.2f, 0)]
    [InlineData(0.6f, 2)]
    [InlineData(1, 2)]
    public void Clicks_at_a_steady_pace_are_for_what_they_have_uncovered_only_once_it_can_be_noticed(
        float pace,
        int expectedClicks
    )
    {
        var cover = Add(Root, new Button(), 200, 100);
        Finger.Tap(cover);
        RunSeconds(pace);
        cover.Clicked += () =>
        {
            cover.Node.SetActive(false);
            UiPointer.SwallowRunOfClicks();
        };
        Finger.Tap(cover);
        for (var clicks = 0; clicks < 3; clicks++)
        {
            RunSeconds(pace);
            Finger.Tap(Input.PointerPosition);
        }
        Assert.Equal(expectedClicks, heard.Count);

        RunSeconds(1);
        Finger.Tap(button);
        Assert.Equal(expectedClicks + 1, heard.Count);
    }

    [Theory]
    [InlineData(false, 0.6f, 1)]
    [InlineData(true, 0.6f, 0)]
    [InlineData(true, 2.5f, 0)]
    [InlineData(true, 3.2f, 1)]
    public void What_costs_and_has_just_come_up_under_a_click_hears_the_next_one_only_once_it_can_be_noticed(
        bool costs,
        float pause,
        int expectedClicks
    )
    {
        button.Costs = costs;
        var cover = Add(Root, new Button(), 200, 100);
        cover.Clicked += () => cover.Node.SetActive(false);
        Finger.Tap(cover);
        RunSeconds(pause);
        Finger.Tap(Input.PointerPosition);
        Assert.Equal(expectedClicks, heard.Count);
    }

    [Theory]
    [InlineData(0, 2.5f, 0)]
    [InlineData(0, 3.5f, 1)]
    [InlineData(20, 1.5f, 0)]
    [InlineData(60, 1.5f, 1)]
    public void Who_clicks_something_away_without_looking_buys_nothing_beneath_by_one_click_too_many(
        float wandersBy,
        float pause,
        int expectedPurchases
    )
    {
        button.Costs = true;
        Finger.Tap(button);
        heard.Clear();
        var popup = Add(Root, new Button(), 200, 100);
        RunSeconds(1.5f);
        Finger.Tap(popup);
        popup.Node.SetActive(false);
        Finger.Move(new Vector2(wandersBy, 0));
        Finger.Move(new Vector2(-wandersBy, 0));
        RunSeconds(pause);
        Assert.Equal(expectedPurchases == 0, button.IsHeldBack);

        Finger.Tap(Input.PointerPosition);

        Assert.Equal(expectedPurchases, heard.Count);
    }

    [Theory]
    [InlineData(0, 2.5f, 0)]
    [InlineData(0, 3.5f, 1)]
    [InlineData(200, 2.5f, 0)]
    [InlineData(200, 3.5f, 1)]
    public void Who_was_steering_when_an_offer_came_up_buys_nothing_by_flying_on(
        float distance,
        float pause,
        int expectedPurchases
    )
    {
        button.Costs = true;
        for (var falls = 1; falls < 3; falls++)
        {
            button.Node.SetActive(false);
            RunSeconds(1);
            Finger.Press(Middle - new Vector2(distance, 0));
            Finger.Move(new Vector2(distance, 0));
            button.Node.SetActive(true);
            RunSeconds(0.3f);
            Finger.Release();
            RunSeconds(pause);
            Finger.Tap(Input.PointerPosition);
            Assert.Equal(falls * expectedPurchases, heard.Count);
        }
    }

    [Fact]
    public void Who_clicks_the_same_for_thing_after_thing_buys_nothing_that_comes_up_instead()
    {
        button.Costs = true;
        UiPointer.SwallowBlindPurchase();
        for (var round = 0; round < 3; round++)
        {
            Finger.Tap(new Vector2(10, 10));
            Input.SendMove(Middle);
            RunSeconds(1.5f);
            Finger.Tap(Middle);
            RunSeconds(1.5f);
        }
        Assert.Empty(heard);

        Finger.Tap(Middle);
        Assert.Single(heard);
    }

    [Theory]
    [InlineData(0.5f, 0)]
    [InlineData(1, 1)]
    public void A_click_that_was_under_way_to_what_has_gone_buys_nothing(float pause, int expectedPurchases)
    {
        button.Costs = true;
        Finger.Tap(new Vector2(10, 10));
        UiPointer.SwallowHastyPurchases();
        RunSeconds(pause);

        Finger.Tap(Middle);

        Assert.Equal(expectedPurchases, heard.Count);
    }

    [Fact]
    public void A_click_that_was_not_heard_brings_no_price_forward_that_has_come_up_under_the_pointer()
    {
        button.Costs = true;
        var cover = Add(Root, new Button(), 200, 100);
        cover.Clicked += () =>
        {
            cover.Node.SetActive(false);
            UiPointer.SwallowHastyPurchases();
        };
        Finger.Tap(cover);
        foreach (var (pause, expectedPurchases) in new[] { (0.5f, 0), (1.2f, 0), (3.2f, 1) })
        {
            RunSeconds(pause);
            Finger.Tap(Input.PointerPosition + new Vector2(20, 0));
            Assert.Equal(expectedPurchases, heard.Count);
        }
    }

    [Theory]
    [InlineData(10, 2)]
    [InlineData(60, 3)]
    public void Who_wants_a_price_that_came_up_in_a_round_of_clicks_gets_it_by_clicking_on(float wandersBy, int clicks)
    {
        button.Costs = true;
        UiPointer.SwallowBlindPurchase(isNext: true);
        for (var click = 1; click <= clicks; click++)
        {
            Assert.Empty(heard);
            Finger.Tap(Middle + new Vector2(click % 2 * wandersBy, 0));
            RunSeconds(1);
        }
        Assert.Single(heard);
    }

    [Fact]
    public void Who_tries_one_price_after_another_is_heard_at_the_fourth()
    {
        Button[] prices = [.. Enumerable.Range(0, 4).Select(_ => Add(Root, new Button { Costs = true }, 100, 80))];
        for (var i = 0; i < prices.Length; i++)
        {
            prices[i].Rect.AnchoredPosition = new Vector2(0, 100 * (i + 1));
            prices[i].Clicked += () => heard.Add("bought");
        }
        UiPointer.SwallowBlindPurchase(isNext: true);
        foreach (var price in prices)
        {
            Assert.Empty(heard);
            Finger.Tap(price.Rect.ScreenArea.Center);
            RunSeconds(1.5f);
        }
        Assert.Single(heard);
    }

    [Theory]
    [InlineData(0, false, false, 0)]
    [InlineData(0.4f, false, false, 1)]
    [InlineData(2.5f, false, true, 0)]
    [InlineData(3.5f, false, true, 1)]
    [InlineData(0, true, true, 1)]
    public void Who_aims_at_a_price_or_has_clicked_something_beside_it_buys_at_once(
        float restsFor,
        bool clicksBeside,
        bool isNext,
        int expectedPurchases
    )
    {
        button.Costs = true;
        var other = Add(Root, new Button(), 100, 100);
        other.Rect.AnchoredPosition = new Vector2(0, 300);
        UiPointer.SwallowBlindPurchase(isNext);
        if (clicksBeside)
            Finger.Tap(other);

        Input.SendMove(Middle);
        RunSeconds(restsFor);
        Finger.Tap(Middle);
        Assert.Equal(expectedPurchases, heard.Count);
    }

    [Fact]
    public void What_is_bought_again_and_again_stays_for_sale_though_something_lies_over_it_in_between()
    {
        button.Costs = true;
        var cover = Add(Root, new Image(), 200, 100);
        for (var purchases = 1; purchases < 4; purchases++)
        {
            cover.Node.SetActive(false);
            RunSeconds(0.6f);
            Finger.Tap(Middle);
            Assert.Equal(purchases, heard.Count);
            cover.Node.SetActive(true);
            RunSeconds(0.2f);
            Finger.Tap(Middle);
        }
    }

    [Fact]
    public void A_price_that_a_list_has_cut_off_sells_nothing()
    {
        button.Costs = true;
        var holder = button.Node.Parent ?? Root;
        holder.Attach(new Mask()).Rect.Width = 240;
        button.Rect.AnchoredPosition = new Vector2(200, 0);
        Finger.Tap(Middle + new Vector2(110, 0));
        Assert.Empty(heard);

        button.Rect.AnchoredPosition = new Vector2(100, 0);
        Finger.Tap(Middle + new Vector2(110, 0));
        Assert.Single(heard);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void Clicks_ahead_of_a_screen_that_is_opening_are_for_what_it_brings_unless_that_costs(
        bool costs,
        int expectedClicks
    )
    {
        button.Costs = costs;
        var sheet = Add(Root, new Image(), 200, 100);
        for (var clicks = 0; clicks < 3; clicks++)
        {
            Finger.Tap(Middle);
            RunSeconds(0.3f);
        }
        sheet.Node.SetActive(false);
        UiPointer.SwallowUnseeingClicks();

        Finger.Tap(Middle);

        Assert.Equal(expectedClicks, heard.Count);
    }

    [Fact]
    public void The_probe_lists_what_is_not_wholly_covered()
    {
        Add(button, new Label { Text = "<b>Play</b>" });
        var cover = Add(Root, new Image(), 60, 200);
        Finger.Tap("Play");
        Assert.Equal(["clicked"], heard);

        cover.Rect.Width = 300;
        Assert.Empty(UiProbe.Tappables());
    }

    private sealed class Listener(List<string> heard) : Component, IPressTarget
    {
        public void OnPointerDown(PointerEvent pointer) => heard.Add("down");

        public void OnPointerExit(PointerEvent pointer) => heard.Add("exit");

        public void OnPointerUp(PointerEvent pointer) => heard.Add("up");
    }
}
