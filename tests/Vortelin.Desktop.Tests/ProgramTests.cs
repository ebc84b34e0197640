namespace Vortelin.Tests;

public sealed class ProgramTests : IDisposable
{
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
        Assert.Contains(exitCode == 0 ? "Vortelin" : option, exitCode == 0 ? game.ReadLine() : game.Errors);
    }

    [LinuxFact]
    public void Without_a_display_it_says_so_in_one_sentence()
    {
        using var game = new ChildProcess(
            new() { ["DISPLAY"] = null, ["WAYLAND_DISPLAY"] = null },
            "dotnet",
            Game,
            "--data-dir",
            folder
        );
        Assert.Equal(1, game.WaitForExit());
        Assert.Matches(@"^Vortelin needs a display[^.\n]*\.\n$", game.Errors);
    }

    [LinuxFact]
    public void Without_open_gl_it_says_so_in_one_sentence()
    {
        using var display = new VirtualDisplay("-extension", "GLX");
        using var game = display.Start("dotnet", Game, "--data-dir", folder);
        display.CloseMessage(game);
        Assert.Equal(1, game.WaitForExit());
        Assert.Equal(Display.NoDriver, game.Errors.Trim());
    }

    [LinuxFact]
    public void The_game_opens_fitted_to_the_display_and_remembers_its_size()
    {
        var file = Path.Combine(folder, "window.json");
        File.WriteAllText(file, "{ damaged");
        Assert.Equal(new WindowPlacement(360, 640), WindowPlacement.Load(file, 1000, 696));

        using var display = new VirtualDisplay();
        using var game = display.Start("dotnet", Game, "--data-dir", folder);
        display.WaitForWindow();
        display.Do("windowsize --sync %1 500 600 sleep 1");
        using (var second = display.Start("dotnet", Game, "--data-dir", folder))
        {
            display.CloseMessage(second);
            Assert.Equal(1, second.WaitForExit());
            Assert.Matches(@"^Vortelin is already running[^\n]*\n$", second.Errors);
        }
        Assert.Equal("{ damaged", File.ReadAllText(file));

        game.Signal("TERM");
        Assert.Equal((0, ""), (game.WaitForExit(), game.Errors));
        Assert.Equal(new WindowPlacement(500, 600), WindowPlacement.Load(file, 1000, 696));
        Assert.Equal(new WindowPlacement(259, 460), WindowPlacement.Load(file, 800, 500));
    }
}
