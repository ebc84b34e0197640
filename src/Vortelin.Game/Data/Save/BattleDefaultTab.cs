namespace Vortelin.Game;

/// <summary>The tab that the battle-mode screen opens on.</summary>
public enum BattleDefaultTab
{
    Story = 0,
    Endless = 1,
    TowerOfTrial = 2,
    BossRaid = 3,
}
