/*
 * Passes progression and design events to the game analytics service. The three progress methods
 * differ only in the status they hand to LogProgress, which sends world and stage as the names of
 * their enum members. Design events go straight to the service, with underscores turned into
 * colons, so "a_b" arrives as "a:b".
 */
namespace Vortelin.Game;

/// <summary>The game's progression and design events.</summary>
public static class CentralizeAnalytics
{
    /// <summary>
    /// The member's name is what gets reported, not its number, so renaming one changes the
    /// reported id.
    /// </summary>
    public enum GAWorlds
    {
        LOGIN = 0,
        MAIN_MENU = 1,
        TUTORIAL = 2,
        GAMEPLAY = 3,
    }

    public enum GAStages
    {
        STORY = 0,
        OTHER = 1,
        TUTORIAL_BATTLE = 2,
        TREASURE_HUNT = 3,
    }

    public static void LogProgressStart(GAWorlds world, GAStages stage, string progress, int value = 0) =>
        LogProgress(ProgressionStatus.Start, world, stage, progress, value);

    public static void LogProgressEnd(GAWorlds world, GAStages stage, string progress, int value = 0) =>
        LogProgress(ProgressionStatus.Complete, world, stage, progress, value);

    public static void LogProgressFail(GAWorlds world, GAStages stage, string progress, int value = 0) =>
        LogProgress(ProgressionStatus.Fail, world, stage, progress, value);

    /// <summary>The service groups design events by the colons in their ids.</summary>
    public static void LogDesignEvent(string eventName, Dictionary<string, object>? eventParams, float eventValue) =>
        Services.GameAnalytics.LogDesign(eventName.Replace('_', ':'), eventValue, eventParams);

    /// <summary>
    /// The value is 0 unless the caller gives one.
    /// </summary>
    private static void LogProgress(
        ProgressionStatus status,
        GAWorlds world,
        GAStages stage,
        string progress,
        int value
    ) => Services.GameAnalytics.LogProgression(status, world.ToString(), stage.ToString(), progress, value);
}
