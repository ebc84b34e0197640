namespace Vortelin.Game;

/// <summary>Switches that live for the run, above all the mode of the current battle.</summary>
public static class GameSetting
{
    public enum GamePlayMode
    {
        Endless = 0,
        Tutorial = 1,
        InterChange = 2,
        ElementalLand = 3,
        SurvivalDodging = 4,
        StoryMode = 5,
        TowerOfTrials = 6,
        TourDeSky = 7,
        BossRaid = 8,
        PetRescue = 9,
    }

    public enum GameMode
    {
        normal = 0,
        test = 1,
    }

    public static GamePlayMode gamePlayMode;
    public static bool backButtonDisabled;

    /// <summary>While set, battles drop no event tokens.</summary>
    public static bool IsDemoShip;

    static GameSetting() =>
        GameLoop.ResetOnShutdown(() =>
        {
            gamePlayMode = GamePlayMode.Endless;
            backButtonDisabled = false;
            IsDemoShip = false;
            OnChangePositionButtonSkill = null;
        });

    public static event Action? OnChangePositionButtonSkill;

    public static GameMode gameMode => GameLoop.Host.IsDeveloper ? GameMode.test : GameMode.normal;

    public static bool isTestMode => gameMode == GameMode.test;

    /// <summary>True in the frame in which the back key goes down, unless it is disabled.</summary>
    public static bool MobileBackButton => !backButtonDisabled && Input.WasPressed(Key.Back);

    public static void FireOnChangePositionButtonSkill() => OnChangePositionButtonSkill?.Invoke();
}
