namespace Vortelin.Game;

/// <summary>The screen that the menu opens on coming back from a battle.</summary>
public enum MainMenuDefaultScene
{
    None = 0,
    Home = 1,
    Endless = 2,
    Story = 3,
    TowerOfTrials = 4,
    Dungeon_SurvivalDodging = 5,
    Dungeon_TourDeSky = 6,
    BossRaid = 7,
}
