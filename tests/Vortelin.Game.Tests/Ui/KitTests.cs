/*
 * Checks the interface kit on whole screens: that texts fit, idle frames allocate nothing, a
 * dialog keeps taps to itself, and list rows get the right size and scroll position.
 */
namespace Vortelin.Tests;

public sealed class KitTests : EngineTest
{
    [Fact]
    public void The_showcase_fits_its_texts_and_allocates_nothing_while_idle()
    {
        foreach (
            var template in new[] { KitShowcase.Buttons, KitShowcase.Widgets, KitShowcase.Lists, KitShowcase.Reward }
        )
        {
            var screen = template.CreateNode();
            // The first ten frames take the one-time work of layout and caches out of the
            // measurement. The counter covers this thread alone.
            RunFrames(10);
            Assert.DoesNotContain(UiProbe.VisibleLabels(), label => label.Overflows);

            var before = GC.GetAllocatedBytesForCurrentThread();
            RunFrames(30);
            Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
            screen.Destroy();
        }
    }

    [Fact]
    public void Only_the_dialog_can_be_tapped_and_its_button_sinks_without_moving_anything_else()
    {
        KitShowcase.Reward.CreateNode();
        var tappables = UiProbe.Tappables();
        Assert.Equal(["Later", "Claim", ""], tappables.Select(tappable => tappable.Text));

        var claim = tappables[1].Node.Require<Button>();
        var (place, caption) = (claim.Rect.ScreenArea, claim.Label.Rect.ScreenArea);
        Finger.Press(tappables[1].Point);
        // The button's own area stays put while pressed, and just the caption sinks. Y grows
        // upwards, so sinking lowers it.
        Assert.Equal(place, claim.Rect.ScreenArea);
        Assert.True(claim.Label.Rect.ScreenArea.Y < caption.Y - 3);

        Finger.Release();
        RunSeconds(0.5f);
        Assert.Equal(caption, claim.Label.Rect.ScreenArea);
    }

    [Fact]
    public void Rows_from_a_template_take_the_width_of_the_list_and_their_own_height()
    {
        var row = new Template("Row", node => node.Add(Kit.Card(Kit.Space(68))));
        Kit.Canvas(Node.Create("Screen")).Node.Add(Kit.Pages(Kit.List().As(out var list), Kit.Stack()).Size(420, 300));

        // ToList forces all ten rows to be created, since Select is lazy. A frame then gives them
        // their sizes, which ScrollTo needs.
        var last = Enumerable.Range(0, 10).Select(_ => row.CreateNode(list.Content)).ToList()[^1];
        RunFrames();
        list.ScrollTo(last);

        // The list leaves 10 on either side, 420 - 20 = 400, and the same 10 below the last row.
        Assert.Equal(new Vector2(400, 100), last.Children[0].Rect.Size);
        Assert.Equal(list.Rect.ScreenArea.Bottom + 10, last.Rect.ScreenArea.Bottom, 0.1f);
    }
}
