namespace Vortelin.Playtest;

// Finding the way through whatever the game puts up.
internal sealed partial class Career
{
    /// <summary>The seconds that a player takes between two taps.</summary>
    private const float Glance = 0.5f;
    private const float LongestWayThrough = 90;

    private static MainMenuScreenController? Hub =>
        Scenes.CurrentName == SceneNames.MainMenu && !SceneLoader.isLoading ? MainMenuScreenController.Current : null;

    private static bool IsPopupOpen => PopupManager.Instance.popupsActive.Any(popup => popup is not ToastController);

    private static bool IsInterrupted =>
        IsPopupOpen
        || Dialogue_Manager.instance.IsPlaying
        || StepByStepTutorialController.isPlaying
        || ScreenOverlayCanvasManager.Current?.IsVisible() == true;

    private static bool IsAtHome =>
        Hub is { IsFree: true, TopKey: "" } hub
        && hub.tabBarPanelController.InMainTab()
        && new Target("@Row/Play").PointToTap() is not null;

    private static bool IsOn(string screen) => Hub?.TopKey == screen;

    private void GoHome() => PressOnUntil(() => IsAtHome, "the home screen");

    /// <summary>Closes the rewards and whatever else an action has brought up over a screen.</summary>
    private void ReturnTo(string screen) => PressOnUntil(() => IsOn(screen) || IsAtHome, screen);

    /// <summary>Collects, reads on, follows tutorials and turns offers down, until a goal has held for a moment.</summary>
    private void PressOnUntil(Func<bool> goal, string what)
    {
        var deadline = Time.RealNow + LongestWayThrough;
        for (var calmGlances = 0; calmGlances < 2; )
        {
            session.Wait(Glance);
            calmGlances = !IsInterrupted && goal() ? calmGlances + 1 : 0;
            if (calmGlances > 0 || SceneLoader.isLoading)
                continue;
            if (Scenes.CurrentName == SceneNames.GamePlay)
            {
                Fight();
                deadline = Time.RealNow + LongestWayThrough;
            }
            else if (Time.RealNow > deadline)
                throw session.Failure($"There is no way back to {what}.");
            else
                PressOn();
        }
    }

    private void PressOn()
    {
        if (Dialogue_Manager.instance.IsPlaying)
            session.Tap("anywhere");
        else if (session.TryTap("@Focus", "Next", Target.PartOf<PopupRewardSelectSoul>(picker => picker.buttonBuy)))
            return;
        else if (IsPopupOpen || !PressBackKeyController.instance.IsOnHomeScreen())
            session.Press(Key.Back);
        else if (!session.TryTap("Collect", "Continue", "OK", "@Close", "@HomeTab"))
            session.Tap("anywhere");
    }

    /// <summary>Taps one target after the other, letting each take effect.</summary>
    private void Tap(params ReadOnlySpan<Target> targets)
    {
        foreach (var target in targets)
        {
            session.Tap(target);
            session.Wait(Glance);
        }
    }

    private void TapInList(Target target, ScrollView list)
    {
        if (!session.ScrollTo(target, list))
            throw session.Failure($"The list does not hold {target}.");
        Tap(target);
    }
}
