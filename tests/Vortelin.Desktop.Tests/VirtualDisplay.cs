namespace Vortelin.Tests;

/// <summary>A test that needs Xvfb and xdotool, which only Linux has.</summary>
public sealed class LinuxFactAttribute : FactAttribute
{
    public LinuxFactAttribute() => Skip = OperatingSystem.IsLinux() ? null : "Needs Xvfb and xdotool.";
}

/// <summary>An X server of the test's own, without a window manager or a sound device.</summary>
internal sealed class VirtualDisplay : IDisposable
{
    private const string FindWindow = $"search --sync --onlyvisible --name ^{DesktopWindow.Title}$";
    private const int Searches = 20;

    private readonly ChildProcess server;
    private readonly Dictionary<string, string?> environment;

    public VirtualDisplay(params string[] options)
    {
        server = new ChildProcess(
            [],
            "Xvfb",
            ["-displayfd", "1", "-screen", "0", "1000x696x24", "-nolisten", "tcp", "-noreset", .. options]
        );
        environment = new()
        {
            ["DISPLAY"] = $":{server.ReadLine()}",
            ["SDL_VIDEO_DRIVER"] = "x11",
            ["SDL_AUDIO_DRIVER"] = "none",
            // A display without OpenGL may still have Vulkan.
            ["SDL_RENDER_DRIVER"] = "opengl",
        };
    }

    public ChildProcess Start(string program, params string[] arguments) => new(environment, program, arguments);

    /// <summary>Starts a game whose sound goes to a file instead of a device.</summary>
    public ChildProcess StartRecorded(string soundFile, string program, params string[] arguments) =>
        new(
            new(environment) { ["SDL_AUDIO_DRIVER"] = "disk", ["SDL_AUDIO_DISK_OUTPUT_FILE"] = soundFile },
            program,
            arguments
        );

    /// <summary>
    /// Waits until a starting game shows its window. On the way there it makes and destroys others, and a search that
    /// meets one of those as it goes fails.
    /// </summary>
    public void WaitForWindow()
    {
        for (var attempt = 0; attempt < Searches; attempt++)
        {
            using var search = Start("xdotool", FindWindow.Split(' '));
            if (search.WaitForExit() == 0)
                return;
        }
        Assert.Fail("The game's window was not found.");
    }

    /// <summary>Runs xdotool commands, in which the game's window is %1.</summary>
    public void Do(string commands)
    {
        using var xdotool = Start("xdotool", $"{FindWindow} {commands}".Split(' '));
        Assert.True(xdotool.WaitForExit() == 0, xdotool.Errors);
    }

    /// <summary>Waits until a program refuses to go on, and closes the message window in which it says so.</summary>
    public void CloseMessage(ChildProcess game)
    {
        // How high its button lies depends on the system's fonts.
        const string Clicks = "mousemove 500 246 click 1 mousemove 500 271 click 1 mousemove 500 296 click 1 sleep 0.2";
        while (!game.HasExited)
        {
            using var xdotool = Start("xdotool", Clicks.Split(' '));
            xdotool.WaitForExit();
        }
    }

    public void Dispose()
    {
        // Ended gently, it takes its socket with it.
        server.Signal("TERM");
        server.WaitForExit();
        server.Dispose();
    }
}
