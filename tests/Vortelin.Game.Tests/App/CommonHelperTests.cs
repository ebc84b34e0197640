/*
 * Covers small, unrelated helpers: weighted draws, safe formatting, waits, the event bus,
 * behaviors, timed destruction, camera bounds, letter steps and node search. The tests drive time
 * through RunSeconds and compare what callbacks recorded, often as a string whose letters show the
 * order of calls. The event bus is static, and its two tests use different event names.
 */
namespace Vortelin.Tests;

public class CommonHelperTests : EngineTest
{
    /// <summary>
    /// A draw from 0 to 1 is measured against the sum of the positive weights. With 1 and 3 the
    /// first share ends at 0.25 and includes that bound, so 0.26 falls to index 1. Zero and
    /// negative weights are never chosen, even at draw 0, and -1 means there was nothing to choose.
    /// A draw beyond the rounded sum takes the last positive weight, index 11, not the zero behind
    /// it.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0, 5, 0 }, 0f, 1)]
    [InlineData(new[] { -3, 2 }, 1f, 1)]
    [InlineData(new[] { 1, 3 }, 0.25f, 0)]
    [InlineData(new[] { 1, 3 }, 0.26f, 1)]
    [InlineData(new[] { 0, 0 }, 0.5f, -1)]
    // Twelve twelfths add up to just under one.
    [InlineData(new[] { 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 0 }, 1f, 11)]
    public void A_weighted_draw_lands_on_a_positive_weight(int[] weights, float draw, int expected) =>
        Assert.Equal(expected, FBUtils.GetWeightedIndex(weights, draw));

    /// <summary>
    /// The format asks for a second argument and gets only one, which would make string.Format
    /// throw.
    /// </summary>
    [Fact]
    public void A_bad_format_comes_back_unchanged() => Assert.Equal("{1}", FBUtils.SafeStringFormat("{1}", 7));

    [Fact]
    public void Real_time_waits_of_one_length_count_down_separately()
    {
        List<double> ends = [];
        // Both calls ask for the same length. If they shared one countdown, the wait begun at 0.5
        // would not end at 1.5.
        void Wait() => Scheduler.Run(Scheduler.Delay(Yielders.GetRealTime(1), () => ends.Add(Time.RealNow)));
        Time.Scale = 0;
        Wait();
        RunSeconds(0.5f);
        Wait();
        RunSeconds(2);
        Assert.Equal([1, 1.5], ends.Select(end => Math.Round(end, 1)));

        ends.Clear();
        // This wait follows game time: two seconds at scale 0 don't move it, and it ends only once
        // the scale is back at 1.
        Scheduler.Run(Scheduler.Delay(Yielders.Get(1), () => ends.Add(Time.Now)));
        RunSeconds(2);
        Assert.Empty(ends);
        Time.Scale = 1;
        RunSeconds(1.1f);
        Assert.Single(ends);
    }

    [Fact]
    public void The_bus_calls_the_newest_listener_first_and_survives_changes_during_a_dispatch()
    {
        var calls = "";
        void Oldest(int value) => calls += $"a{value}";
        void Removed(int value) => calls += "b";
        void Late(int value) => calls += "d";
        void Newest(int value)
        {
            calls += "c";
            EventSystemServiceStatic.RemoveListener<int>(this, "event", Newest);
            EventSystemServiceStatic.RemoveListener<int>(this, "event", Removed);
            EventSystemServiceStatic.AddListener<int>(this, "event", Late);
        }
        // Oldest is added twice but is heard once per dispatch, so a repeated registration doesn't
        // count.
        foreach (var listener in new Action<int>[] { Oldest, Oldest, Removed, Newest })
            EventSystemServiceStatic.AddListener(this, "event", listener);

        EventSystemServiceStatic.DispatchAll("event", 1);
        EventSystemServiceStatic.DispatchAll("event", 2);
        // In the first dispatch Newest runs first and takes out Removed before its turn, while
        // Late, added meanwhile, has to wait. That gives "ca1". In the second, Late is the newest
        // left and precedes Oldest, which gives "da2".
        Assert.Equal("ca1da2", calls);
    }

    [Fact]
    public void An_event_of_the_bus_can_carry_two_values()
    {
        var heard = "";
        void Hear(string name, int amount) => heard += name + amount;
        EventSystemServiceStatic.AddListener<string, int>(this, "gift", Hear);

        EventSystemServiceStatic.DispatchAll("gift", "gold", 5);
        EventSystemServiceStatic.RemoveListener<string, int>(this, "gift", Hear);
        EventSystemServiceStatic.DispatchAll("gift", "gold", 6);

        Assert.Equal("gold5", heard);
    }

    [Fact]
    public void Stopping_a_behavior_stops_the_one_it_waits_on()
    {
        var host = Node.Create("Host").Attach(new DelayEnable { GameObjects = [] });
        host.Node.SetActive(false);
        var inner = new Behavior(host, Scheduler.Delay(Wait.Seconds(1), () => Assert.Fail("Ran on.")));
        var outer = new Behavior(host, Scheduler.Delay(inner, () => Assert.Fail("Ran on.")));
        // The node was switched off above, so creating a behavior on it has switched it on again.
        Assert.True(host.Node.IsActive);

        // Only the outer behavior is stopped. The inner one must end with it, and neither
        // follow-up action may run.
        outer.Stop();
        RunSeconds(2);
        Assert.True(inner.isFinished);
        outer.ResetData();
        Assert.False(outer.isInitialized);
    }

