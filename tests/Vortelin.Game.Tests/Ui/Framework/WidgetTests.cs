/*
 * Checks the text, layout and timing of single widgets and helpers. The censor is called as a
 * plain object, while widgets that need a layout or a place to fly from go through OnScreen, which
 * centres them on a new canvas; frames or seconds are then run where the result needs them.
 */
namespace Vortelin.Tests;

public sealed class WidgetTests : GameTest
{
    /// <summary>
    /// Matching ignores case but needs whole words and exact spacing, so Toadstool and a double
    /// space in "bad  egg" pass. A banned web ending masks the whole word around it: My.COM/x
    /// becomes eight asterisks.
    /// </summary>
    [Theory]
    [InlineData("Nice Toad", "Nice ****")]
    [InlineData("a BAD Egg here", "a ******* here")]
    [InlineData("Toadstool bad  egg", "Toadstool bad  egg")]
    [InlineData("see My.COM/x now", "see ******** now")]
    [InlineData("Ann2169", "Ann2169")]
    [InlineData(" 2169  toad ", " 2169  **** ")]
    public void The_censor_masks_whole_words_and_leaves_everything_else_as_typed(string text, string expected)
    {
        var censor = new WordCensor(
            new WordFilterInfo { listWordBaned = ["bad egg", "toad"], listWebBaned = [".com"] }
        );
        (bool, string)? answer = null;

        // The answer starts as null, so the test also fails if the callback does not come before
        // the call returns.
        censor.CensorText(text, (isClean, masked) => answer = (isClean, masked));

        Assert.Equal((text == expected, expected), answer);
    }

    /// <summary>
    /// With days left the seconds are dropped, and the short form leaves out the hours only when
    /// they are zero: 5:3:9, but 59:8. The half seconds give the clock room to move on between Load
    /// and the reading without changing the shown second. One second left already counts as
    /// expired.
    /// </summary>
    [Theory]
    [InlineData("2.05:07:30", false, "2d:5h:7m")]
    [InlineData("05:03:09.5", false, "5h:3m:9s")]
    [InlineData("05:03:09.5", true, "5:3:9")]
    [InlineData("00:59:08.5", true, "59:8")]
    [InlineData("00:00:01", false, "00:00:00")]
    public void A_countdowns_format_follows_the_time_left(string left, bool isShort, string expected)
    {
        var (view, hasExpired) = (OnScreen(Widgets.Countdown()), false);
        view.NumberOnly = view.notShowHour = isShort;

        view.Load(DateTimeHelper.Instance.GetTimeNow() + TimeSpan.Parse(left), () => hasExpired = true);
        view.Play();

        Assert.Equal((expected, expected == "00:00:00"), (view.txtTimer.Text, hasExpired));
    }

    [Fact]
    public void A_group_of_hidden_children_is_as_large_as_its_padding()
    {
        var child = Kit.Stack().Size(100, 40).On(Anchor.Center);
        // Padding counts on both sides: 100 + 2 * 5 = 110 and 40 + 2 * 5 = 50. With the child
        // hidden, 10 by 10 remains.
        var group = OnScreen(Kit.Stack(child).Attach(new GroupAsElement { padding = 5 }));
        RunFrames();
        Assert.Equal(new Vector2(110, 50), group.Rect.Size);

        child.SetActive(false);
        RunFrames();
        Assert.Equal(new Vector2(10, 10), group.Rect.Size);
    }

    [Fact]
    public void Flying_icons_are_capped_and_all_return_to_their_pool()
    {
        ResourceFlyController.Instance.Play(ItemInfo.ItemID.gold, OnScreen(Kit.Icon()), amount: 25);
        Assert.Equal(10, Pool.Named("ResourceFly").SpawnedCount);

        RunSeconds(3);
        Assert.Equal(0, Pool.Named("ResourceFly").SpawnedCount);
    }

    [Fact]
    public void Icons_fly_from_where_they_are_told_to()
    {
        var corner = new Vector2(50, 60);
        ResourceFlyController.Instance.Play(ItemInfo.ItemID.gold, OnScreen(Kit.Icon()), amount: 3, corner);

        Assert.All(
            Scenes.FindAll<ResourceFlyItem>(),
            icon => Assert.Equal(corner, icon.Node.Rect.ScreenArea.Center, (a, b) => Vector2.Distance(a, b) < 1)
        );
    }

    [Fact]
    public void A_tap_on_the_ad_notice_starts_the_ad_once()
    {
        var (notice, ads, hiddenKey) = (InfoPopups.AdNotice.Create(), new List<Action>(), "");
        notice.InitData(
            new GuiAdsNotifyData
            {
                UIKey = "Ad",
                OnShowAdsAction = ads.Add,
                onHideComplete = key => hiddenKey = key,
            }
        );
        notice.Show();
        RunSeconds(0.4f);

        Finger.Tap("Continue");
        RunSeconds(notice.showDuration);
        // The full showDuration has passed since the tap, so Single also proves that the notice
        // running out hands over no second action. The trailing call invokes the action that was
        // handed over, after which the notice hides.
        Assert.Single(ads)();
        RunSeconds(0.4f);

        Assert.Equal(("Ad", false), (hiddenKey, notice.Node.ActiveSelf));
    }

    private static T OnScreen<T>(T widget)
        where T : Component
    {
        Kit.Canvas(Node.Create("Screen")).With(widget.At(Anchor.Center));
        return widget;
    }
}
