/*
 * Checks the order in which panels are told that they come and go, in a tab bar, in a navigation
 * stack and when one panel is presented on another. Page builds a panel that writes its four
 * notices into the shared list, and the tests compare that list with the expected sequence.
 * Animated changes need time to run before their last notices arrive, so tests wait after them and
 * clear the list of what the setup has added.
 */
namespace Vortelin.Tests;

public sealed class PanelTests : GameTest
{
    private readonly List<string> notices = [];

    [Fact]
    public void Changing_tab_tells_both_pages_in_order_before_a_change_asked_for_meanwhile()
    {
        var bar = OpenTabs();
        Assert.Equal(["HOME will appear", "HOME did appear"], notices);
        notices.Clear();
        bar.didMoveToTabEvent += tab => notices.Add($"at {tab}");

        Finger.Tap("Shop");
        // This request arrives while the change to SHOP is still running. It has to wait until
        // that change has sent its last notice and its event, so the two sequences never mix.
        bar.SelectTab(TabType.HOME);
        RunSeconds(2.5f);

        Assert.Equal(
            "HOME will go, SHOP will appear, HOME did go, SHOP did appear, at SHOP, "
                + "SHOP will go, HOME will appear, SHOP did go, HOME did appear, at HOME",
            string.Join(", ", notices)
        );
        Assert.Equal(bar.tabButtons[TabType.HOME].Node.Rect.ScreenArea.Left, bar.tabHighlighter.ScreenArea.Left, 1f);
    }

    [Theory]
    [InlineData(false, TabType.HOME)]
    [InlineData(true, TabType.MISSION)]
    public void A_swipe_opens_a_tab_only_if_it_is_unlocked(bool isUnlocked, TabType expected)
    {
        // Reaching endlessUnlockStage unlocks the tab to the right of HOME. At stage 0 the same
        // swipe must end on HOME again and explain itself with a toast.
        Data.storyModeData.currentMap = isUnlocked ? Data.endlessUnlockStage : 0;
        var bar = OpenTabs();

        Finger.Drag(Screen.Size / 2, new Vector2(-300, 0));
        RunFrames(2);

        Assert.Equal((expected, (int)expected), (bar.currentTab, bar.horizontalScrollSnap.Page));
        Assert.Equal(!isUnlocked, TopPopup is ToastController);
    }

    [Fact]
    public void Pages_that_have_turned_to_a_locked_tab_turn_back()
    {
        var bar = OpenTabs();

        // Turns the pages behind the bar's back and then reports it as a finished drag would. The
        // bar must refuse the locked tab and also bring the pages back, or the two would disagree.
        bar.horizontalScrollSnap.GoTo((int)TabType.EVENT);
        bar.OnScreenChangedByDragging((int)TabType.EVENT);

        Assert.Equal((TabType.HOME, (int)TabType.HOME), (bar.currentTab, bar.horizontalScrollSnap.Page));
    }

    [Fact]
    public void Popping_to_the_root_drops_the_middle_panels_without_notice()
    {
        PanelController[] panels = [Page("A"), Page("B"), Page("C")];
        var stack = Kit.Canvas(Node.Create("Screen"))
            .Node.Attach(new PanelNavigationController { initialPanel = panels[0] });
        RunFrames();
        stack.pushPanelController(panels[1], animated: false);
        stack.pushPanelController(panels[2], animated: true);
        RunSeconds(0.6f);
        notices.Clear();

        stack.PopToPanelController(panels[0], animated: true);
        RunSeconds(0.6f);
        // With only the root left this pop does nothing, which is why no further notices are
        // expected.
        stack.PopPanelController(animated: false);

        Assert.Equal(["C will go", "A will appear", "C did go", "A did appear"], notices);
        // B was covered by C, so it goes without notices. The array still holds both dropped
        // panels; they equal null because they have been destroyed.
        Assert.True(stack.topPanel == panels[0] && panels[0].Node.IsActive && panels[1] == null && panels[2] == null);
    }

