/*
 * Exercises the conversation box, a wave step that shows a conversation, and the focus mask that
 * steers the player to a control. A test starts a talk through Dialogue_Manager with entries built
 * by Lines, lets game time pass, taps or presses a key, and then reads the box or the returned
 * routine. Box is looked up through the shared manager instance on each use. Time has to run
 * between taps, so that the next line is on screen before its text is read.
 */
namespace Vortelin.Tests;

public sealed class DialogueTests : GameTest
{
    private static Dialogue_Controller Box => Dialogue_Manager.instance.panelDialogueTopLeft;

    [Theory]
    [InlineData(-3, -1, "0123")]
    [InlineData(2, 1, "2")]
    [InlineData(9, -1, "3")]
    public void The_lines_of_the_range_are_played_one_press_each(int from, int to, string expected)
    {
        var talk = Dialogue_Manager.StartShowDialogueList(
            Lines("UI/Ok", "UI/Yes", "UI/No", "UI/Quit"),
            false,
            from,
            to
        );
        var seen = "";
        while (talk.IsRunning)
        {
            RunSeconds(0.4f);
            // A text that is not in the list adds "-1", so a wrong line shows up in the final
            // comparison instead of being skipped.
            seen += Array.IndexOf(["OK", "Yes", "No", "Quit"], Box.textMessage.Text);
            // The talk has to stop running within the last tap, or the loop would go round again
            // and add a digit too many.
            Finger.Tap(Screen.Size / 2);
        }

        Assert.Equal(expected, seen);
    }

    [Fact]
    public void A_second_conversation_waits_for_the_end_of_the_first()
    {
        var first = Dialogue_Manager.StartShowDialogueList(Lines("UI/Ok"));
        var second = Dialogue_Manager.StartShowDialogueList(Lines("UI/Quit"));
        foreach (var text in new[] { "OK", "Quit" })
        {
            RunSeconds(0.4f);
            Assert.Equal(text, Box.textMessage.Text);
            Finger.Tap(Screen.Size / 2);
        }
        // The second talk needs this time to finish after its tap, before both routines are
        // checked.
        RunSeconds(0.4f);

        Assert.False(first.IsRunning || second.IsRunning);
    }

    [Fact]
    public void A_waves_step_shows_the_conversation_it_was_given_last_and_ends_with_it()
    {
        var step = Node.Create("Step").Attach(new DialogDisplayerController { dialogue = Lines("UI/Ok") });
        IWaveController? ended = null;
        step.OnFinished = member => ended = member;
        // The step already holds the "OK" line from its creation; the list handed to Install has
        // to replace it, which is why "Quit" is expected below.
        step.Install(1, 1, 0, Lines("UI/Quit"));
        step.Run();
        RunSeconds(0.4f);
        Assert.Equal(("Quit", null), (Box.textMessage.Text, ended));

        Finger.Tap(Screen.Size / 2);
        RunSeconds(0.4f);
        Assert.Equal((step, false), (ended, step.Node.IsActive));
    }

    [Fact]
    public void A_line_whose_letters_join_fades_in_whole()
    {
        // The cast gives write access to the text table. The table is shared by the whole game, so
        // the old direction is put back in the finally block even when an assertion throws.
        var texts = (Dictionary<string, string>)Loc.DefaultTexts;
        var direction = texts["Language/Direction"];
        texts["Language/Direction"] = "right-to-left";
        try
        {
            Dialogue_Manager.StartShowDialogueList(Lines("UI/Quit"));
            // A tenth of a second is early enough to catch the fade half done: the letters are
            // already counted as visible while the alpha is still between 0 and 1.
            RunSeconds(0.1f);
            Assert.Equal(Box.textMessage.LetterCount, Box.textMessage.VisibleLetters);
            Assert.InRange(Box.textMessage.Alpha, 0.01f, 0.99f);

            RunSeconds(2);
            Assert.Equal((1f, 1f), (Box.textMessage.Alpha, Box.imageAvatar.Alpha));
        }
        finally
        {
            texts["Language/Direction"] = direction;
        }
    }

    [Fact]
    public void A_speaker_who_has_finished_is_dimmed_and_lit_again()
    {
        Dialogue_Manager.StartShowDialogueList(Lines("UI/Ok"));
        Box.StartFade(setFade: true);
        RunSeconds(1);
        Assert.True(Box.imageCover.Alpha > 0);
        Box.StartFade(setFade: false);
        RunSeconds(1);
        Assert.Equal(0, Box.imageCover.Alpha);
    }

