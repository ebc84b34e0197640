/*
 * Drives a real game process, the probe, through xdotool on an X server that each test starts for
 * itself, and checks what the probe reports, in order. StartProbe hands over a game only when it
 * has said it is ready, its window is visible and it has the focus. From then on a test alternates
 * between Do, which sends input, and Expect, which names the reports that input must cause. After
 * a "key" report the next letter arrives as text, and some letters make the probe sleep, hang,
 * fail or end.
 */
namespace Vortelin.Tests;

public class WindowTests
{
    [LinuxFact]
    public void Every_click_and_key_arrives_however_quick_and_whatever_the_windows_shape()
    {
        using var display = new VirtualDisplay();
        using var game = StartProbe(display);

        // No delay between thirty clicks, so presses and releases come faster than frames are
        // likely to, and still none may be merged or lost.
        display.Do("mousemove --window %1 185 315 click --repeat 30 --delay 0 1");
        for (var click = 0; click < 30; click++)
            game.Expect("press <0, 0>", "click", "release");

        display.Do("click 4");
        game.Expect("wheel 1");
        // Four keys give two reports: alt and Print cause none, and q is only "key" here. Sent
        // again below, it is text.
        display.Do("key --window 0 Escape alt Print q");
        game.Expect("back", "key");
        display.Do("key --window 0 q ctrl+v");
        game.Expect("text q", "paste copied");
        using (var russian = display.Start("setxkbmap", "ru"))
            Assert.Equal(0, russian.WaitForExit());
        // 55 is a keycode, so it names the same physical key under any layout: with ctrl it must
        // still paste, though alone it now types a Cyrillic letter.
        display.Do("key --window 0 ctrl+55 key --window 0 55");
        game.Expect("paste copied", "text м");

        // There is no window manager that could make the window fill the screen.
        display.Do("key --window 0 F11 sleep 1 mousemove --window %1 185 315 click --window 0 1");
        game.Expect("press <0, 0>", "click", "release");

        // The window's middle is now at 450, 256. The pointer is 100 pixels left of it and 150
        // below, and at 50 pixels to a unit that makes -2 and -3.
        display.Do("windowmove %1 0 0 windowsize --sync %1 900 512 mousemove --window %1 350 406 click --window 0 1");
        game.Expect("press <-2, -3>", "release");
    }

    [LinuxFact]
    public void The_window_shows_what_a_screenshot_shows()
    {
        using var display = new VirtualDisplay();
        using var game = StartProbe(display);

        display.Do("key --window 0 Return");
        game.Expect("same picture");
        display.Do("windowmove %1 0 0 windowsize --sync %1 700 512 key --window 0 Return");
        game.Expect("same picture");
    }

    [LinuxFact]
    public void Losing_the_focus_pauses_and_a_signal_pauses_and_then_quits()
    {
        using var display = new VirtualDisplay();
        // Several signals in a row must still lead to one pause, one quit and exit code 0.
        foreach (var signal in new[] { "TERM", "HUP", "TERM HUP", "HUP HUP HUP" })
        {
            using var game = StartProbe(display);
            // A second search replaces the windows found by the first, so %1 is the root window
            // here, and focusing that takes the focus from the game. In the next call %1 is the
            // game again.
            display.Do("search --maxdepth 0 --name .* windowfocus %1");
            game.Expect("pause");
            display.Do("windowfocus %1");
            game.Expect("resume");

            game.Signal(signal);
            game.Expect("pause", "quit");
            Assert.Equal(0, game.WaitForExit());
        }
    }

    [LinuxFact]
    public void A_display_that_goes_without_a_signal_quits_the_game_too()
    {
        // Declared outside the block because the game has to outlive its display, which is
        // disposed of first.
        ChildProcess game;
        using (var display = new VirtualDisplay())
            game = StartProbe(display);
        using (game)
        {
            game.Expect("pause", "quit");
            Assert.Equal(0, game.WaitForExit());
        }
    }