    [Fact]
    public void A_stack_tells_where_it_goes_and_can_keep_what_it_pops()
    {
        PanelController[] panels = [Page("A"), Page("B")];
        var stack = Kit.Canvas(Node.Create("Screen"))
            .Node.Attach(new PanelNavigationController { initialPanel = panels[0], autoDestroyPopedPanel = false });
        RunFrames();
        var moves = "";
        string NameOf(PanelController panel) => panel == panels[0] ? "A" : "B";
        stack.willMoveToPanelController += (_, panel) => moves += "will" + NameOf(panel) + " ";
        stack.didMoveToPanelController += (_, panel) => moves += "did" + NameOf(panel) + " ";

        stack.pushPanelController(panels[1], animated: false, () => moves += "pushed ");
        stack.PopPanelController(animated: true, () => moves += "popped ");
        RunSeconds(0.6f);
        // Without animation the whole push, with its callback between the two events, is over
        // before the pop begins.
        Assert.Equal("willB pushed didB willA popped didA ", moves);
        // With autoDestroyPopedPanel off, the popped panel is only switched off and can be pushed
        // again below.
        Assert.True(panels[1] != null && !panels[1].Node.ActiveSelf);

        stack.pushPanelController(panels[1], animated: false);
        stack.FoldToLeft(panels[1].Node, () => moves = "folded");
        RunSeconds(0.25f);
        // A quarter of a second in, the fold is under way and the panel has moved left; its
        // callback comes only at the end.
        Assert.True(panels[1].Node.LocalPosition.X < 0);
        RunSeconds(0.5f);
        Assert.Equal("folded", moves);
    }

    [Fact]
    public void A_stack_that_is_itself_a_page_passes_on_that_it_comes_and_goes()
    {
        var stack = Kit.Canvas(Node.Create("Screen"))
            .Node.Attach(new PanelNavigationController { initialPanel = Page("A") });
        RunFrames();
        notices.Clear();

        // The stack has no notices of its own here; each call must reach the panel it is showing.
        stack.PanelWillAppear();
        stack.PanelDidAppear();
        stack.PanelWillDisappear();
        stack.PanelDidDisappear();

        Assert.Equal(["A will appear", "A did appear", "A will go", "A did go"], notices);
    }

    [Fact]
    public void A_panel_on_another_tells_when_it_has_come_and_gone()
    {
        var (below, above) = (Page("A"), Page("B"));
        Kit.Canvas(Node.Create("Screen")).With(below);

        below.PresentPanel(above, animated: true, () => notices.Add("presented"));
        RunSeconds(0.6f);
        below.DismissPanel(animated: false, () => notices.Add("dismissed"));

        // The presented callback comes after the last notice of the arrival, and dismissed comes
        // after everything else.
        Assert.Equal(["B will appear", "B did appear", "presented"], notices[..3]);
        Assert.Equal("dismissed", notices[^1]);
    }

    private PanelController Page(string name) =>
        Kit.Stack(Kit.Backdrop())
            .Attach(
                new PanelController
                {
                    onPanelWillAppear = () => notices.Add($"{name} will appear"),
                    onPanelDidAppear = () => notices.Add($"{name} did appear"),
                    onPanelWillDissappear = () => notices.Add($"{name} will go"),
                    onPanelDidDissappear = () => notices.Add($"{name} did go"),
                }
            );

    private TabbarPanelController OpenTabs()
    {
        // There is one page for each TabType, in the order of their values, so a tab cast to int
        // is also the index of its page.
        var bar = Widgets.TabBar([.. Enum.GetNames<TabType>().Select(Page)]);
        Kit.Canvas(Node.Create("Menu")).With(bar);
        // Init runs as a routine; after the second that follows, HOME has appeared and its two
        // notices are in the list.
        bar.StartRoutine(bar.Init());
        RunSeconds(1);
        return bar;
    }
}
