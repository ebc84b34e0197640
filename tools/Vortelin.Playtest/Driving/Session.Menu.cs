namespace Vortelin.Playtest;

internal sealed partial class Session
{
    /// <summary>Takes a player who has seen every introduction to the home screen, from wherever the game is.</summary>
    /// <param name="maps">The story maps cleared; 15 open the arena and the missions. With 0 the save stays as it is.</param>
    /// <param name="prepare">Changes the save before the menu loads.</param>
    public MainMenuScreenController OpenMenu(int maps = 0, int level = 1, Action<DataManager>? prepare = null)
    {
        // Or a first start would sign in and leave for the tutorial by itself.
        LoginPreferences.RememberSignIn();
        WaitUntil(
            () => Scenes.CurrentName != SceneNames.Boot && DataManager.isInited && !SceneLoader.isLoading,
            "the game to boot"
        );
        Wait(0.1f);
        MenuCheats.SkipIntroductions();
        DataManager.Instance.playerData.name = DataManager.Instance.playerData.name is ""
            ? "Ada"
            : DataManager.Instance.playerData.name;
        DataManager.Instance.mainMenuDefaultScreen = MainMenuDefaultScene.None;
        if (maps > 0)
            MenuCheats.Advance(maps, level);
        prepare?.Invoke(DataManager.Instance);

        SceneLoader.Instance.LoadLevel(SceneNames.MainMenu);
        WaitUntil(
            () => !SceneLoader.isLoading && MainMenuScreenController.Current is { IsFree: true },
            "the menu to be free"
        );
        return MainMenuScreenController.instance;
    }
}