    [LinuxFact]
    public void A_computer_that_has_slept_finds_the_game_paused()
    {
        using var display = new VirtualDisplay();
        using var game = StartProbe(display);
        display.Do("key --window 0 space");
        game.Expect("key");
        display.Do("key --window 0 z");
        game.Expect("text z", "pause", "resume");
    }

    [LinuxFact]
    public void The_first_click_or_drag_counts_after_the_button_was_let_go_over_another_window()
    {
        using var display = new VirtualDisplay();
        using var game = StartProbe(display);
        display.Do("windowmove %1 0 0");
        foreach (
            var (gesture, heard) in new[] { ("click 1", "click"), ("mousedown 1 sleep 1 mousemove 9 9 mouseup 1", "") }
        )
        {
            display.Do("mousemove --window %1 185 315 mousedown 1");
            game.Expect("press <0, 0>");
            display.Do("search --maxdepth 0 --name .* windowfocus %1 mousemove 900 600 sleep 1 mouseup 1 sleep 1");
            game.Expect("pause");

            // Arriving one pixel short and then moving by one makes sure that the pointer moves
            // once the window has the focus, and ends on 185, 315, which is <0, 0>.
            display.Do($"windowfocus --sync %1 mousemove --window %1 184 315 mousemove_relative 1 0 sleep 1 {gesture}");
            // The release of the old press has to come before the new press. The drag lets go far
            // from where it began, so it has no "click".
            game.Expect(["resume", "release", "press <0, 0>", .. heard == "" ? [] : new[] { heard }, "release"]);
        }
    }

    [LinuxFact]
    public void Letting_go_after_a_look_at_another_window_is_no_click()
    {
        using var display = new VirtualDisplay();
        using var game = StartProbe(display);
        for (var looks = 0; looks < 3; looks++)
        {
            display.Do("mousemove --window %1 185 315 mousedown 1");
            game.Expect("press <0, 0>");
            display.Do("search --maxdepth 0 --name .* windowfocus %1");
            game.Expect("pause");

            // Unlike in the test above, the button is still down when the focus returns, and its
            // release follows a movement by only 20 milliseconds.
            display.Do("windowfocus --sync %1 sleep 0.2 mousemove_relative 1 0 sleep 0.02 mouseup 1 sleep 0.2");
            game.Expect("resume", "release");
        }
    }

    [LinuxFact]
    public void A_signal_ends_a_game_that_hangs_and_one_that_fails_quits_first()
    {
        using var display = new VirtualDisplay();
        using (var hung = StartProbe(display))
        {
            display.Do("key --window 0 space");
            hung.Expect("key");
            display.Do("key --window 0 h");
            hung.Expect("text h");
            hung.Signal("TERM");
            Assert.NotEqual(0, hung.WaitForExit());
        }

        using var failing = StartProbe(display);
        display.Do("key --window 0 space");
        failing.Expect("key");
        display.Do("key --window 0 x");
        // The failure shows in the exit code, but the game still gets its pause and quit before
        // that.
        failing.Expect("text x", "pause", "quit");
        Assert.NotEqual(0, failing.WaitForExit());
    }

    [LinuxFact]
    public void A_game_whose_process_is_about_to_be_ended_quits_first_and_only_once()
    {
        using var display = new VirtualDisplay();
        using var game = StartProbe(display);
        display.Do("key --window 0 space");
        game.Expect("key");
        display.Do("key --window 0 e");
        game.Expect("text e", "pause", "quit", "may end");
        Assert.Equal((0, ""), (game.WaitForExit(), game.Errors));
    }

    private static ChildProcess StartProbe(VirtualDisplay display)
    {
        // Whoever runs the tests in the background may have had SIGHUP ignored, and a child inherits that.
        var game = display.Start("env", "--default-signal=HUP", "dotnet", typeof(ProbeGame).Assembly.Location);
        game.Expect("ready");
        display.WaitForWindow();
        // Without a window manager nothing else gives the window the focus, and keys sent with
        // "--window 0" go to whichever window has it.
        display.Do("windowfocus --sync %1");
        return game;
    }
}
