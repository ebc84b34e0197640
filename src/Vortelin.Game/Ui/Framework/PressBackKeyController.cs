namespace Vortelin.Game;

/// <summary>
/// A stack of named actions, of which the back key runs the newest: that of a popup, while one lies over the screens.
/// Each action removes its own entry.
/// </summary>
public sealed class PressBackKeyController : Singleton<PressBackKeyController>
{
    public const string HomeEntry = "MainMenuScreenController_ShowQuit";

    private const float LockoutSeconds = 0.2f;
    private const float HomeStepSeconds = 0.35f;
    private const float LongestDeafness = 3;

    public bool enableCheckBackKey = true;

    private readonly List<(string Identifier, Action Action, int CanvasOrder)> onKeyBackClicked = [];
    private Routine? wayHome;

    public static PressBackKeyController instance => Instance;

    /// <summary>The player has chosen a place that is reached by way of the home screen, and is on the way there.</summary>
    public bool IsGoingHome { get; private set; }

    /// <summary>What the next press will run; null while a press does nothing.</summary>
    internal Action? NextAction => AcceptsPress ? onKeyBackClicked[^1].Action : null;

    private bool AcceptsPress =>
        enableCheckBackKey
        && onKeyBackClicked.Count > 0
        && LoadingCanvas.Current is not { IsShowing: true }
        && Dialogue_Manager.Current is not { IsSpeaking: true }
        && ScreenOverlayCanvasManager.Current is not { RoutineCount: > 0 }
        && ScreenOverlayCanvasManager.Current?.IsVisible() != true;

    /// <summary>
    /// Puts an action on top of those drawn no higher than it. An identifier that is present keeps its place and its action.
    /// </summary>
    /// <param name="canvasOrder">One of <see cref="CanvasOrder"/> for what covers any screen, whenever that opens.</param>
    public void RegisterCallback(string identifier, Action _onKeyBackClicked, int canvasOrder = 0)
    {
        Trace($"{nameof(RegisterCallback)}(): {identifier}");
        if (HasCallback(identifier))
            return;
        var place = onKeyBackClicked.FindLastIndex(entry => entry.CanvasOrder <= canvasOrder) + 1;
        onKeyBackClicked.Insert(place, (identifier, _onKeyBackClicked, canvasOrder));
    }

    public void RemoveCallback(string identifier)
    {
        Trace($"{nameof(RemoveCallback)}(): {identifier}");
        onKeyBackClicked.RemoveAll(entry => entry.Identifier == identifier);
    }

    public bool HasCallback(string identifier) => onKeyBackClicked.Exists(entry => entry.Identifier == identifier);

    public void RemoveLastInsertedCallback()
    {
        Trace($"{nameof(RemoveLastInsertedCallback)}(): ");
        if (onKeyBackClicked.Count > 0)
            onKeyBackClicked.RemoveAt(onKeyBackClicked.Count - 1);
    }

    public void ClearAllCallback() => onKeyBackClicked.Clear();

    /// <summary>
    /// The identifiers, oldest first, separated by semicolons.
    /// Nothing in the game uses it at present.
    /// </summary>
    public string GetCurrentKeyBackStack() => string.Join(';', onKeyBackClicked.Select(entry => entry.Identifier));

    public bool IsOnHomeScreen()
    {
        if (onKeyBackClicked.Count == 0)
            MainMenuScreenController.Current?.RegisterShowQuit();
        return onKeyBackClicked is [] or [(HomeEntry, _, _)];
    }

    /// <summary>
    /// Goes back, one screen at a time, until only the home screen is left. A player who starts a battle
    /// meanwhile, or whom a tutorial leads elsewhere, stays there. One who chooses another place on the way is led to that.
    /// </summary>
    public void NavigateToHomeScreen(Action? callback = null)
    {
        wayHome?.Stop();
        wayHome = StartRoutine(GoHome(callback));
    }

    protected override void OnStart() => StartRoutine(WatchBackKey());

    private IEnumerator WatchBackKey()
    {
        while (true)
        {
            yield return null;
            if (!GameSetting.MobileBackButton || !AcceptsPress)
                continue;
            RunTopAction();
            yield return Wait.RealSeconds(LockoutSeconds);
        }
    }

    private IEnumerator GoHome(Action? callback)
    {
        var scene = Scenes.CurrentName;
        IsGoingHome = true;
        try
        {
            // A tap on the way could open a screen that the next step takes for one to leave. A panel that won't close gets
            // the pointer back.
            yield return ScreenOverlayCanvasManager.During(GoBack(Time.RealNow + LongestDeafness, ownRoutines: 1));
            yield return GoBack(double.MaxValue, ownRoutines: 0);
            yield return null;
        }
        finally
        {
            IsGoingHome = false;
        }
        if (!HasLeft())
            callback?.Invoke();

        IEnumerator GoBack(double end, int ownRoutines)
        {
            // A panel that the player has just closed may bring back the one that it had opened from.
            while (!HasLeft() && !(IsOnHomeScreen() && !IsAnythingMoving(ownRoutines)) && Time.RealNow < end)
            {
                // A screen that the player is just closing would bring back the one below, which had begun to close as well.
                if (!IsOnHomeScreen() && !HasChoiceToMake() && !IsAnythingMoving(ownRoutines))
                    RunTopAction();
                yield return Wait.RealSeconds(HomeStepSeconds);
            }
        }

        bool IsAnythingMoving(int ownRoutines) => ScreenOverlayCanvasManager.Current?.RoutineCount > ownRoutines;

        // The back key doesn't close it. The way goes on once the player has chosen.
        bool HasChoiceToMake() =>
            PopupManager.Current?.popupsActive.LastOrDefault(popup => popup is not ToastController)
            is PopupRewardSelectSoul;

        bool HasLeft() =>
            SceneLoader.isLoading || Scenes.CurrentName != scene || StepByStepTutorialController.isPlaying;
    }

    private static void Trace(string change) => SLog.Log($"<color=#ff0000>{change}</color>");

    private void RunTopAction()
    {
        try
        {
            onKeyBackClicked[^1].Action();
        }
        catch (Exception exception)
        {
            // Dropping the entry lets the next press reach the screen below.
            Log.Exception(exception, nameof(PressBackKeyController));
            RemoveLastInsertedCallback();
        }
    }
}
