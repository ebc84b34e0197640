namespace Vortelin.Playtest;

/// <summary>Every chapter of the story has its box and its line in the bestiary, and a rescue leads on to the next.</summary>
internal sealed class ChapterCheck : ContentCheck
{
    public override string Run()
    {
        var info = GameInformation.instance;
        var chapters = info.mapStoryModeInfo.listStageInfo;
        for (var number = 1; number <= chapters.Count; number++)
        {
            if (info.ChapterBoxConfigs.GetChapterBoxData(number) == null)
                Log.Missing("box of game/story-boxes.json for the chapter", $"{number}");
            if (number < chapters.Count && chapters[number - 1].rescueMinigameInfo == null)
                Log.Missing("rescue to lead on from the chapter", $"{number}");
        }
        FindInBestiary(
            chapters.Select(
                (chapter, index) =>
                    $"{index + 1} | {Loc.Get($"Dungeons/StageName_{index + 1:00}")} | `{chapter.setting}`"
            )
        );
        return $"{chapters.Count} chapters";
    }
}
