namespace Vortelin.Game;

/// <summary>Sends a run that began in another scene to the title screen, once.</summary>
public sealed class AutoLoadSceneLogin : Component
{
    private static bool isFirstLoad = true;

    static AutoLoadSceneLogin() => GameLoop.ResetOnShutdown(() => isFirstLoad = true);

    protected override void OnCreate()
    {
        if (isFirstLoad)
            Scenes.Load(SceneNames.Login);
        isFirstLoad = false;
    }
}
