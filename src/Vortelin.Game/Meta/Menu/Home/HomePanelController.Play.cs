namespace Vortelin.Game;

// Starting a story battle straight from the home screen.
public sealed partial class HomePanelController
{
    public Action? onPlayGameWhenFullPet;
    public Action? onPlayGameWhenFullEquipment;

    public void OnClickButtonPlay()
    {
        if (BattleStart.HasRoomForLoot(onPlayGameWhenFullPet, onPlayGameWhenFullEquipment))
            StartPlay();
    }

    /// <summary>Starts the first map without a star.</summary>
    public void StartPlay() => BattleStart.Story(Data.storyModeData.getLastMap());

    public void StartPlayTutorial(int cMap)
    {
        var story = Data.storyModeData;
        story.currentMap = Math.Max(story.currentMap, cMap);
        BattleStart.Story(story.currentMap);
    }
}
