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

    private static PanelSettingInGameController Settings(out Button close) =>
        SettingOptions.AddTo(
            Kit.Dialog(Kit.Heading("Hud/Settings"), Kit.CloseButton().As(out close)).Gap(14).Popping()
        );
}
