/*
 * Keeps the scene names as constants, which lets IsBattle use them as patterns.
 */
namespace Vortelin.Game;

/// <summary>The names that the scenes are registered and loaded under.</summary>
public static class SceneNames
{
    public const string Boot = "Boot";
    public const string Login = "Login";
    public const string Register = "Register";
    public const string MainMenu = "MainMenu";
    public const string GamePlay = "GamePlay";
    public const string Cutscene = "Cutscene";
    public const string Tutorial = "GamePlay_Tutorial";
    public const string Minigame = "Minigame";
    public const string TestLauncher = "TESTGAMEPLAY";

    /// <summary>
    /// The match is exact and case-sensitive: "GamePlay" and "GamePlay_Tutorial" pass, while
    /// "TESTGAMEPLAY", "Minigame" and null give false.
    /// </summary>
    public static bool IsBattle(string? sceneName) => sceneName is GamePlay or Tutorial;
}
