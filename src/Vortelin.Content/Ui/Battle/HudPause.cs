using static Vortelin.Content.HudLayout;

namespace Vortelin.Content;

/// <summary>The pause button, and the two pages of the pause screen.</summary>
internal static class HudPause
{
    public static ButtonPauseController Button()
    {
        var button = Kit.Tappable(Socket(DialSize), Kit.Icon(UiIcon.Pause, 42).On(Anchor.Center)).Named("Pause");
        var pause = Kit.Stack(button)
            .Size(DialSize)
            .At(Anchor.TopRight, -Margin, SecondRow - DialSize - 12)
            .Grouped(out var group)
            .Attach(new ButtonPauseController { myCanvasGroup = group, myButton = button });
        button.Clicked += pause.OnButtonPauseClicked;
        return pause;
    }

    public static PanelPauseManager Screen()
    {
        var page = Kit.Dialog(
            Kit.Heading("Hud/Paused"),
            close: null,
            Kit.Stack(
                    Kit.Glow(360, Palette.Sky),
                    Kit.Picture("Ui/Battle/nap").Size(300, 200).On(Anchor.Center).Throbbing(1.04f, 2.6f)
                )
                .Height(200),
            Kit.BigButton("Hud/Resume").Wide().As(out var resume),
            Kit.Row(
                Kit.Button(Tone.Info, "Hud/Settings", UiIcon.Gear).Wide().Grow().As(out var settings),
                Kit.Button(Tone.Danger, "UI/Quit", UiIcon.Home).Wide().Grow().As(out var quit)
            ),
            Kit.Note("Hud/QuitNote")
        );
        var screen = Kit.Stack(Kit.Dimmer(), page.Popping(), Settings(out var close).As(out var settingsPage))
            .Fill()
            .Named("PauseScreen")
            .Hidden()
            .Attach(new PanelPauseManager { panelPause = page, panelSetting = settingsPage });
        resume.Clicked += screen.OnButtonResumeClicked;
        settings.Clicked += screen.OnButtonSettingClicked;
        quit.Clicked += screen.OnButtonQuitClicked;
        close.Clicked += screen.OnButtonCloseSetting;
        return screen;
    }

    private static PanelSettingInGameController Settings(out Button close)
    {
        var places = Kit.Tabs(
            PlaceTab(Anchor.BottomLeft),
            PlaceTab(Anchor.Left),
            PlaceTab(Anchor.BottomRight),
            PlaceTab(Anchor.Right)
        );
        var page = Kit.Dialog(
                Kit.Heading("Hud/Settings"),
                Kit.CloseButton().As(out close),
                Setting(UiIcon.Music, "Hud/Music", Volume().As(out var music), Kit.Switch().As(out var musicSwitch)),
                Setting(UiIcon.Sound, "Hud/Sound", Volume().As(out var sound), Kit.Switch().As(out var soundSwitch)),
                Setting(
                    "Ui/Battle/hand",
                    "Hud/Sensitivity",
                    LabelSlider(5, 20, perUnit: 0.1f, "×{0:0.0}").As(out var steering)
                ),
                Setting("Icons/Items/ConsumableSpecialSkill", "Hud/SkillButtonPlace", places)
            )
            .Gap(14)
            .Popping()
            .Attach(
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
        places.Selected += page.RefreshPosOfButtonSkill;
        return page;
    }

    private static Node Setting(string icon, string key, Node control, params Node[] besideTitle) =>
        Kit.Inset(Kit.Row([Kit.Icon(icon, 48), Kit.Text(key).Align(Anchor.Left).Grow(), .. besideTitle]), control)
            .Gap(8);

    private static UILabelSlider Volume() => LabelSlider(0, 10, perUnit: 1, "{0:0}");

    private static UILabelSlider LabelSlider(int min, int max, float perUnit, string pattern)
    {
        var row = Widgets.LabelSlider(steps: max);
        (row.slider.Min, row.valuePerUnit, row.pattern) = (min, perUnit, pattern);
        return row;
    }

    /// <summary>A little screen with a dot where the button would be.</summary>
    private static Toggle PlaceTab(Vector2 anchor)
    {
        var screen = Kit.Patch(Palette.Night)
            .Size(58, 84)
            .On(Anchor.Center)
            .With(Kit.Dot(isLit: true).At(anchor, anchor.X == 0 ? 4 : -4, 4));
        var tab = Kit.Toggle(Kit.Surface("Ui/Kit/infoFace"), Kit.Surface("Ui/Kit/panel"), screen);
        return tab.Height(112)
            .Grow()
            .Named($"Place{(anchor.Y == 0 ? "Bottom" : "Middle")}{(anchor.X == 0 ? "Left" : "Right")}");
    }
}
