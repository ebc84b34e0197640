/*
 * Checks toggles, sliders and text fields through simulated taps, drags and keys. The controls'
 * events write into the heard list, so the tests see which changes are reported, how often and in
 * what order. Input that is sent directly, not through Finger, takes effect only in the frames run
 * afterwards.
 */
namespace Vortelin.Tests;

public sealed class ControlTests : UiTest
{
    private readonly List<string> heard = [];

    [Fact]
    public void Toggles_of_a_group_report_real_changes_off_before_on()
    {
        var row = Add(Root, new LineLayout(Axis.Horizontal));
        var group = row.Node.Attach(new ToggleGroup());
        var (a, b) = (Choice("a"), Choice("b"));

        // Neither the silent change, the tap on a toggle that is already on, nor setting the same
        // value again may be reported.
        a.SetSilently(true);
        Finger.Tap(a);
        Finger.Tap(b);
        b.IsOn = true;
        Assert.Equal(["a False", "b True"], heard);

        Finger.Press(UiProbe.PointToTap(a.Node) ?? default);
        // Letting go ends the press without a click, so b stays on although a was pressed.
        Input.SendLetGo();
        RunFrames();
        Assert.True(b.IsOn && !Input.IsPointerDown);

        group.SwitchAllOff();
        Assert.Equal(-1, group.SelectedIndex);

        Toggle Choice(string name)
        {
            var toggle = Add(row, new Toggle { Group = group }, 100, 100);
            toggle.Changed += isOn => heard.Add($"{name} {isOn}");
            return toggle;
        }
    }

    [Fact]
    public void A_slider_follows_the_pointer_in_whole_steps()
    {
        // With a track of 400 and a maximum of 4, a step is 100 wide. The drag starts just right
        // of the middle, at 2.1, and ends beyond the track, where the value stays at 4.
        var track = Box(Root, 400, 40);
        var slider = track.Node.Attach(
            new Slider
            {
                Fill = Add(track, new Image()),
                Handle = Box(track, 20, 20),
                Max = 4,
                WholeNumbers = true,
            }
        );
        slider.Changed += value => heard.Add($"{value}");

        Finger.Drag(Middle + new Vector2(10, 0), new Vector2(300, 0));
        slider.Value = 1;

        Assert.Equal(["2", "3", "4", "1"], heard);
        // Value 1 is a quarter of the range: 100 from the left end, or -100 from the middle.
        Assert.Equal((0.25f, -100), (slider.Fill.FillAmount, slider.Handle.Node.LocalPosition.X));
    }

    [Fact]
    public void A_field_edits_at_the_caret_within_its_limit_while_it_has_the_keyboard()
    {
        var field = Field();
        field.CharacterLimit = 6;
        field.Submitted += heard.Add;
        Clipboard.Text = "x\n\u540d\u0416yz!";

        // The field has no focus yet, so this text must be lost.
        Input.SendText("unheard");
        RunFrames();
        Finger.Tap(field);
        Input.SendText("abcd");
        // Left and Backspace turn "abcd" into "abd" with the caret before d. The limit leaves room
        // for three letters, so the paste drops the line break and the letter after it, and also
        // what follows y.
        foreach (var key in new[] { Key.Left, Key.Backspace, Key.Paste, Key.Enter })
            Input.SendKey(key);
        RunFrames(4);

        Assert.Equal(["abx\u0416yd"], heard);
        Assert.False(field.IsFocused);
    }

    [Fact]
    public void A_whole_document_shows_its_end_and_a_press_elsewhere_ends_the_edit()
    {
        var field = Field();
        field.EditEnded += heard.Add;
        var typed = new string('w', 100_000) + "end";

        Finger.Tap(field);
        Input.SendText(typed);
        RunFrames();
        // The label holds only as much of the end as fits, while the event below still hands over
        // the whole text.
        Assert.EndsWith("wend", field.Label.Text);
        Assert.False(field.Label.Overflows);

        Finger.Tap(new Vector2(5, 5));
        Assert.Equal([typed], heard);
    }

    private TextInput Field()
    {
        var box = Box(Root, 300, 60);
        var label = Add(
            box,
            new Label
            {
                Style = new TextStyle { Wraps = false, IsRich = false },
            }
        );
        return box.Node.Attach(new TextInput { Label = label, Hint = Add(box, new Label()) });
    }
}