    [Fact]
    public void A_behavior_list_waits_for_its_last_routine_or_for_its_node_to_go()
    {
        var host = Node.Create("Host").Attach(new DelayEnable { GameObjects = [] });
        IEnumerator Lasting(float seconds) => Scheduler.Delay(Wait.Seconds(seconds), () => { });
        // The list is as long as its longest routine: after 0.5 seconds the first has ended and
        // the second still runs, and after 1.1 both are done.
        var list = new BehaviorList(host, Lasting(0.1f), Lasting(1));
        var cutShort = new BehaviorList(host, Lasting(9));
        RunSeconds(0.5f);
        Assert.True(list.KeepWaiting);
        RunSeconds(0.6f);
        Assert.False(list.KeepWaiting);

        var stopped = new BehaviorList(host, Lasting(9), Lasting(9));
        stopped.Stop();
        Assert.Equal((false, true), (stopped.KeepWaiting, stopped.isFinished));
        stopped.ResetData();
        // A reset list is back at NotStarted and doesn't keep anyone waiting.
        Assert.Equal((Behavior.BehaviorState.NotStarted, false), (stopped.state, stopped.KeepWaiting));
        // The nine-second routine is far from done, so only the switched-off node can have ended
        // this wait.
        host.Node.SetActive(false);
        Assert.False(cutShort.KeepWaiting);
    }

    [Fact]
    public void Timed_items_follow_their_last_request_and_the_service_ends_with_its_manager()
    {
        TimedItem due = new(),
            withdrawn = new(),
            late = new();
        AutoDestroyManager.Add(due);
        AutoDestroyManager.Add(withdrawn);
        AutoDestroyManager.Remove(withdrawn);
        RunSeconds(0.9f);
        Assert.Equal(0, due.Destructions);
        RunSeconds(2);

        // With the manager's node gone, Add must neither fail nor bring the service back, so late
        // is never destroyed.
        AutoDestroyManager.Instance?.Node.Destroy();
        AutoDestroyManager.Add(late);
        RunSeconds(2);
        Assert.Equal((1, 0, 0), (due.Destructions, withdrawn.Destructions, late.Destructions));
    }

    /// <summary>
    /// A box at x 2.5 crosses the edge: not fully inside, yet not out. The item test's extra 1.2
    /// applies at the top only: y 6 is still kept, y 7 is out, and y -6 is out at once.
    /// </summary>
    [Theory]
    [InlineData(0, 0, false, false, false)]
    [InlineData(2.5f, 0, true, false, false)]
    [InlineData(-3.5f, 0, true, true, true)]
    [InlineData(0, 6, true, true, false)]
    [InlineData(0, 7, true, true, true)]
    [InlineData(0, -6, true, true, true)]
    public void Boxes_are_tested_against_the_camera(float x, float y, bool pokesOut, bool isOut, bool isOutAsItem)
    {
        Constant.cachedCamPos();
        var point = new Vector2(x, y);
        Assert.Equal(pokesOut, Constant.IsNotFullyInsideCamera(point, Vector2.One));
        Assert.Equal(isOut, Constant.IsOutOfCamera(point, Vector2.One));
        Assert.Equal(isOutAsItem, Constant.IsOutOfCameraForItem(point, Vector2.One, 1.2f));
    }

    [Theory]
    [InlineData(5, 1, 10, true)]
    [InlineData(5, 10, 1, true)]
    [InlineData(10, 1, 10, true)]
    [InlineData(0, 1, 10, false)]
    [InlineData(11, 10, 1, false)]
    public void A_number_lies_between_bounds_in_either_order(int value, int a, int b, bool expected) =>
        Assert.Equal(expected, value.IsBetween(a, b));

    /// <summary>
    /// Passing the last letter restarts at A whatever the step: Z plus 5 gives A, not E. Case is
    /// kept.
    /// </summary>
    [Theory]
    [InlineData('Y', 1, 'Z')]
    [InlineData('Z', 5, 'A')]
    [InlineData('z', 1, 'a')]
    [InlineData('a', 3, 'd')]
    public void Letters_go_round_after_the_last(char letter, int step, char expected) =>
        Assert.Equal(expected, SetDataForItemInfo.FindNextChar(letter, step));

    [Fact]
    public void A_search_by_name_takes_the_first_that_is_active_unless_told_otherwise()
    {
        var root = Node.Create("Box");
        // The hidden Lid comes first and the shown one lies a level deeper, so the two searches
        // must give different nodes. The root itself can match, case matters, and a null root
        // gives null.
        var (hidden, shown) = (root.AddChild("Lid"), root.AddChild("Body").AddChild("Lid"));
        hidden.SetActive(false);

        Assert.Equal(
            [shown, hidden, root, null, null],
            new[]
            {
                CommonUtility.findChildByName(root, "Lid"),
                CommonUtility.findChildByName(root, "Lid", includeInactive: true),
                CommonUtility.findChildByName(root, "Box"),
                CommonUtility.findChildByName(root, "lid"),
                CommonUtility.findChildByName(null, "Lid"),
            }
        );
    }

    /// <summary>
    /// Counts its destructions, so being destroyed twice would show as well as not at all.
    /// </summary>
    private sealed class TimedItem : IAutoDestroy
    {
        public int Destructions { get; private set; }

        public float TimeToDestroy => 1;

        public void Destroy() => Destructions++;
    }
}
