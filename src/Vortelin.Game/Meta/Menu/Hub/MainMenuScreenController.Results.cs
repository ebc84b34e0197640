/*
 * Builds and shows the result screen for the battle whose submitted score DataManager holds.
 * ShowGamePlayResult asks GetGamePlayResult for a screen, and that picks a template by the first
 * score record that is not null. Filled then creates the screen and installs the record in it. The
 * caller's data reaches the screen only afterwards, through InitData, and Show comes last.
 */
namespace Vortelin.Game;

// The result screen of whichever battle was fought last.
public sealed partial class MainMenuScreenController
{
    /// <summary>False when no battle has left a result.</summary>
    public static bool ShowGamePlayResult(ResultTemplates templates, BaseUIData data)
    {
        // With no score record set nothing is created, saved or shown, and the caller learns it
        // from the false.
        if (GetGamePlayResult(templates) is not { } screen)
            return false;
        // Installing has counted for the missions.
        DataManager.Save();
        screen.InitData(data);
        screen.Show();
        return true;
    }

    /// <summary>
    /// The arms are tried from the top, so with both an endless and a story record set, the endless
    /// screen is chosen.
    /// </summary>
    private static IGameOverUIController? GetGamePlayResult(ResultTemplates templates) =>
        Data switch
        {
            { dataSubmitScoreEndlessMode: { } result } => Filled(templates.Endless, screen => screen.Install(result)),
            { dataSubmitScoreStoryMode: { } result } => Filled(
                templates.Story,
                screen => screen.Install(result, result.response.rewards)
            ),
            { dataSubmitScoreTowerOfTrials: { } result } => Filled(
                templates.Story,
                screen => screen.Install(result, result.response.rewards)
            ),
            { dataSubmitScoreDungeonEvent: { } result } => Filled(templates.Dungeon, screen => screen.Install(result)),
            { dataSubmitScoreBossRaid: { } result } => Filled(templates.Raid, screen => screen.Install(result)),
            _ => null,
        };

    private static IGameOverUIController Filled<T>(ITemplate<T> template, Action<T> install)
        where T : IGameOverUIController
    {
        var screen = template.Create();
        install(screen);
        return screen;
    }

    /// <summary>The result screens of the modes. The tower shares the story's.</summary>
    public sealed record ResultTemplates(
        ITemplate<ControlUIGameOver_StoryMode> Story,
        ITemplate<ControlUIGameOver_EndLessMode> Endless,
        ITemplate<ControlUIGameOver_DungeonEventMode> Dungeon,
        ITemplate<ControlUIGameOver_BossRaid> Raid
    );
}
