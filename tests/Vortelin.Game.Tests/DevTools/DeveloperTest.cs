/*
 * Boots the game with the developer tools on and gives derived tests a way to open a developer
 * scene and get its controller.
 */
namespace Vortelin.Game.Tests;

/// <summary>The base of tests that need the game as <c>--dev</c> starts it.</summary>
public abstract class DeveloperTest : MenuTest
{
    protected DeveloperTest()
    {
        // The base constructor has already booted a game without this flag, so only another start
        // applies it.
        IsDeveloper = true;
        StartGame();
    }

    protected static DebugOptions Options => DebugOptions.Current;

    protected static void WaitForScene()
    {
        RunSeconds(0.1f);
        RunUntil(() => !SceneLoader.isLoading);
        RunSeconds(0.2f);
    }

    protected static T Open<T>(Action<DevScenes> open)
        where T : class
    {
        open(new DevScenes());
        WaitForScene();
        return Assert.IsAssignableFrom<T>(Scenes.Find<T>());
    }
}
