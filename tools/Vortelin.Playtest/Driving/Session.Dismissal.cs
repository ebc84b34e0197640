namespace Vortelin.Playtest;

// Getting past whatever the menu puts before a player, by the pointer alone.
internal sealed partial class Session
{
    private const float Glance = 0.8f;
    private const float LongestDismissal = 600;
    private const int GlancesBeforeTappingBlindly = 4;
    private const int GlancesAtHome = 8;

    /// <summary>In order of preference. None of them spends anything, unless a tutorial insists.</summary>
    private static readonly Target[] WaysOn =
    [
        "@Focus",
        "=Next",
        "=Collect",
        "=Continue",
        "=Great!",
        "@Close",
        "@Cancel",
        "=Later",
        "=OK",
        "@Done",
        "@Back",
    ];

    /// <summary>Asked before something is dismissed or declined; true if it has taken an offer on the screen instead.</summary>
    public Func<bool>? AcceptOffer { get; set; }

    /// <summary>A person watches the level bar fill up, since a new level may come over whatever they would click.</summary>
    private static bool IsGainingExp => MainMenuScreenController.Current is { levelBar.IsGaining: true };

    private static bool IsMenuAtRest =>
        MainMenuScreenController.Current is { IsFree: true }
        && !SceneLoader.isLoading
        && !IsGainingExp
        && !StepByStepTutorialController.isPlaying
        && !Dialogue_Manager.instance.IsPlaying;

    private static bool IsHomeShown =>
        MainMenuScreenController.instance is { TopKey: "" } hub
        && UiProbe.PointToTap(hub.homePanel.btnStoryMode) is not null;

    /// <summary>
    /// Taps through results, rewards, conversations, offers and guided tutorials, and backs out of screens, until the
    /// menu rests on the home screen or a goal can be tapped. A battle or rescue that a tutorial starts is played.
    /// </summary>
    /// <param name="goal">In place of the home screen.</param>
    /// <param name="fight">Plays a battle in place of the usual bot.</param>
    /// <returns>False if the goal went away with what lay over it, and the menu is back at home.</returns>
    public bool Dismiss(Target? goal = null, Action? fight = null)
    {
        var (calmGlances, idleGlances, glancesAtHome) = (0, 0, 0);
        WaitUntil(HasArrived, $"the way to {goal?.ToString() ?? "the home screen"} to be clear", LongestDismissal);
        return calmGlances == 2;

        bool HasArrived()
        {
            Wait(Glance);
            var isThere = IsMenuAtRest && (goal is null ? IsHomeShown : goal.PointToTap() is not null);
            calmGlances = isThere ? calmGlances + 1 : 0;
            glancesAtHome = !isThere && IsMenuAtRest && IsHomeShown ? glancesAtHome + 1 : 0;
            if (!isThere)
                idleGlances = TakeWayOn(idleGlances >= GlancesBeforeTappingBlindly, fight ?? (() => Fight()))
                    ? 0
                    : idleGlances + 1;
            // The second glance lets a screen that was about to open do so.
            return calmGlances == 2 || glancesAtHome == GlancesAtHome;
        }
    }

    private bool TakeWayOn(bool tapsBlindly, Action fight)
    {
        if (SceneLoader.isLoading || IsGainingExp)
            return true;
        if (GameplayTutorialManager.instance != null)
        {
            PlayTutorial();
            return true;
        }
        if (GamePlayManager.Current != null)
        {
            fight();
            return true;
        }
        return AcceptOffer?.Invoke() == true || TryTap(FindWaysOn(tapsBlindly));
    }

    private static Target[] FindWaysOn(bool tapsBlindly)
    {
        if (Dialogue_Manager.instance.IsPlaying)
            return [Target.Anywhere];
        Target[] ways = Scenes.CurrentName == SceneNames.Minigame ? ["@Jump", "=Give up", .. WaysOn[..^1]] : WaysOn;
        if (IsMenuAtRest)
            ways = [.. ways, "@HomeTab"];
        return tapsBlindly ? [.. ways, Target.Anywhere] : ways;
    }
}
