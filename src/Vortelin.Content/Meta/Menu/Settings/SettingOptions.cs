/*
 * Adds the music, sound, steering and button-place settings to a column that the caller supplies,
 * then attaches one controller to that same column and returns it. The controls are made first,
 * since the controller takes them as its fields, and the events are joined last. Each switch acts
 * on its own slider directly, while the place tabs report to the controller.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The options that both the settings screen and the pause screen offer.</summary>
internal static class SettingOptions
{
    public static PanelSettingInGameController AddTo(Node column)
    {
        // The toggles reach the controller as an array in this order, so a tab's index stands for
        // its place: 0 is bottom left and 3 is right. Reordering the tabs changes what an index
        // means.
        var places = Tabs(
            PlaceTab(Anchor.BottomLeft),
            PlaceTab(Anchor.Left),
            PlaceTab(Anchor.BottomRight),
            PlaceTab(Anchor.Right)
        );
        column.Add(
            Setting(UiIcon.Music, "Hud/Music", Volume().As(out var music), Switch().As(out var musicSwitch)),
            Setting(UiIcon.Sound, "Hud/Sound", Volume().As(out var sound), Switch().As(out var soundSwitch)),
            Setting(
                "Ui/Battle/hand",
                "Hud/Sensitivity",
                LabelSlider(5, 20, perUnit: 0.1f, "×{0:0.0}").As(out var steering)
            ),
            Setting("Icons/Items/ConsumableSpecialSkill", "Hud/SkillButtonPlace", places)
        );
        var options = column.Attach(
            new PanelSettingInGameController
            {
                sliderMusicVolume = music,
                sliderSfxVolume = sound,
                sliderTouchSensitivity = steering,
                toggleMusic = musicSwitch,
                toggleSound = soundSwitch,
                toggleGroupSkillButtonPosition = [.. places.Toggles],
            }
        );
        musicSwitch.Changed += music.OnClickToggleButton;
        soundSwitch.Changed += sound.OnClickToggleButton;
        places.Selected += options.RefreshPosOfButtonSkill;
        return options;
    }

    /// <summary>
    /// The node is named after the last part of its key, so "Hud/Music" becomes "Music". The title
    /// grows, which pushes the extra controls to the far end of its row; the main control goes
    /// below.
    /// </summary>
    private static Node Setting(string icon, string key, Node control, params Node[] besideTitle) =>
        Inset(Row([Icon(icon, 48), Text(key).Align(Anchor.Left).Grow(), .. besideTitle]), control)
            .Gap(8)
            .Named(Path.GetFileName(key));

    private static UILabelSlider Volume() => LabelSlider(0, 10, perUnit: 1, "{0:0}");

    /// <summary>
    /// The slider moves in whole steps and the label shows the step times perUnit. With 5, 20 and
    /// 0.1 the steering runs from ×0.5 to ×2.0.
    /// </summary>
    private static UILabelSlider LabelSlider(int min, int max, float perUnit, string pattern)
    {
        var row = Widgets.LabelSlider(steps: max);
        (row.slider.Min, row.valuePerUnit, row.pattern) = (min, perUnit, pattern);
        return row;
    }

    /// <summary>A little screen with a dot where the button would be.</summary>
    private static Toggle PlaceTab(Vector2 anchor)
    {
        // The dot is moved 4 units inwards from its side: X is 0 for the left places, giving +4,
        // and the right places get -4.
        var screen = Patch(Palette.Night)
            .Size(58, 84)
            .On(Anchor.Center)
            .With(Dot(isLit: true).At(anchor, anchor.X == 0 ? 4 : -4, 4));
        var tab = Toggle(Surface("Ui/Kit/infoFace"), Surface("Ui/Kit/panel"), screen);
        // Names follow the anchor: BottomLeft gives PlaceBottomLeft, and Right, whose Y is not 0,
        // gives PlaceMiddleRight.
        return tab.Height(112)
            .Grow()
            .Named($"Place{(anchor.Y == 0 ? "Bottom" : "Middle")}{(anchor.X == 0 ? "Left" : "Right")}");
    }
}
