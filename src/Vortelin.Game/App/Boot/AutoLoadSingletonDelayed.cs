namespace Vortelin.Game;

/// <summary>Creates an object once the next scene is up, so that its start doesn't hold up that of the game.</summary>
public sealed class AutoLoadSingletonDelayed : Singleton<AutoLoadSingletonDelayed>
{
    private const float Delay = 0.1f;

    public required ITemplate prefab;

    public bool isLoaded { get; private set; }

    protected override void OnRegistered() => Scenes.Loaded += OnSceneLoaded;

    protected override void OnDestroy() => Scenes.Loaded -= OnSceneLoaded;

    private void OnSceneLoaded()
    {
        Scenes.Loaded -= OnSceneLoaded;
        StartRoutine(CreateWhenIdle());
    }

    private IEnumerator CreateWhenIdle()
    {
        isLoaded = true;
        yield return Wait.While(() => SceneLoader.isLoading);
        yield return Wait.Seconds(Delay);
        prefab.CreateNode();
    }
}
