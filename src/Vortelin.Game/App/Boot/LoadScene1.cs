namespace Vortelin.Game;

/// <summary>The boot scene: creates the services, then hands over to the login scene, showing its progress.</summary>
public sealed class LoadScene1 : Component
{
    private const int BootFrameRate = 30;
    private const float StartProgress = 0.128f;
    private const float ServicesProgress = 0.5f;
    private const float SceneProgress = 0.75f;

    public required ProgressBar progressSlider;
    public required AutoLoadSingleTonObjects1 loader;

    /// <summary>Maps one task's progress onto its stretch of the bar.</summary>
    public static float Normalize(float taskProgress, float p1, float p2) => p1 + (p2 - p1) * taskProgress;

    protected override void OnCreate()
    {
        SpriteAtlas.HalvesDetail =
            Services.Device.Hardware is { ProcessorMegahertz: < 1600, SystemMemory: < 3072, GraphicsMemory: < 2048 };
        GameLoop.TargetFrameRate = BootFrameRate;
    }

    protected override void OnStart() => StartRoutine(Boot());

    /// <summary>The boot routine goes with its scene, in the frame in which the login scene replaces it.</summary>
    protected override void OnDestroy() => ApplicationManager.IsShowingLoadingScreen = false;

    private IEnumerator Boot()
    {
        ApplicationManager.IsShowingLoadingScreen = true;
        yield return null;

        progressSlider.Value = StartProgress;
        loader.StartLoad(
            (index, count, _) => progressSlider.Value = Normalize((float)index / count, ServicesProgress, SceneProgress)
        );
        yield return Wait.Until(() => loader.isLoadFinished);
        yield return null;

        var load = Scenes.Load(SceneNames.Login, allowActivation: false);
        while (!load.IsDone)
        {
            progressSlider.Value = Normalize(load.Progress, SceneProgress, 1);
            load.AllowActivation = load.Progress >= SceneLoad.ReadyProgress;
            yield return null;
        }
    }
}
