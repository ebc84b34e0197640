namespace Vortelin.Tests;

/// <summary>The base of tests that need the menu. Change the save first, then call <see cref="OpenMenu"/>.</summary>
public abstract class MenuTest : GameTest
{
    protected static MainMenuScreenController Hub => MainMenuScreenController.instance;

    protected static HomePanelController Home => Hub.homePanel;

    /// <summary>Loads the menu with no tutorial, presentation or offer in the way, and waits until it is free.</summary>
    protected static void OpenMenu()
    {
        MenuCheats.SkipIntroductions();
        LoadMenu();
        RunUntil(() => Hub.IsFree);
    }

    /// <summary>Loads the menu as it is, and waits until its queue has started.</summary>
    protected static void LoadMenu()
    {
        SceneLoader.Instance.LoadLevel(SceneNames.MainMenu);
        RunUntil(() => !LoadingCanvas.Instance.IsShowing);
    }

    /// <summary>Opens a screen by its key and lets it come to rest.</summary>
    protected static void Show(string key, IControllerData? data = null)
    {
        Hub.TriggerShowUI(key, data);
        RunSeconds(1);
    }
}
