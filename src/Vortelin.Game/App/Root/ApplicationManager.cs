namespace Vortelin.Game;

/// <summary>The application root: starts the saved data, and saves when the player leaves.</summary>
public sealed partial class ApplicationManager : Singleton<ApplicationManager>
{
    public const int LowFrameRate = 30;
    public const int HighFrameRate = 60;
    private static readonly TimeSpan SessionGap = TimeSpan.FromMinutes(30);
    private static readonly Vector2 OffScreen = new(4096);

    /// <summary>Cleared while a purchase, an ad or a login is in front of the game, so that its pause does not save.</summary>
    public static bool enableSave = true;
    public static bool IsShowingGameOver;
    public static bool IsShowingLoadingScreen;

    /// <summary>Raised once for each server midnight that passes while the game runs.</summary>
    public static Action? onNewDayArrived;

    public required Canvas _canvasFx;
    public required TouchEffect _fxTouch;
    public required CharacterData DefaultCharacterData;
    public required EnemyData DefaultEnemyData;
    public required DataAudioList audoListSO;
    public required ITemplate<PromptForResourceController> promptForResourcePrefab;

    /// <summary>Whether the saved data is ready. The login screen waits for it.</summary>
    public bool isInited;

    static ApplicationManager() =>
        GameLoop.ResetOnShutdown(() =>
        {
            enableSave = true;
            IsShowingGameOver = false;
            IsShowingLoadingScreen = false;
            onNewDayArrived = null;
        });

    public static ApplicationManager instance => Instance;

    public static bool IsLowEndDevice() =>
        Services.Device.Hardware
            is { GraphicsMemory: < 1000 }
                or { ShaderLevel: < 30 }
                or { MaxTextureSize: < 2048 }
                or { ProcessorCount: < 5 }
                or { SystemMemory: < 3000 };

    /// <summary>Sets the frame rate and texture detail from the device's class and the player's choice.</summary>
    public static void ApplyDisplayQuality()
    {
        var isWeak = IsLowEndDevice();
        var prefersLowRate = DataManager.isInited && !DataManager.Instance.isHighFPS;
        GameLoop.TargetFrameRate = isWeak || prefersLowRate ? LowFrameRate : HighFrameRate;
        SpriteAtlas.HalvesDetail = isWeak;
    }

    /// <summary>Forgets who is signed in and everything that was loaded for them.</summary>
    public static void ClearLoginInfo()
    {
        if (FacebookAPI.IsLoggedIn)
            FacebookAPI.LogOut();
        Preferences.SetInt(PreferenceKeys.LoggedIn, 0);
        Preferences.SetInt(PreferenceKeys.LoginType, (int)LoginType.Guest);
        WebserviceHelper.Instance.accessToken = "";
        WebserviceHelper.Instance.tf = "";
        GuestManager.accessToken = "guest";
        DataManager.Instance.leaderboardDataV2 = new LeaderboardDataV2();
        DataManager.Instance.vudidoduData.ResetMyVudidOdu();
    }

    public bool IsInGameplayScene() => SceneNames.IsBattle(Scenes.CurrentName);

    /// <summary>Nothing in the game uses it at present.</summary>
    [Option(DeveloperCategory)]
    public void DeleteAllSavedData()
    {
        ClearLoginInfo();
        DataManager.ResetToDefault();
    }

    public void BackToSceneLogin()
    {
        SceneLoader.Instance.LoadLevel(SceneNames.Login);
        PromptForResourceController.CloseAll();
        Dialogue_Manager.instance.Node.SetActive(false);
        ScreenOverlayCanvasManager.Instance.SetAll(false);
    }

    public void CustomQuit() => Services.Device.Leave();

    public IEnumerator callNextFrame(Action? action)
    {
        yield return null;
        action?.Invoke();
    }

    protected override void OnRegistered()
    {
        _canvasFx.Node.Position = Vector2.Zero;
        _fxTouch.Node.Rect.AnchoredPosition = OffScreen;
        GameInputManager.Setup();
        DateTimeHelper.Instance.OnChangeToNewDay += DateTimeChangeToNewDay;
        Scenes.Loaded += ApplyDisplayQuality;
        StartRoutine(callNextFrame(Init));
    }

    protected override void OnDestroy()
    {
        Scenes.Loaded -= ApplyDisplayQuality;
        DateTimeHelper.Current?.OnChangeToNewDay -= DateTimeChangeToNewDay;
    }

    protected override void OnPause(bool isPaused)
    {
        if (isPaused && SavesOnPause())
        {
            ScheduleNotifications();
            DataManager.Save();
        }
        if (isPaused || !isInited || !enableSave)
            return;
        CancelAllNotification();
        ActivateSocialNetwork();
    }

    private bool SavesOnPause() =>
        isInited && enableSave && !IsInGameplayScene() && !StepByStepTutorialController.isPlaying;

    internal void EnableSaveAfter(float seconds) =>
        StartRoutine(Scheduler.Delay(Wait.RealSeconds(seconds), () => enableSave = true));
}
