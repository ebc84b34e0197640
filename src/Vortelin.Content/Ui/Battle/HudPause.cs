/*
 * Builds the pause button and the pause screen with its two pages, the pause page and the
 * settings. Button and Screen each finish their nodes and controller first and connect the clicks
 * last, because the handlers are methods of that controller. Settings passes its close button out,
 * so that Screen can wire it to the same manager as the other buttons.
 */
using static Vortelin.Content.HudLayout;
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The pause button, and the two pages of the pause screen.</summary>
internal static class HudPause
{
    public static ButtonPauseController Button()
    {
        var button = Tappable(Socket(DialSize), Icon(UiIcon.Pause, 42).On(Anchor.Center)).Named("Pause");
        // The top lies at -96 - 80 - 12 = -188, which is 12 units under the boss gauge that fills
        // the second row down to -176.
        var pause = Stack(button)
            .Size(DialSize)
            .At(Anchor.TopRight, -Margin, SecondRow - DialSize - 12)
            .Grouped(out var group)
            .Attach(new ButtonPauseController { myCanvasGroup = group, myButton = button });
        button.Clicked += pause.OnButtonPauseClicked;
        return pause;
    }

    public static PanelPauseManager Screen()
    {
        // Kit.Button is written in full for the two lower buttons, since plain Button would find
        // this class's own method.
        var page = Dialog(
            Heading("Hud/Paused"),
            close: null,
            Stack(
                    Glow(360, Palette.Sky),
                    Picture("Ui/Battle/nap").Size(300, 200).On(Anchor.Center).Throbbing(1.04f, 2.6f)
                )
                .Height(200),
            BigButton("Hud/Resume").Wide().As(out var resume),
            Row(
                Kit.Button(Tone.Info, "Hud/Settings", UiIcon.Gear).Wide().Grow().As(out var settings),
                Kit.Button(Tone.Danger, "UI/Quit", UiIcon.Home).Wide().Grow().As(out var quit)
            ),
            Note("Hud/QuitNote")
        );
        // The dimmer lies behind both pages, and the settings come after the pause page, so they
        // cover it where they overlap.
        var screen = Stack(Dimmer(), page.Popping(), Settings(out var close).As(out var settingsPage))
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
        SettingOptions.AddTo(Dialog(Heading("Hud/Settings"), CloseButton().As(out close)).Gap(14).Popping());
}
