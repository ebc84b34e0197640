/*
 * Exercises pointer input, preferences, atomic file writes, random integers and damping. The
 * preference tests stop or restart GameLoop and then look at the files in DataFolder, so they
 * count on that folder holding nothing else.
 */
namespace Vortelin.Engine.Tests;

public sealed class RuntimeTests : EngineTest
{
    [Fact]
    public void A_click_within_one_frame_is_seen_as_a_press_and_then_a_release()
    {
        Input.SendPress(Vector2.One);
        Input.SendRelease(Vector2.One);

        // Both events were sent before this frame, yet the release must wait for the next one, or
        // the press would go unseen.
        RunFrames();
        Assert.True(Input.WasPointerPressed && Input.IsPointerDown);
        RunFrames();
        Assert.True(Input.WasPointerReleased && !Input.IsPointerDown);
    }

    [Fact]
    public void Preferences_survive_quitting_and_a_broken_file_gives_the_defaults()
    {
        var host = GameLoop.Host;
        Preferences.SetInt("count", 3);
        GameLoop.Quit();
        GameLoop.Start(host);
        Assert.Equal(3, Preferences.GetInt("count"));

        // Single also checks that quitting left exactly one file behind.
        File.WriteAllText(Directory.GetFiles(DataFolder).Single(), "{ broken");
        GameLoop.Start(host);
        Assert.Equal(7, Preferences.GetInt("count", 7));
    }

    [Fact]
    public void In_a_window_preferences_follow_another_file_without_holding_up_the_frame()
    {
        GameLoop.Start(new HostSettings { DataFolder = DataFolder, HasWindow = true });
        var save = new TaskCompletionSource();
        Preferences.SetInt("count", 3);
        // The flush has to wait for a task that is still open, so frames that run on and an empty
        // folder show that nothing blocked.
        MainThread.Post(() => Preferences.Flush(after: save.Task));
        RunFrames();
        Assert.Empty(Directory.GetFiles(DataFolder));

        save.SetResult();
        GameLoop.Quit();
        Assert.Single(Directory.GetFiles(DataFolder));
    }

    [Fact]
    public void A_write_for_which_the_disk_has_no_room_leaves_no_half_file()
    {
        // Only Linux has a file that is always full.
        if (!OperatingSystem.IsLinux())
            return;
        // Opening the link works but writing through it fails, and the listing below would show
        // the link too if it were left behind.
        var temporary = File.CreateSymbolicLink(Path.Combine(DataFolder, "save.tmp"), "/dev/full").FullName;

        Assert.Throws<IOException>(() =>
            AtomicFile.Write(Path.Combine(DataFolder, "save.dat"), new byte[9], temporary)
        );
        Assert.Empty(Directory.GetFiles(DataFolder));
    }

    /// <summary>
    /// The first bound is included and the second is not, in either direction: 5 and 2 give 3, 4,
    /// 5.
    /// </summary>
    [Theory]
    [InlineData(2, 5, new[] { 2, 3, 4 })]
    [InlineData(5, 2, new[] { 3, 4, 5 })]
    [InlineData(4, 4, new[] { 4 })]
    public void Random_integers_never_reach_their_second_bound(int first, int second, int[] expected) =>
        Assert.Equal(expected, Enumerable.Range(0, 200).Select(_ => Rng.Range(first, second)).Distinct().Order());

    [Fact]
    public void Smooth_damping_arrives_without_overshooting()
    {
        float value = 0;
        // This speed would carry the value far past 1 if it were not checked.
        float velocity = 40;
        for (var frame = 0; frame < 120; frame++)
        {
            value = Maths.SmoothDamp(value, 1, ref velocity, smoothTime: 0.2f, delta: FrameTime);
            Assert.InRange(value, 0, 1);
        }
        Assert.Equal(1, value, tolerance: 1e-3);
    }
}