    [Fact]
    public void The_players_name_replaces_the_placeholder_in_a_tagged_text_with_punctuation()
    {
        (Player.name, Box.keyUserName) = ("Ann", "She");

        // No time passes before the check, because PlainText has to hold the complete sentence,
        // without its tags, as soon as the talk has started.
        Dialogue_Manager.StartShowDialogueList(Lines("TutorialBattle/Welcome"));

        Assert.Equal(
            "I am Master Veza, and this is Gnashira. Press and drag to steer. Ann breathes fire all by herself!",
            Box.textMessage.PlainText
        );
    }

    [Theory]
    [InlineData(Key.Back)]
    [InlineData(Key.Right)]
    public void Any_key_ends_a_line_and_leaves_the_screen_behind_it_open(Key key)
    {
        var isClosed = false;
        // Stands for a screen below the conversation. If the key press got through to it, isClosed
        // would turn true.
        PressBackKeyController.instance.RegisterCallback("Screen", () => isClosed = true);
        var talk = Dialogue_Manager.StartShowDialogueList(Lines("UI/Ok"));
        RunSeconds(0.4f);

        Input.SendKey(key);
        RunSeconds(0.4f);

        Assert.Equal((false, false), (talk.IsRunning, isClosed));
    }

    [Fact]
    public void Time_stands_still_until_the_reward_has_been_seen_though_it_is_credited_at_once()
    {
        // Half speed instead of 1 shows that the earlier scale is restored, not simply reset to
        // normal.
        Time.Scale = 0.5f;
        var (list, gold) = (Lines("UI/Ok"), Player.gold);
        // The entry of kind none must not disturb the payment: only the 30 gold counts, and it is
        // expected once, before and after the reward is closed.
        list.rewards = [new(ItemInfo.ItemID.none, 1), new(ItemInfo.ItemID.gold, 30)];
        var isHeard = false;
        Dialogue_Manager.StartShowDialogueList(list, stopTime: true, onHeard: () => isHeard = true);
        RunSeconds(0.3f);
        Finger.Tap(Screen.Size / 2);
        RunSeconds(1.2f);
        Assert.Equal((0f, gold + 30, true), (Time.Scale, Player.gold, isHeard));

        PressBack();

        Assert.Equal((0.5f, gold + 30, false), (Time.Scale, Player.gold, Dialogue_Manager.instance.IsPlaying));
    }

    /// <summary>
    /// A press is counted for a tap on the window or, when clicks are forced, for a tap elsewhere.
    /// In all three cases the button itself hears nothing and the focus ends.
    /// </summary>
    [Theory]
    [InlineData(true, false, 1)]
    [InlineData(false, true, 1)]
    [InlineData(false, false, 0)]
    public void The_focus_mask_takes_the_tap_in_place_of_the_control(bool isOnWindow, bool forcesClick, int expected)
    {
        var (presses, clicks) = (0, 0);
        var button = Kit.Button(Tone.Main).At(Anchor.BottomLeft).OnClick(() => clicks++);
        Kit.Canvas(Node.Create("Screen")).With(button);
        var mask = TutorialOverlays.FocusMask.Create();
        mask.onFocusOnRectClicked = () => presses++;
        var focus = Scheduler.Run(mask.ShowFocusOnRectTransform(button, _forceClick: forcesClick));
        // The button moves after the mask was shown, so the tap on its new place only counts if
        // the window has followed it.
        button.At(Anchor.TopRight);
        RunFrames(2);

        Finger.Tap(isOnWindow ? button.Rect.ScreenArea.Center : Screen.Size / 2);
        RunFrames();

        Assert.Equal((expected, 0, false), (presses, clicks, focus.IsRunning));
    }

    [Fact]
    public void An_animated_focus_ignores_taps_until_it_has_appeared_and_can_outlast_them()
    {
        var presses = 0;
        var button = Kit.Button(Tone.Main).At(Anchor.Center);
        Kit.Canvas(Node.Create("Screen")).With(button);
        var mask = TutorialOverlays.FocusMask.Create();
        mask.onFocusOnRectClicked = () => presses++;
        // The first tap comes after 0.2 seconds, during the fade, and must be lost. The second
        // comes at full alpha and counts, but hideOnClick: false keeps the mask active.
        Scheduler.Run(mask.ShowFocusOnRectTransform(button, animated: true, hideOnClick: false));
        RunSeconds(0.2f);
        Finger.Tap(Screen.Size / 2);
        RunSeconds(0.5f);
        Assert.Equal((0, 1), (presses, mask.canvasGroup.Alpha));

        Finger.Tap(Screen.Size / 2);
        RunFrames();
        Assert.Equal((1, true), (presses, mask.Node.IsActive));
    }

    /// <summary>
    /// Speaker and message are text keys, not finished texts: "UI/Ok" appears in the box as "OK".
    /// </summary>
    private static DataDialogueList Lines(params string[] keys) =>
        new() { listDialogue = [.. keys.Select(key => new Dialogue { name = "UI/Notice", message = key })] };
}
