/*
 * Starts the built game as a child process and judges it from outside, by its exit code, its error
 * stream and the files in its data folder. The tests with a window run on a virtual display, learn
 * from files how far the game has come, and end it with TERM. A message on the screen has to be
 * closed before the exit code is awaited. Locals are disposed in reverse order, so the game is
 * killed before its display goes, and the folder is deleted last.
 */
namespace Vortelin.Tests;

public sealed class ProgramTests : IDisposable
{
    /// <summary>
    /// The assembly that holds DesktopWindow, in the form that the dotnet command runs.
    /// </summary>
    private static readonly string Game = typeof(DesktopWindow).Assembly.Location;

    private readonly string folder = Directory.CreateTempSubdirectory("vortelin-test-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("--help", 0)]
    [InlineData("--version", 0)]
    [InlineData("--data-dir", 2)]
    [InlineData("--fly", 2)]
    public void Options_are_answered_without_a_window(string option, int exitCode)
    {
        using var game = new ChildProcess([], "dotnet", Game, option);
        Assert.Equal(exitCode, game.WaitForExit());
        // An answer goes to standard output and a refusal, which names the option, to the error
        // stream. "--data-dir" is refused here because no folder follows it.
        Assert.Contains(exitCode == 0 ? "Vortelin" : option, exitCode == 0 ? game.ReadLine() : game.Errors);
    }

    [LinuxFact]
    public void Without_a_display_it_says_so_in_one_sentence()
    {
        // Null takes a variable out of the child's environment. Without WAYLAND_DISPLAY a Wayland
        // client still tries the default socket in XDG_RUNTIME_DIR, hence a folder that has none.
        using var game = new ChildProcess(
            new()
            {
                ["DISPLAY"] = null,
                ["WAYLAND_DISPLAY"] = null,
                ["XDG_RUNTIME_DIR"] = folder,
            },
            "dotnet",
            Game,
            "--data-dir",
            folder
        );
        Assert.Equal(1, game.WaitForExit());
        // No full stop or line break may come before the closing one, so a second sentence or a
        // stack trace fails the test.
        Assert.Matches(@"^Vortelin needs a display[^.\n]*\.\n$", game.Errors);
    }

    [LinuxFact]
    public void Without_open_gl_it_says_so_in_one_sentence()
    {
        // An X server without GLX offers the game no OpenGL at all.
        using var display = new VirtualDisplay("-extension", "GLX");
        using var game = display.Start("dotnet", Game, "--data-dir", folder);
        AssertSaysThatThereIsNoDriver(display, game);
    }

    [LinuxFact]
    public void With_an_open_gl_that_fails_it_says_the_same()
    {
        using var display = new VirtualDisplay();
        using var game = display.Start("env", "LIBGL_ALWAYS_INDIRECT=1", "dotnet", Game, "--data-dir", folder);
        AssertSaysThatThereIsNoDriver(display, game);
    }

    [LinuxFact]
    public void The_game_opens_fitted_to_the_display_and_remembers_its_size()
    {
        var file = Path.Combine(folder, "window.json");
        // Damage must not throw: Load still returns a placement, which Fit turns into 360x640 for
        // an area of 1000x696.
        File.WriteAllText(file, "{ damaged");
        Assert.Equal(new WindowPlacement(360, 640), WindowPlacement.Fit(WindowPlacement.Load(file), 1000, 696));
        const string Saved = """{ "Width": 900, "Height": 1200, "IsMaximised": true }""";
        File.WriteAllText(file, Saved);

        using var display = new VirtualDisplay();
        using var game = display.Start("dotnet", Game, "--data-dir", folder);
        display.WaitForWindow();
        WaitUntil(HasBooted);
        // The new size differs from the saved one, which lets the end of the test tell which of
        // them was written.
        display.Do("windowsize --sync %1 500 600 sleep 1");
        using (var second = display.Start("dotnet", Game, "--data-dir", folder))
        {
            display.CloseMessage(second);
            Assert.Equal(1, second.WaitForExit());
            Assert.Matches(@"^Vortelin is already running[^\n]*\n$", second.Errors);
        }
        // Neither the resizing nor the refused second copy has changed the file. The new size gets
        // there when the first copy closes.
        Assert.Equal(Saved, File.ReadAllText(file));

        game.Signal("TERM");
        Assert.Equal((0, ""), (game.WaitForExit(), game.Errors));
        // The size set above, no longer maximised. It is smaller than 1000x696, so Fit leaves it
        // as it is.
        var placement = new WindowPlacement(500, 600);
        Assert.Equal(placement, WindowPlacement.Load(file));
        Assert.Equal(placement, WindowPlacement.Fit(placement, 1000, 696));
    }

    [LinuxFact]
    public void A_game_that_cant_save_as_it_closes_says_so_and_fails()
    {
        using var display = new VirtualDisplay();
        // The first run leaves a complete save behind, which the second one can load.
        using (var first = display.Start("dotnet", Game, "--data-dir", folder))
        {
            WaitUntil(HasBooted);
            first.Signal("TERM");
            Assert.Equal(0, first.WaitForExit());
        }

        // Unlike permissions, a folder in the way also stops an administrator.
        Directory.CreateDirectory(Path.Combine(folder, "PlayerInfo1.tmp"));
        // Deleted so that its return shows that the second run has loaded the save. The signal
        // must not come earlier.
        var loaded = Path.Combine(folder, "PlayerInfo1.last-good.dat");
        File.Delete(loaded);
        // Deleted for the same reason: its return shows that the window is closing.
        var placement = Path.Combine(folder, "window.json");
        File.Delete(placement);
        using var game = display.Start("dotnet", Game, "--data-dir", folder);
        WaitUntil(() => File.Exists(loaded));
        game.Signal("TERM");
        // Written as the window goes, which must not stay behind the message.
        WaitUntil(() => File.Exists(placement));
        display.CloseMessage(game);

        Assert.Equal(1, game.WaitForExit());
        Assert.Contains("could not save your latest progress", game.Errors);
    }

    [LinuxFact]
    public void The_game_is_heard_and_fills_the_screen_at_f11()
    {
        var recording = Path.Combine(folder, "heard.raw");
        var file = Path.Combine(folder, "window.json");
        var placement = new WindowPlacement(900, 1200);
        placement.Save(file);
        using var display = new VirtualDisplay();
        using var game = display.StartRecorded(recording, "dotnet", Game, "--data-dir", folder);
        display.WaitForWindow();
        // Silence is recorded as zero bytes, so any other byte means that the game was heard.
        WaitUntil(() => HasBooted() && File.ReadAllBytes(recording).AsSpan().ContainsAnyExcept((byte)0));

        display.Do("windowfocus --sync %1 key F11 sleep 1");
        game.Signal("TERM");

        Assert.Equal(0, game.WaitForExit());
        // The width is below the saved 900 because the window was fitted to the display before its
        // size was stored.
        Assert.True(WindowPlacement.Load(file) is { IsFullScreen: true, Width: < 900 });
        // On a smaller display the size shrinks in the shape 9:16 (460 * 9 / 16 = 258.75, so 259)
        // and full screen stays on.
        Assert.Equal(new WindowPlacement(259, 460, true), WindowPlacement.Fit(WindowPlacement.Load(file), 800, 500));
    }

    private static void AssertSaysThatThereIsNoDriver(VirtualDisplay display, ChildProcess game)
    {
        display.CloseMessage(game);
        Assert.Equal(1, game.WaitForExit());
        Assert.Equal(Display.NoDriver, game.Errors.Trim());
    }

    /// <summary>The save is written once the services are up.</summary>
    private bool HasBooted() => File.Exists(Path.Combine(folder, "PlayerInfo1.dat"));

    /// <summary>
    /// Looks at once and then every half second, so 240 failed looks make 120 seconds.
    /// </summary>
    private static void WaitUntil(Func<bool> condition)
    {
        for (var half = 0; !condition(); half++)
        {
            Assert.True(half < 240, "It took more than two minutes.");
            Thread.Sleep(500);
        }
    }
}
