namespace Vortelin.Game;

/// <summary>A scene's root component, for which the loading overlay stays up until it is ready.</summary>
public interface ISceneRoot
{
    bool canShowScene { get; }
}

/// <summary>Makes every scene change after the boot, behind the loading overlay. A request during a change is dropped.</summary>
public sealed class SceneLoader : Singleton<SceneLoader>
{
    private const float OverlayHoldAfterBattle = 0.1f;

    /// <summary>For how many seconds at most a scene that is ready waits for its pictures.</summary>
    private const float LongestWaitForPictures = 1;

    static SceneLoader() => GameLoop.ResetOnShutdown(() => isLoading = false);

    public static bool isLoading { get; private set; }

    /// <summary>The scene that was last asked for.</summary>
    public string? RequestedScene { get; private set; }

    /// <returns>The change's routine, or null when the request was dropped.</returns>
    public Routine? LoadLevel(string sceneName) => StartChange(sceneName, isAfterBattle: false);

    /// <summary>The change at the end of a battle. Outside one it does nothing.</summary>
    public void LoadLevelAndSubmitScore(string sceneName)
    {
        if (SceneNames.IsBattle(Scenes.CurrentName))
            StartChange(sceneName, isAfterBattle: true);
    }

    private Routine? StartChange(string sceneName, bool isAfterBattle)
    {
        if (isLoading)
            return null;
        RequestedScene = sceneName;
        if (Scenes.Exists(sceneName))
            return StartRoutine(ChangeScene(sceneName, isAfterBattle));
        Log.Error($"There is no scene \"{sceneName}\".");
        return null;
    }

    private static IEnumerator ChangeScene(string sceneName, bool isAfterBattle)
    {
        isLoading = true;
        LoadingCanvas.Instance.Show();
        yield return null;

        LeaveScene();
        yield return Scenes.Load(sceneName);
        yield return null;
        if (Scenes.Root.GetInChildren<ISceneRoot>() is { } root)
            yield return Wait.Until(() => root.canShowScene);
        if (sceneName == SceneNames.MainMenu && !isAfterBattle)
        {
            yield return null;
            MainMenuScreenController.Current?.RefreshAvatar();
        }

        ProcessMemory.TidyUp();
        SpriteAtlas.PrepareForScene();
        // A frame that takes long, as the first ones do on a busy computer, counts for little: it made no pictures.
        for (var waited = 0f; SpriteAtlas.IsBehind && waited < LongestWaitForPictures; waited += Time.RealDelta)
            yield return null;
        AudioManager.instance.isStopPlayingNewSound = false;
        isLoading = false;
        AudioManager.ResumeMusic();
        yield return isAfterBattle ? Wait.Seconds(OverlayHoldAfterBattle) : null;
        // Whatever waited for this change may have started the next.
        if (!isLoading)
            LoadingCanvas.Instance.Hide();
    }

    private static void LeaveScene()
    {
        PressBackKeyController.instance.ClearAllCallback();
        StepByStepTutorialController.isPlaying = false;
        TimeScaleManager.ResetTimeScaleSystem();
        PopupManager.Instance.UnActiveAllPopups();
        // Not all scenes have music of their own.
        AudioManager.StopMusic(removeClip: true);
        AudioManager.instance.isStopPlayingNewSound = true;
    }
}
