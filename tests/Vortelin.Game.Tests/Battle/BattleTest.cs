namespace Vortelin.Tests;

/// <summary>The base of tests that need a real battle. An empty scene stands in for the menu that follows it.</summary>
public abstract class BattleTest : GameTest
{
    protected BattleTest() => BattlePlan.SkipMenu();

    protected static GamePlayManager Battle => GamePlayManager.instance;

    protected static CollectionInfo Tally => Battle.collectionInfo;

    /// <summary>The mount that is flying now.</summary>
    protected static IMountController Mount =>
        Battle.Mount ?? throw new InvalidOperationException("No mount is flying.");

    /// <summary>Nothing outside the game can fail in a battle, so even a handled error means something is miswired.</summary>
    protected override bool IsDefect(LogEntry entry) => entry.Level >= LogLevel.Error;

    /// <summary>Opens a battle, by default the first story map, and stops before the first touch.</summary>
    protected static void OpenBattle(BattlePlan? plan = null)
    {
        RunUntil(() => !SceneLoader.isLoading);
        (plan ?? new()).Launch();
        RunUntil(() => BattlePlan.IsReadyForTouch);
    }

    /// <summary>Opens a battle and makes the first touch. The mount then fires, and the waves come a second later.</summary>
    protected static void StartBattle(BattlePlan? plan = null)
    {
        OpenBattle(plan);
        Input.SendPress(Screen.Size / 2);
        Input.SendRelease(Screen.Size / 2);
        RunUntil(() => Battle.IsPlaying && !Input.HasPendingEvents);
    }

    /// <summary>Starts a battle in which no wave comes, so that the field holds only what the test puts there.</summary>
    protected static void StartEmptyBattle(BattlePlan? plan = null)
    {
        StartBattle(plan);
        Battle.StopAllRoutines();
    }

    /// <summary>Lets the bot play until a condition holds.</summary>
    protected static void FightUntil(Func<bool> condition, float timeLimit = 300)
    {
        var bot = new Bot();
        RunUntil(
            () =>
            {
                bot.Act();
                return condition();
            },
            timeLimit
        );
        Bot.LetGo();
    }

    /// <summary>Pauses at the start of every frame and resumes after it, so that only what ignores a pause goes on.</summary>
    protected static void RunPaused(float seconds)
    {
        for (var end = Time.RealNow + seconds; Time.RealNow < end; )
        {
            MainThread.Post(Battle.OpenPauseScreen);
            RunFrames();
            Assert.Equal(GamePlayManager.SubState.pause, Battle.currentSubState);
            Battle.ClosePauseScreen();
        }
    }

    /// <summary>Plays until the battle's scene has been left.</summary>
    protected static void RunUntilMenu() =>
        RunUntil(() => Scenes.CurrentName == SceneNames.MainMenu && !SceneLoader.isLoading);
}
