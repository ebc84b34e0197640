namespace Vortelin.Content;

public static partial class Kit
{
    private const float BarRim = 4;
    private const float KnobSize = 56;

    /// <summary>A bar, with a text over its middle if a label is given. Set its value, or its fill's amount.</summary>
    public static ProgressBar Bar(Tone tone = Tone.Info, Label? text = null, float height = 36)
    {
        var track = Track(tone, out var fill).Height(height).MinSize(120).Named("Bar");
        if (text is not null)
            track.Add(text.Fill(new Edges(Left: 10, Right: 10)));
        return track.Attach(new ProgressBar { Fill = fill });
    }

    public static Slider Slider(Tone tone = Tone.Info)
    {
        var knob = Decoration("knob").Size(KnobSize).On(Anchor.Left);
        var track = Track(tone, out var fill).Height(32).Across(Anchor.Center, margin: 8);
        var rail = Stack(knob).Fill(new Edges(Left: KnobSize / 2, Right: KnobSize / 2));
        return Stack(track, rail)
            .Height(KnobSize + 8)
            .MinSize(200)
            .Named("Slider")
            .Attach(new Slider { Fill = fill, Handle = knob.Rect });
    }

    /// <summary>A sliding switch for a setting.</summary>
    public static Toggle Switch()
    {
        var on = Stack(Decoration("pill"), BarFill(Tone.Confirm), Decoration("knob").Size(KnobSize).At(Anchor.Right));
        var off = Stack(Decoration("pill"), Decoration("knob").Tint(Palette.Muted).Size(KnobSize).At(Anchor.Left));
        return Toggle(on, off).Size(112, KnobSize).Named("Switch");
    }

    /// <summary>A box to tick, with a text after it if a key is given.</summary>
    public static Toggle Checkbox(string? key = null)
    {
        var tick = Icon(UiIcon.Check, 54).On(Anchor.Center, 3, 3);
        var row = Row(gap: 14, Decoration("checkbox").Size(52).With(tick));
        if (key is not null)
            row.Add(Text(key).Sized(26));
        return Shrinking(new Toggle { ShownWhenOn = tick }, [row]).Hug().Named(key ?? "Checkbox");
    }

    /// <summary>A toggle that shows one of two looks, under any further children.</summary>
    public static Toggle Toggle(Node on, Node off, params Node[] children) =>
        Shrinking(new Toggle { ShownWhenOn = on, ShownWhenOff = off }, [off, on, .. children]);

    /// <summary>One choice of <see cref="Tabs(Engine.Toggle[])"/>.</summary>
    public static Toggle Tab(string? key, string? icon = null)
    {
        var caption = Row(Captioned(Text(key).Sized(28), icon)).Padding(14, 0);
        var tab = Toggle(Decoration(ToneArt(Tone.Info, "Face")), Decoration("panel"), caption);
        tab.ClickSound = "switchTab";
        return tab.Height(76).Grow().Named(key ?? "Tab");
    }

    /// <summary>A row of equally wide tabs. The first starts on, without an event.</summary>
    public static ToggleGroup Tabs(params Toggle[] tabs)
    {
        var group = Row(gap: 8, [.. tabs.Select(tab => tab.Node)]).Named("Tabs").Attach(new ToggleGroup());
        foreach (var tab in tabs)
            tab.Group = group;
        tabs.FirstOrDefault()?.SetSilently(true);
        return group;
    }

    public static ToggleGroup Tabs(params string[] keys) => Tabs([.. keys.Select(key => Tab(key))]);

    /// <summary>A box to type in, which shows a hint while it is empty.</summary>
    /// <param name="limit">The most characters; 0 for any number.</param>
    public static TextInput TextField(string? hintKey = null, int limit = 0)
    {
        var margin = new Edges(24, 16, 24, 16);
        var text = Writing(lines: 1).Sized(30).Align(Anchor.Left).Fill(margin);
        var hint = Writing(hintKey).Sized(30).Tint(Palette.Ink.SetAlpha(0.5f)).Align(Anchor.Left).Fill(margin);
        text.Style = text.Style with { IsRich = false, MinSize = 0 };
        var field = Surface("Ui/Kit/paper").With(hint, text).Height(80).MinSize(240).Named("TextField");
        return field.Node.Attach(
            new TextInput
            {
                Label = text,
                Hint = hint,
                CharacterLimit = limit,
            }
        );
    }

    /// <summary>The coloured part of a bar, for a bar that shows a second value.</summary>
    public static Image BarFill(Tone tone) => Capsule(ToneArt(tone, "Bar")).Named("Fill").Fill(BarRim);

    private static Node Track(Tone tone, out Image fill) => Capsule("track").With(BarFill(tone).As(out fill));

    /// <summary>Its border is drawn as large as its height allows, so that its ends are always round.</summary>
    private static Image Capsule(string art)
    {
        var capsule = Decoration(art);
        capsule.ArtScale = 2;
        return capsule;
    }
}
