namespace Vortelin.Game;

/// <summary>Opens the Battle screen.</summary>
public class BattleUIData : BaseUIData
{
    public BattleController.Tab Tab;
}

/// <summary>Opens the screen of a battle mode.</summary>
public class GameplayModeUIData : BaseUIData
{
    /// <summary>One of <see cref="ModeSource"/>'s places, to which the player returns after the battle.</summary>
    public string? source;
    public Action? OnPlayGameWhenFullPet;
    public Action? OnPlayGameWhenFullEquipment;
}

/// <summary>Opens the endless mode's league board.</summary>
public class LeagueLeaderboardUIData : GameplayModeUIData
{
    public Action? OnUpgradeClicked;
}

/// <summary>Opens the boss raid.</summary>
public class BossRaidUIData : GameplayModeUIData
{
    public Action? OnUpgradeClicked;
}

/// <summary>Opens the tower.</summary>
public class TowerOfTrialsUIData : GameplayModeUIData;

/// <summary>Opens the climb up a ranking.</summary>
public class RankUpUIData : BaseUIData
{
    public WSRankChanged? wsRankChanged;
}
